import Constants from 'expo-constants';

/** The stand-in back end runs beside the development server that a phone has loaded the app from. */
export function standInAddress(): string {
  const host = Constants.expoConfig?.hostUri?.split(':')[0] ?? 'localhost';
  return `http://${host}:${process.env.EXPO_PUBLIC_BACKEND_PORT ?? '4000'}`;
}

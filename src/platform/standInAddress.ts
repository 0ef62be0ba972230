import Constants from 'expo-constants';

/** The stand-in back end runs on the machine from which the phone has loaded the app. */
export function standInAddress(): string {
  const host = Constants.expoConfig?.hostUri?.split(':')[0] ?? 'localhost';
  return `http://${host}:${process.env.EXPO_PUBLIC_BACKEND_PORT ?? '4000'}`;
}

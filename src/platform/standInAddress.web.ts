/** The stand-in back end runs on the machine that serves this page. */
export function standInAddress(): string {
  const host = typeof location === 'undefined' ? 'localhost' : location.hostname;
  return `http://${host}:${process.env.EXPO_PUBLIC_BACKEND_PORT ?? '4000'}`;
}

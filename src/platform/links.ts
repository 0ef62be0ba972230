import * as Linking from 'expo-linking';

/**
 * Calls `report` with each link that leads into the app. The first is the link that launched the app,
 * unless `launch` resolves to false. Returns a function that unsubscribes.
 */
export function watchLinks(report: (url: string) => void, launch: Promise<boolean>) {
  Promise.all([Linking.getInitialURL(), launch]).then(
    ([url, counts]) => url && counts && report(url),
    (error) => console.log('An error occurred', error),
  );
  const subscription = Linking.addEventListener('url', ({ url }) => report(url));
  return () => subscription.remove();
}

/** Lets the phone open an address. A link of this app comes back to the app. */
export const openLink = (url: string): Promise<unknown> => Linking.openURL(url);

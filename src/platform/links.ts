import * as Linking from 'expo-linking';

/**
 * Reports each link that leads into the app, the one that launched it first, unless `launch` comes to no.
 * Gives the way to stop.
 */
export function watchLinks(report: (url: string) => void, launch: Promise<boolean>) {
  Promise.all([Linking.getInitialURL(), launch]).then(
    ([url, counts]) => url && counts && report(url),
    (error) => console.log('An error occurred', error),
  );
  const subscription = Linking.addEventListener('url', ({ url }) => report(url));
  return () => subscription.remove();
}

/** Hands an address to the phone, which brings a link of this app back. */
export const openLink = (url: string): Promise<unknown> => Linking.openURL(url);

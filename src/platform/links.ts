import * as Linking from 'expo-linking';

/** Reports each link that leads into the app, the one that started it first. Gives the way to stop. */
export function watchLinks(report: (url: string) => void) {
  Linking.getInitialURL().then(
    (url) => url && report(url),
    (error) => console.log('An error occurred', error),
  );
  const subscription = Linking.addEventListener('url', ({ url }) => report(url));
  return () => subscription.remove();
}

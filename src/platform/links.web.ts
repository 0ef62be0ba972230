import { Linking } from 'react-native';

import { isOwnLink } from '#/config/linkScheme';

/**
 * A browser opens no links of the app's own scheme. Here the page's fragment replaces them:
 * `#kestreltarvo://topup`, in the address that opens the page or typed in later.
 */
export function watchLinks(report: (url: string) => void) {
  const read = () => {
    const link = location.hash.slice(1);
    if (!link) return;
    // Clears the fragment, so that the same link can come again and a reload does not repeat it.
    history.replaceState(history.state, '', location.pathname + location.search);
    report(link);
  };
  read();
  window.addEventListener('hashchange', read);
  return () => window.removeEventListener('hashchange', read);
}

/** Opens a page in another window. A link of the app goes through the fragment. */
export async function openLink(url: string) {
  if (isOwnLink(url)) location.hash = url;
  else await Linking.openURL(url);
}

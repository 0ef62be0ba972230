import { Linking } from 'react-native';

/**
 * A browser opens no links of the app's own scheme. The page's fragment stands in for them:
 * `#kestreltarvo://topup`, in the address that opens the page or typed in later.
 */
export function watchLinks(report: (url: string) => void) {
  const read = () => {
    const link = location.hash.slice(1);
    if (!link) return;
    // The same link can come again, and a reload does not repeat it.
    history.replaceState(history.state, '', location.pathname + location.search);
    report(link);
  };
  read();
  window.addEventListener('hashchange', read);
  return () => window.removeEventListener('hashchange', read);
}

/** Opens a page beside the app; a link of the app goes by way of the fragment. */
export async function openLink(url: string) {
  if (/^kestreltarvo:/i.test(url)) location.hash = url;
  else await Linking.openURL(url);
}

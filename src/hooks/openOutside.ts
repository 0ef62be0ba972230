import { Linking } from 'react-native';

import { outsideAddress } from '#/utils/pageUrl';

/** Opens a web page, a map, a mail or a call in the phone's own app for it, and nothing else. */
export function openOutside(address: string | null | undefined) {
  const target = outsideAddress(address);
  if (target) Linking.openURL(target).catch(() => {});
}

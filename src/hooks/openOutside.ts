import { Linking } from 'react-native';

import { webAddress } from '#/utils/pageUrl';

/** Opens a web page in the phone's own browser. */
export function openOutside(address: string) {
  const page = webAddress(address);
  if (page) Linking.openURL(page).catch(() => {});
}

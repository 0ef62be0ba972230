import { Platform } from 'react-native';

import { AppConfig } from '#/config/appConfig';

/** The address under which a page or a document of the bank can be read: a phone with Android shows no PDF. */
export function viewed(
  address: string,
  system: string = Platform.OS,
  viewer: string = AppConfig.finance.documentViewer,
) {
  if (!viewer || system !== 'android' || !address.endsWith('.pdf')) return address;
  return viewer + address.replace(/[%#&+]/g, encodeURIComponent);
}

import { Platform } from 'react-native';

import { AppConfig } from '#/config/appConfig';

/**
 * Returns the address at which the app can show a page or a document of the bank. Android's web view shows no PDF, so
 * a PDF opens in an online viewer there.
 */
export function viewed(
  address: string,
  system: string = Platform.OS,
  viewer: string = AppConfig.finance.documentViewer,
) {
  if (!viewer || system !== 'android' || !address.endsWith('.pdf')) return address;
  return viewer + address.replace(/[%#&+]/g, encodeURIComponent);
}

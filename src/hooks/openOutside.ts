import { Linking } from 'react-native';

import { outsideAddress } from '#/utils/pageUrl';

/**
 * Opens a web page, a map, a mail or a call in the phone's own app for it, and nothing else. Resolves to
 * whether it could.
 */
export async function openOutside(address: string | null | undefined): Promise<boolean> {
  const target = outsideAddress(address);
  return (
    !!target &&
    Linking.openURL(target).then(
      () => true,
      () => false,
    )
  );
}

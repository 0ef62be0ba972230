import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import type { MarketAddress } from '#/api/market';
import { Button, IconButton } from '#/components/Button';
import { Card } from '#/components/Card';
import { GoBackArrowBEXA } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { SideScroll } from '#/components/lists/SideScroll';
import { AddressFields } from '#/components/market/AddressFields';
import { Text } from '#/components/Text';
import { space, usePalette } from '#/components/theme';
import { ask } from '#/hooks/dialog';
import { useRouter } from '#/hooks/navigation';
import { useAddressBook } from '#/hooks/useAddressBook';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { emptyEntry } from '#/utils/marketAddress';
import { forDealers } from './forDealers';

/** Where the dealer's orders can go: one card an address, and one for another. */
export const AddressBook = forDealers(function Cards() {
  const translate = useText();
  const succeed = useSuccess();
  const { width } = useWindowDimensions();
  const card = { width: Math.max(280, width * 0.7) };
  const book = useAddressBook('bexaMarket');
  const [entry, setEntry] = useState(emptyEntry);

  const [load, loading] = useTask(async () => void (await book.load()), { onFailure: 'retry' });
  useOnFocus(() => void load());

  const [change, changing] = useTask(
    async (work: () => Promise<unknown>, success: TextKey) => {
      await work();
      await succeed(success);
    },
    { onFailure: 'retry' },
  );

  const remove = async (address: MarketAddress) => {
    const buttons: [string, string] = [translate('Yes'), translate('Back')];
    const text = translate('AreYouSureToRemoveThisAddress');
    if ((await ask({ status: 4, text, buttons })) !== 0) return;
    await change(() => book.remove(address), 'SuccessRemovedDeliveryAddress');
  };

  return null;
});

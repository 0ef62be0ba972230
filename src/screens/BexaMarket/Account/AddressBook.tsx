import { useRef } from 'react';
import { type ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import type { MarketAddress } from '#/api/market';
import { Button, IconButton } from '#/components/Button';
import { Card } from '#/components/Card';
import { GoBackArrowBEXA } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Facts } from '#/components/lists/Facts';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { SideScroll } from '#/components/lists/SideScroll';
import { AddressFields } from '#/components/market/AddressFields';
import { SectionTitle } from '#/components/SectionTitle';
import { space, ThemePalette, tones, touch } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { checkAddress, useAddressBook } from '#/hooks/useAddressBook';
import { useForm } from '#/hooks/useForm';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { confirm } from '#/utils/dialog';
import { emptyEntry } from '#/utils/marketAddress';
import { phoneText, postcodeOf } from '#/utils/marketView';
import { forDealers } from './forDealers';

/** The dealer's delivery addresses: a card for each, and a card that adds another. */
export const AddressBook = forDealers(function Addresses() {
  const translate = useText();
  const succeed = useSuccess();
  const { width } = useWindowDimensions();
  const card = { width: Math.max(280, width * 0.7) };
  const book = useAddressBook('bexaMarket');
  const cards = useRef<ScrollView>(null);
  const { form: entry, change: enter, reset } = useForm(emptyEntry);

  const [load, loading, failure] = useTask(async () => void (await book.load()), {
    reads: true,
    onFailure: 'retry',
  });
  useOnFocus(() => void load());

  const [change, changing] = useTask(
    async (work: () => Promise<unknown>, success: TextKey) => {
      await work();
      await succeed(success);
    },
    { onFailure: 'retry' },
  );
  const select = (address: MarketAddress) =>
    change(() => book.makeDefault(address), 'SuccessChangeDefaultDeliveryAddress');
  const remove = async (address: MarketAddress) => {
    const text = translate('AreYouSureToRemoveThisAddress');
    if (!(await confirm({ kind: 'warning', text }))) return;
    await change(() => book.remove(address), 'SuccessRemovedDeliveryAddress');
  };
  const add = async () => {
    if (!(await checkAddress(entry))) return;
    await change(async () => {
      await book.add(entry);
      reset();
    }, 'SuccessAddDeliveryAddress');
  };

  return (
    <Screen
      tone="bexa"
      header={<GoBackArrowBEXA title="Change Delivery Address" />}
      busy={loading || changing}
      padded={false}
    >
      <View style={styles.head}>
        <SectionTitle style={styles.title}>Delivery Detail</SectionTitle>
        {!!book.addresses?.length && (
          <IconButton icon="plus" label="AddAddress" onPress={() => cards.current?.scrollToEnd()} />
        )}
      </View>
      {book.addresses && (
        <SideScroll scroller={cards} contentContainerStyle={styles.cards}>
          {book.addresses.map((address) => (
            <View key={address._id} style={card}>
              <AddressCard
                address={address}
                onSelect={() => void select(address)}
                onRemove={() => void remove(address)}
              />
            </View>
          ))}
          <Card style={card}>
            <SectionTitle>Add Address</SectionTitle>
            <AddressFields
              market="bexaMarket"
              entry={entry}
              longest={90}
              hints={{ state: 'State', city: 'City' }}
              onChange={enter}
            />
            <Button text="Save Address" onPress={() => void add()} />
          </Card>
        </SideScroll>
      )}
      {!book.addresses && !loading && <LoadFailed text={failure} onRetry={() => void load()} />}
    </Screen>
  );
});

interface Props {
  address: MarketAddress;
  onSelect: () => void;
  onRemove: () => void;
}

function AddressCard({ address, onSelect, onRemove }: Props) {
  const router = useRouter();
  return (
    <Card>
      <Facts
        rows={[
          ['Contact Number', phoneText(address.phone)],
          ['Address', address.address],
          ['State', address.provinceName],
          ['City', address.cityName],
          ['Zip Code', postcodeOf(address)],
        ]}
      />
      <View style={styles.buttons}>
        <Button
          small
          text={address.main ? 'Selected' : 'Select'}
          disabled={address.main}
          onPress={onSelect}
        />
        <Button
          small
          preset="secondary"
          text="Edit"
          onPress={() =>
            router.open('BEXAUserDeliveryAddress', { isEdit: true, onPressAddressEdit: address })
          }
        />
        <IconButton
          icon="trash"
          label="Delete"
          color={tones.bexa.onNavy}
          onPress={onRemove}
          style={styles.remove}
        />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  remove: { borderRadius: touch / 2, backgroundColor: ThemePalette.bexa.btnRed },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: space.l,
    paddingRight: space.s,
    paddingTop: space.s,
  },
  title: { flex: 1 },
  cards: {
    alignItems: 'flex-start',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
  },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
});

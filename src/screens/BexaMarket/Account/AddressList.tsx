import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { MarketAddress } from '#/api/market';
import { Button, Touchable } from '#/components/Button';
import { Card, Row } from '#/components/Card';
import { GoBackArrowHeader } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { space, usePalette } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAddressBook } from '#/hooks/useAddressBook';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { ask } from '#/utils/dialog';
import { postcodeOf, titleCase } from '#/utils/marketView';
import { forDealers } from './forDealers';

const most = 10;

/** The dealer's delivery addresses as a list. A tap makes an address the main one or, while editing, opens its form. */
export const AddressList = forDealers(function Addresses() {
  const translate = useText();
  const router = useRouter();
  const { addresses, load, makeDefault } = useAddressBook('bexaMarket');
  const [editing, setEditing] = useState(false);

  const failing = { onFailure: 'retry', leave: router.back } as const;
  const [read, reading] = useTask(async () => void (await load()), { reads: true, ...failing });
  const [choose, choosing] = useTask(makeDefault, failing);
  useOnFocus(read);

  const press = (address: MarketAddress) =>
    editing
      ? router.open('BEXAUserDeliveryAddress', { isEdit: true, onPressAddressEdit: address })
      : void choose(address);

  const add = () => {
    if ((addresses ?? []).length < most) return router.open('BEXAUserDeliveryAddress');
    const title = translate('ExceedLimitDeliveryAddress');
    void ask({ kind: 'warning', title, buttons: [translate('OK')] });
  };

  return (
    <Screen
      tone="bexa"
      header={
        <GoBackArrowHeader
          right={
            <Button
              small
              preset="plain"
              tx={editing ? 'Done' : 'Edit'}
              onPress={() => setEditing(!editing)}
            />
          }
        />
      }
      busy={reading || choosing}
    >
      <Text preset="display" role="heading" tx="DeliveryAddresses" />
      {addresses?.map((address) => (
        <Touchable
          key={address._id}
          onPress={address.main && !editing ? undefined : () => press(address)}
        >
          <AddressLines address={address} />
        </Touchable>
      ))}
      {addresses && (
        <Card style={styles.add}>
          <Row icon="plus" title={translate('AddNewAddress')} onPress={add} />
        </Card>
      )}
    </Screen>
  );
});

function AddressLines({ address }: { address: MarketAddress }) {
  const { accentInk, inkFaint } = usePalette();
  const { phone = '', cityName = '', provinceName = '', main } = address;
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Text preset="strong" style={styles.grow}>
          {`(+60) ${String(phone).replace(/^\+?60/, '')}`}
        </Text>
        {main && <Text preset="label" tx="MainAddress" color={accentInk} />}
        <Icon name="chevronRight" size={18} color={inkFaint} />
      </View>
      <Text preset="small">{address.address}</Text>
      <Text preset="small">{titleCase(cityName)}</Text>
      <Text preset="small">{`${titleCase(provinceName)}, ${postcodeOf(address)}`}</Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 2 },
  head: { flexDirection: 'row', gap: space.m },
  grow: { flex: 1 },
  add: { paddingVertical: space.xs },
});

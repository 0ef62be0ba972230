/*
 * Shows where an order goes, as a card with the recipient and the address, or as a framed prompt
 * if there is no address yet. Both forms react to a tap with the same `onPress`, and the caller
 * decides what it opens. `AddressLines` is exported separately, so the same two lines of text can
 * appear without the card. It drops an empty nickname or phone before joining, so no separator is
 * left over.
 */
import { StyleSheet, View } from 'react-native';

import type { MarketAddress } from '#/api/market';
import { Touchable } from '#/components/Button';
import { Card } from '#/components/Card';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { radius, space, usePalette } from '#/components/theme';
import { addressLine } from '#/utils/marketView';
import { dialled } from './checkoutView';

/** The recipient and the address of a parcel. */
export const AddressLines = ({ address }: { address: MarketAddress }) => (
  <>
    <Text preset="strong">
      {[address.nickname, dialled(address.phone)].filter(Boolean).join(' | ')}
    </Text>
    <Text preset="small">{addressLine(address)}</Text>
  </>
);

interface Props {
  /**
   * Left out while the order has no address, which brings up the prompt in the colour of danger.
   */
  address?: MarketAddress;
  onPress: () => void;
}

/** The delivery address of the order. A tap opens the choice of another one. */
export function AddressBlock({ address, onPress }: Props) {
  const { danger, inkFaint } = usePalette();
  if (!address) {
    return (
      <Touchable onPress={onPress} style={[styles.missing, { borderColor: danger }]}>
        <Text preset="strong" color={danger}>
          Add Delivery Address
        </Text>
        <Icon name="plus" color={danger} />
      </Touchable>
    );
  }
  return (
    <Touchable onPress={onPress}>
      <Card style={styles.row}>
        <View style={styles.texts}>
          <Text preset="label">DELIVERY ADDRESS</Text>
          <AddressLines address={address} />
        </View>
        <Icon name="chevronRight" size={20} color={inkFaint} />
      </Card>
    </Touchable>
  );
}

/**
 * `texts` takes the free width of the row, which keeps the chevron at the right edge and lets a
 * long address wrap.
 */
const styles = StyleSheet.create({
  missing: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.l,
    borderWidth: 1.5,
    borderRadius: radius.l,
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, gap: space.xs },
});

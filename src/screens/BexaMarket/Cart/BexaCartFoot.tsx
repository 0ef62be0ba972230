import { StyleSheet, View } from 'react-native';

import type { MarketAddress, MarketCart } from '#/api/market';
import { Button } from '#/components/Button';
import { TotalFoot } from '#/components/market/TotalFoot';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { addressLine } from '#/utils/marketView';
import { rm } from '#/utils/values';

interface Props {
  cart: MarketCart;
  /** Undefined until they have loaded. */
  addresses?: MarketAddress[];
  /** True while the market doesn't have all changes to the cart yet. */
  busy: boolean;
  onCheckOut: () => void;
}

/** The foot of a dealer's cart: the delivery address, the total and the button to the checkout. */
export function BexaCartFoot({ cart, addresses, busy, onCheckOut }: Props) {
  const router = useRouter();
  const { productsItems = 0, productsTotal, productsSubTotal, cartSelectedItems = 0 } = cart;
  const main = addresses?.find((address) => address.main);
  return (
    <>
      <View style={styles.row}>
        <View style={styles.grow}>
          <Text preset="label">Delivery Address</Text>
          <Text numberOfLines={2}>{(main && addressLine(main)) || '–'}</Text>
        </View>
        <Button
          small
          preset="soft"
          text="Change"
          onPress={() => router.open('ChangeDeliveryAddress')}
        />
      </View>
      <TotalFoot
        label={`${productsItems} ${productsItems === 1 ? 'item' : 'items'}`}
        total={Number(productsTotal) > 0 ? rm(productsSubTotal) : 'RM 0'}
      >
        <Button text="Checkout" disabled={busy || !(cartSelectedItems > 0)} onPress={onCheckOut} />
      </TotalFoot>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.l },
  grow: { flex: 1 },
});

import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import type { MarketCart } from '#/api/market';
import { Touchable } from '#/components/Button';
import { FormSheet } from '#/components/dialogs/FormSheet';
import { ItemRow } from '#/components/market/ItemRow';
import { Avatar } from '#/components/pictures/Avatar';
import { Icon } from '#/components/pictures/Icon';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { priceIn } from '#/utils/cartView';
import { marketPicture } from '#/utils/marketView';
import { merchantsOf } from './paymentOrder';

/** Small pictures of what the dealer is about to pay for. A tap opens the list. */
export function CheckoutStrip({ checkout }: { checkout: MarketCart }) {
  const [open, setOpen] = useState(false);
  const { height } = useWindowDimensions();
  const merchants = merchantsOf(checkout);
  return (
    <>
      <Touchable onPress={() => setOpen(true)} style={styles.strip}>
        <View style={styles.pictures}>
          {merchants.map(({ itemsJson: [item] }, at) => (
            <View key={at} style={at > 0 && styles.overlapping}>
              <Avatar source={marketPicture(item?.productImage)} />
            </View>
          ))}
          <View style={[styles.count, styles.overlapping]}>
            <Text preset="label" color={colors.onNavy}>
              {checkout.productsItems}
            </Text>
          </View>
        </View>
        <Text preset="strong" color={colors.onNavy}>
          View Items
        </Text>
        <Icon name="chevronRight" size={18} color={colors.onNavy} />
      </Touchable>
      <FormSheet
        open={open}
        title="Checkout Items"
        height={height * 0.6}
        onClose={() => setOpen(false)}
      >
        {merchants.map(({ merchant, itemsJson }, at) => (
          <View key={at}>
            <SectionTitle numberOfLines={1}>{merchant?.merchantName}</SectionTitle>
            {itemsJson.map((item) => {
              const { discount = 0 } = item;
              return (
                <ItemRow
                  key={item._id}
                  picture={marketPicture(item.productImage)}
                  name={item.productName}
                  variant={[item.specificationName, item.colorName].filter(Boolean).join('-')}
                  price={priceIn(item, item.priceAfterDiscount)}
                  before={discount > 0 ? priceIn(item, item.priceBeforeDiscount) : undefined}
                  off={discount > 0 ? `(${discount}% off)` : undefined}
                  quantity={item.quantity}
                />
              );
            })}
          </View>
        ))}
      </FormSheet>
    </>
  );
}

const round = 40;
const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  pictures: { flex: 1, flexDirection: 'row' },
  overlapping: { marginLeft: -space.m },
  count: {
    width: round,
    height: round,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: round / 2,
    backgroundColor: '#292E33',
  },
});

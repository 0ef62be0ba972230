/*
 * Lists one line of text for each discount tier, working out the upper end of a range from the
 * tier that follows it.
 */
import { StyleSheet, View } from 'react-native';

import type { MarketProduct } from '#/api/market';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';

/** The discounts that a dealer gets by quantity. */
export function Tiers({ product: { discounts = [] } }: { product: MarketProduct }) {
  if (!discounts.length) return null;
  return (
    <View style={styles.texts}>
      <Text preset="strong">Stock Purchase Info</Text>
      {discounts.map(({ quantity, discount }, at) => {
        // Needs the tiers in ascending order. With tiers from 10 and 50, the first reads "10 -
        // 49"; the last has no successor, so 1 - 1 gives 0 and it reads "50 above".
        const below = (discounts[at + 1]?.quantity ?? 1) - 1;
        return (
          <Text key={quantity} preset="small">
            {`${quantity} ${below ? `- ${below}` : 'above'} : ${discount}% discount`}
          </Text>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ texts: { flex: 1, gap: space.xs } });

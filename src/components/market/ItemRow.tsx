import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Picture } from '#/components/pictures/Picture';
import { Text } from '#/components/Text';
import { radius, space, usePalette } from '#/components/theme';

interface Props {
  picture?: string;
  name: string;
  /** The colour and the specification. */
  variant?: string;
  /** Texts, as the screen writes money. */
  price?: string;
  before?: string;
  quantity?: number;
  /** Stands before the picture: a tick. */
  left?: ReactNode;
  /** What can be done with it, under the texts. */
  children?: ReactNode;
}

/** Goods in a cart, a checkout or an order. */
export function ItemRow(props: Props) {
  const { picture, name, variant, price, before, quantity, left, children } = props;
  const palette = usePalette();
  return (
    <View style={styles.row}>
      {left}
      <Picture source={picture} otherwise="cart" style={styles.picture} />
      <View style={styles.texts}>
        <Text preset="strong" numberOfLines={2}>
          {name}
        </Text>
        {!!variant && <Text preset="small">{variant}</Text>}
        {(price || quantity !== undefined) && (
          <View style={styles.price}>
            {price && (
              <Text preset="strong" color={palette.accent}>
                {price}
              </Text>
            )}
            {before && (
              <Text preset="small" style={styles.before}>
                {before}
              </Text>
            )}
            {quantity !== undefined && <Text preset="small">{`x ${quantity}`}</Text>}
          </View>
        )}
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m, paddingVertical: space.s },
  picture: { width: 72, height: 72, borderRadius: radius.m },
  texts: { flex: 1, gap: space.xs },
  price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', gap: space.s },
  before: { textDecorationLine: 'line-through' },
});

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { Icon } from '#/components/pictures/Icon';
import { Picture } from '#/components/pictures/Picture';
import { Text } from '#/components/Text';
import { radius, space, usePalette } from '#/components/theme';

interface Props {
  picture?: string;
  name: string;
  onPicture?: () => void;
  /** The colour and the specification. */
  variant?: string;
  /** Opens the choice of another variant. */
  onVariant?: () => void;
  /** The price now and before the discount, as formatted texts. */
  price?: string;
  before?: string;
  /** The discount. */
  off?: string;
  quantity?: number;
  /** Shown before the picture, for example a box to tick. */
  left?: ReactNode;
  /** Shown under the texts: buttons for the product. */
  children?: ReactNode;
}

/** A product in a cart, a checkout or an order. */
export function ItemRow(props: Props) {
  const { name, variant, onVariant, price, before, quantity, left, children } = props;
  const palette = usePalette();
  const picture = (
    <Picture source={props.picture} otherwise="cart" fit="contain" style={styles.picture} />
  );
  return (
    <View style={styles.row}>
      {left && <View style={styles.left}>{left}</View>}
      {props.onPicture ? (
        <Touchable label={name} onPress={props.onPicture}>
          {picture}
        </Touchable>
      ) : (
        picture
      )}
      <View style={styles.texts}>
        <Text preset="strong" numberOfLines={2}>
          {name}
        </Text>
        {!!variant && !onVariant && <Text preset="small">{variant}</Text>}
        {!!variant && onVariant && (
          <Touchable onPress={onVariant} style={styles.variant}>
            <Text preset="small" style={styles.shrink}>
              {variant}
            </Text>
            <Icon name="chevronDown" size={16} color={palette.inkSoft} />
          </Touchable>
        )}
        {(price || quantity !== undefined) && (
          <View style={styles.price}>
            {price && (
              <Text preset="strong" color={palette.accentInk}>
                {price}
              </Text>
            )}
            {before && (
              <Text preset="small" style={styles.before}>
                {before}
              </Text>
            )}
            {props.off && <Text preset="small">{props.off}</Text>}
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
  // As high as the picture, so that both are level.
  left: { height: 72, justifyContent: 'center', marginRight: -space.m },
  picture: { width: 72, height: 72, borderRadius: radius.m },
  texts: { flex: 1, gap: space.xs },
  // Enlarges the area to tap without moving the texts around it.
  variant: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingVertical: space.m,
    marginVertical: -space.m,
  },
  shrink: { flexShrink: 1 },
  price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', gap: space.s },
  before: { textDecorationLine: 'line-through' },
});

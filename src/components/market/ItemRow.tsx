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
  /** Leads to others. */
  onVariant?: () => void;
  /** Texts, as the screen writes money. */
  price?: string;
  before?: string;
  /** How much is off. */
  off?: string;
  quantity?: number;
  /** Stands before the picture: a tick. */
  left?: ReactNode;
  /** What can be done with it, under the texts. */
  children?: ReactNode;
}

/** Goods in a cart, a checkout or an order. */
export function ItemRow(props: Props) {
  const { name, variant, onVariant, price, before, quantity, left, children } = props;
  const palette = usePalette();
  const picture = <Picture source={props.picture} otherwise="cart" style={styles.picture} />;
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
  // Level with the picture.
  left: { height: 72, justifyContent: 'center', marginRight: -space.m },
  picture: { width: 72, height: 72, borderRadius: radius.m },
  texts: { flex: 1, gap: space.xs },
  // Room for a finger around the text, which takes none from its neighbours.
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

import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { Picture } from '#/components/pictures/Picture';
import { Text } from '#/components/Text';
import { radius, shadow, space, usePalette } from '#/components/theme';

interface Props {
  name: string;
  picture?: string;
  /** The most lines of the name. */
  lines?: number;
  /** One line for each price. */
  prices: string[];
  /** The price before the discount, and the discount. */
  before?: string;
  off?: string;
  /** Fills its place in a grid. Otherwise the card has a fixed width, for a strip. */
  wide?: boolean;
  /** Shows the whole picture, without cutting its edges, and the discount in its upper corner. */
  whole?: boolean;
  onPress?: () => void;
}

/** A product in a strip or a grid: its picture, its name and what it costs. */
export function ProductCard(props: Props) {
  const { name, picture, lines = 2, prices, before, off, wide, whole, onPress } = props;
  const palette = usePalette();
  return (
    <Touchable
      onPress={onPress}
      style={[styles.card, { backgroundColor: palette.surface }, !wide && styles.inStrip]}
    >
      <View>
        <Picture
          source={picture}
          otherwise="cart"
          fit={whole ? 'contain' : 'cover'}
          style={[
            wide || whole ? styles.square : styles.picture,
            // Shows the place of the picture while it loads.
            !whole && { backgroundColor: palette.accentSoft },
          ]}
        />
        {off && (
          <View
            style={[
              styles.off,
              whole ? styles.above : styles.below,
              { backgroundColor: palette.danger },
            ]}
          >
            <Text preset="tiny" color={palette.surface}>
              {off}
            </Text>
          </View>
        )}
      </View>
      <View style={styles.texts}>
        <Text preset="label" color={palette.ink} numberOfLines={lines} style={styles.name}>
          {name}
        </Text>
        {prices.map((price) => (
          <Text
            key={price}
            preset="strong"
            color={palette.danger}
            numberOfLines={1}
            adjustsFontSizeToFit
          >
            {price}
          </Text>
        ))}
        {before && (
          <Text preset="tiny" numberOfLines={1} adjustsFontSizeToFit style={styles.before}>
            {before}
          </Text>
        )}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { flexGrow: 1, borderRadius: radius.l, overflow: 'hidden', ...shadow },
  inStrip: { width: 144, flexGrow: 0 },
  picture: { width: 144, height: 112 },
  square: { width: '100%', aspectRatio: 1 },
  off: {
    position: 'absolute',
    paddingHorizontal: space.s,
    paddingVertical: 3,
  },
  above: { top: 0, right: 0, borderBottomLeftRadius: radius.s },
  below: { bottom: 0, left: 0, borderTopRightRadius: radius.s },
  texts: { padding: space.m, gap: space.xs },
  name: { minHeight: 36 },
  before: { textDecorationLine: 'line-through' },
});

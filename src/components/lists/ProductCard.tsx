import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { Picture } from '#/components/pictures/Picture';
import { Text } from '#/components/Text';
import { colors, radius, shadow, space } from '#/components/theme';

interface Props {
  name: string;
  picture?: string;
  /** One line for each price. */
  prices: string[];
  onPress?: () => void;
}

/** A product in a strip: its picture, its name and what it costs. */
export const ProductCard = ({ name, picture, prices, onPress }: Props) => (
  <Touchable label={name} onPress={onPress} style={styles.card}>
    <Picture source={picture} otherwise="cart" style={styles.picture} />
    <View style={styles.texts}>
      <Text preset="label" color={colors.ink} numberOfLines={2} style={styles.name}>
        {name}
      </Text>
      {prices.map((price) => (
        <Text key={price} preset="strong" color={colors.danger} numberOfLines={1}>
          {price}
        </Text>
      ))}
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  card: {
    width: 144,
    borderRadius: radius.l,
    overflow: 'hidden',
    backgroundColor: colors.surface,
    ...shadow,
  },
  picture: { width: 144, height: 112 },
  texts: { padding: space.m, gap: space.xs },
  name: { minHeight: 36 },
});

import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { radius, space, usePalette } from '#/components/theme';

/** The discount, in the corner of a product's picture. */
export function DiscountBadge({ text }: { text: string }) {
  const { accent, onNavy } = usePalette();
  return (
    <View style={[styles.badge, { backgroundColor: accent }]}>
      <Text preset="tiny" color={onNavy}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: space.s,
    left: space.s,
    paddingHorizontal: space.s,
    paddingVertical: 3,
    borderRadius: radius.s,
  },
});

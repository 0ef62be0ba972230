import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { radius, space, usePalette } from '#/components/theme';
import type { BexaOrderState } from './orders';

/** The state of an order as a coloured word. */
export function StateBadge({ state, children }: { state: BexaOrderState; children: string }) {
  const palette = usePalette();
  return (
    <View style={[styles.badge, { backgroundColor: palette[state.ground] }]}>
      <Text preset="label" color={palette[state.ink]}>
        {children}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    alignSelf: 'flex-start',
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.pill,
  },
});

import { StyleSheet, View } from 'react-native';

import type { TextKey } from '#/i18n/types';
import { Text } from './Text';
import { colors, radius, space } from './theme';

/** A short word over the middle of the screen. */
export const Toast = ({ tx }: { tx: TextKey }) => (
  <View role="status" style={styles.window}>
    <Text tx={tx} preset="strong" color={colors.onNavy} style={styles.toast} />
  </View>
);

const styles = StyleSheet.create({
  window: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  toast: {
    paddingHorizontal: space.xl,
    paddingVertical: space.m,
    borderRadius: radius.m,
    overflow: 'hidden',
    backgroundColor: colors.navy,
  },
});

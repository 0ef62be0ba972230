import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TextKey } from '#/i18n/types';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';

interface Props {
  tx: TextKey;
  /** Stands at the lower edge, where it hides nothing that it speaks of. */
  low?: boolean;
}

/** A short word over the middle of the screen; a tap takes it away at once. */
export function Toast({ tx, low }: Props) {
  const [tapped, setTapped] = useState(false);
  if (tapped) return null;
  return (
    <View role="status" style={[styles.window, low && styles.low]}>
      <Text
        tx={tx}
        preset="strong"
        color={colors.onNavy}
        onPress={() => setTapped(true)}
        style={styles.toast}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  window: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  low: { justifyContent: 'flex-end', padding: space.l },
  toast: {
    paddingHorizontal: space.xl,
    paddingVertical: space.m,
    borderRadius: radius.m,
    overflow: 'hidden',
    backgroundColor: colors.navy,
  },
});

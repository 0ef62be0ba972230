import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Text } from '#/components/Text';
import { radius, space, usePalette } from '#/components/theme';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';

interface Props {
  /** The key of a text, or words that show as they are. */
  tx: TextKey | (string & {});
  /** Stands at the lower edge, where it hides nothing that it speaks of. */
  low?: boolean;
}

/** A short word over the middle of the screen; a tap takes it away at once. */
export function Toast({ tx, low }: Props) {
  const translate = useText();
  const { ink, surface } = usePalette();
  const { bottom } = useSafeAreaInsets();
  const [tapped, setTapped] = useState(false);
  if (tapped) return null;
  return (
    <View
      role="status"
      style={[styles.window, low && [styles.low, { paddingBottom: bottom + space.l }]]}
    >
      <Text
        preset="strong"
        color={surface}
        onPress={() => setTapped(true)}
        style={[styles.toast, { backgroundColor: ink }]}
      >
        {translate(tx)}
      </Text>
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
  low: { justifyContent: 'flex-end' },
  toast: {
    paddingHorizontal: space.xl,
    paddingVertical: space.m,
    borderRadius: radius.m,
    overflow: 'hidden',
  },
});

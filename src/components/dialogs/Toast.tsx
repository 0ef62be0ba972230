import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Text } from '#/components/Text';
import { radius, space, usePalette } from '#/components/theme';
import { useAnnounced } from '#/hooks/useAnnounced';
import { useText } from '#/hooks/useText';
import type { Wording } from '#/i18n/types';

interface Props {
  /** The key of a text, or a text that shows unchanged. */
  tx: Wording;
  /** Shows the toast at the lower edge, so that it doesn't cover what it is about. */
  low?: boolean;
}

/** A short message over the middle of the screen. A tap removes it. */
export function Toast({ tx, low }: Props) {
  const translate = useText();
  const { ink, surface } = usePalette();
  const { bottom } = useSafeAreaInsets();
  const [tapped, setTapped] = useState(false);
  useAnnounced(translate(tx));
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

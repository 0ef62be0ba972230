import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { radius, space, usePalette } from '#/components/theme';

interface Props {
  label: string;
  on: boolean;
  disabled?: boolean;
  onPress: () => void;
  /** Drawn before the switch. A tap on it counts, too. */
  children: ReactNode;
}

/** A switch. It moves only when `on` changes, not by the tap itself. */
export function Toggle({ label, on, disabled, onPress, children }: Props) {
  const palette = usePalette();
  return (
    <Touchable
      role="switch"
      aria-checked={on}
      label={label}
      disabled={disabled}
      onPress={onPress}
      style={styles.row}
    >
      <View style={styles.text}>{children}</View>
      <View
        style={[
          styles.track,
          { backgroundColor: on ? palette.accent : palette.inkFaint },
          on && styles.on,
        ]}
      >
        <View style={[styles.thumb, { backgroundColor: palette.surface }]} />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  text: { flex: 1 },
  track: { width: 52, height: 32, padding: 4, borderRadius: radius.pill },
  on: { alignItems: 'flex-end' },
  thumb: { width: 24, height: 24, borderRadius: radius.pill },
});

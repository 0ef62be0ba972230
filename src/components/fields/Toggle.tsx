import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { radius, space, usePalette } from '#/components/theme';

interface Props {
  label: string;
  on: boolean;
  disabled?: boolean;
  onPress: () => void;
  /** Stands before the switch, and is pressed with it. */
  children: ReactNode;
}

/** A switch for something that is on or off. It moves only when its owner says so. */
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

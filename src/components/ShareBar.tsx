import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { usePalette } from './theme';

interface Props {
  /** How much of it is done, from 0 to 1. */
  share: number;
  color?: string;
  /** Says what is measured, to a screen reader. */
  label?: string;
  style?: StyleProp<ViewStyle>;
}

/** How far something has come: points towards a reward, a video, data that is used up. */
export function ShareBar({ share, color, label, style }: Props) {
  const palette = usePalette();
  const percent = Math.round(Math.min(Math.max(share || 0, 0), 1) * 100);
  return (
    <View
      role={label ? 'progressbar' : undefined}
      aria-label={label}
      aria-valuenow={label ? percent : undefined}
      style={[styles.bar, { backgroundColor: palette.line }, style]}
    >
      <View
        style={[styles.done, { width: `${percent}%`, backgroundColor: color ?? palette.accent }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 6, borderRadius: 3, overflow: 'hidden' },
  done: { height: '100%' },
});

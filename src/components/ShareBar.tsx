import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { usePalette } from './theme';

interface Props {
  /** The filled part of the bar, from 0 to 1. */
  share: number;
  /** What the bar measures, for a screen reader. */
  label?: string;
  style?: StyleProp<ViewStyle>;
}

/** A progress bar: points towards a reward, the played part of a video, used data. */
export function ShareBar({ share, label, style }: Props) {
  const palette = usePalette();
  const percent = Math.round(Math.min(Math.max(share || 0, 0), 1) * 100);
  return (
    <View
      role={label ? 'progressbar' : undefined}
      aria-label={label}
      aria-valuenow={label ? percent : undefined}
      style={[styles.bar, { backgroundColor: palette.line }, style]}
    >
      <View style={[styles.done, { width: `${percent}%`, backgroundColor: palette.accent }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 6, borderRadius: 3, overflow: 'hidden' },
  done: { height: '100%' },
});

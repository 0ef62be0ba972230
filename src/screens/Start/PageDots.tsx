/*
 * Draws `count` dots and fills the one at `index`, counted from 0; they are hidden from screen
 * readers.
 */
import { StyleSheet, View } from 'react-native';

import { ThemePalette } from '#/components/theme';

/** Marks which slide of an introduction shows. */
export const PageDots = ({ count, index }: { count: number; index: number }) => (
  <View style={styles.dots} aria-hidden>
    {Array.from({ length: count }, (_, at) => (
      <View key={at} style={[styles.dot, at === index && styles.shown]} />
    ))}
  </View>
);

/**
 * `shown` follows `dot` in the style list, so its colours win. A radius of 8 on a side of 15 makes
 * a full circle.
 */
const styles = StyleSheet.create({
  dots: { flexDirection: 'row', gap: 8 },
  dot: {
    width: 15,
    height: 15,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: '#FFFFFF',
    backgroundColor: 'rgba(255, 255, 255, 0.6)',
  },
  shown: { backgroundColor: ThemePalette.activeBlue, borderColor: ThemePalette.activeBlue },
});

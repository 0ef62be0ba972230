/*
 * Pins a small tick to the top right corner of the nearest positioned parent.
 */
import { StyleSheet, View } from 'react-native';

import { radius, usePalette } from '#/components/theme';
import { Icon } from './Icon';

/** The tick in the corner of a chosen card. */
export function CheckBadge() {
  const { accent, onNavy } = usePalette();
  return (
    <View style={[styles.badge, { backgroundColor: accent }]}>
      <Icon name="check" size={14} color={onNavy} pen={2.5} />
    </View>
  );
}

/**
 * The badge takes no touches, so a press on it reaches the card below. Its outer corner is rounded
 * slightly less than `radius.m`.
 */
const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingHorizontal: 6,
    paddingVertical: 3,
    borderTopRightRadius: radius.m - 2,
    borderBottomLeftRadius: radius.m,
    pointerEvents: 'none',
  },
});

import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { Icon } from './Icon';

interface CountProps {
  badgeCount?: number | null;
  dotColor?: string;
  /** A larger count leaves the dot empty. */
  most?: number;
}

/** An icon with a count at its corner. */
export const NotificationBadge = ({
  badgeCount,
  dotColor,
  most,
  ...icon
}: CountProps & ComponentProps<typeof Icon>) => (
  <View>
    <Icon {...icon} />
    <CountDot badgeCount={badgeCount} dotColor={dotColor} most={most} />
  </View>
);

/** Draws nothing for 0 or an unknown count. */
function CountDot({ badgeCount, dotColor = '#D92D20', most = Infinity }: CountProps) {
  if (!badgeCount || badgeCount < 0) return null;
  const told = badgeCount <= most;
  return (
    <View aria-hidden style={[styles.dot, { backgroundColor: dotColor }, !told && styles.empty]}>
      {told && (
        <Text preset="tiny" color="#FFFFFF" maxFontSizeMultiplier={1.3}>
          {badgeCount}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: -6,
    right: -8,
    minWidth: 16,
    height: 16,
    paddingHorizontal: 4,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  empty: { top: -3, right: -3, minWidth: 10, width: 10, height: 10, paddingHorizontal: 0 },
});

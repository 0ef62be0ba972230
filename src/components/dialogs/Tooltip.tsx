import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { colors, radius, shadow, space } from '#/components/theme';
import { useInFront } from '#/hooks/useInFront';
import { Layer } from './Layer';

interface Props {
  open: boolean;
  text: string;
  /** Called by a tap anywhere. */
  onClose?: () => void;
  side?: 'above' | 'below';
  /** What the bubble points at. */
  children: ReactNode;
}

/** A bubble with a short hint beside a control, for the first walk through a screen. */
export function Tooltip({ open, text, onClose, side = 'below', children }: Props) {
  const anchor = useRef<View>(null);
  const inFront = useInFront();
  const { width, height } = useWindowDimensions();
  const [spot, setSpot] = useState({ x: 0, above: 0, below: 0 });

  useEffect(() => {
    if (!open) return;
    anchor.current?.measureInWindow((left, top, wide, high) =>
      setSpot({ x: left + wide / 2, above: height - top, below: top + high }),
    );
  }, [open, width, height]);

  const left = Math.min(Math.max(spot.x - bubbleWidth / 2, edge), width - bubbleWidth - edge);
  const place = side === 'below' ? { top: spot.below + space.s } : { bottom: spot.above + space.s };
  return (
    <View ref={anchor} collapsable={false}>
      {children}
      {open && inFront && (
        <Layer onBack={onClose}>
          <Pressable role="button" aria-label={text} onPress={onClose} style={styles.window}>
            <View style={[styles.bubble, { left }, place]}>
              <Text preset="small" color={colors.ink} center>
                {text}
              </Text>
            </View>
          </Pressable>
        </Layer>
      )}
    </View>
  );
}

/** Has room for the longest hint of the dashboard in one line. */
const bubbleWidth = 290;
const edge = 5;

const styles = StyleSheet.create({
  window: { flex: 1 },
  bubble: {
    position: 'absolute',
    width: bubbleWidth,
    padding: space.m,
    borderRadius: radius.m,
    backgroundColor: colors.surface,
    ...shadow,
  },
});

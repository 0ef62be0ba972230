import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { hasNativeDriver } from '#/components/theme';

interface Props {
  /** How many cards this one is away from the card in view. Negative on its left. */
  away: number;
  /** The size of a card that is not in view, as a share of its full size. */
  size: number;
  calm: boolean;
  children: ReactNode;
}

/** Draws a card of a carousel smaller while another card is in view. It stays close to that card. */
export function SmallerBeside({ away, size, calm, children }: Props) {
  const now = away ? size : 1;
  const [scale] = useState(() => new Animated.Value(now));
  // A card that comes into view grows from the edge at which it was.
  const [side, setSide] = useState(away);
  if (away && away !== side) setSide(away);

  useEffect(() => {
    const duration = calm ? 0 : 150;
    Animated.timing(scale, { toValue: now, duration, useNativeDriver: hasNativeDriver }).start();
  }, [scale, now, calm]);

  return (
    <Animated.View
      style={[
        styles.card,
        { transformOrigin: side > 0 ? 'left' : 'right', transform: [{ scale }] },
      ]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ card: { flex: 1 } });

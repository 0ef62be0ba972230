import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, useWindowDimensions, View } from 'react-native';

import { hasNativeDriver } from '#/components/theme';
import { useCalm } from '#/hooks/useCalm';
import { paints } from '#/images/paints';

const inks = [paints.sun, paints.blue, paints.sky, paints.white, '#E5484D'];
const pieces = Array.from({ length: 28 }, (_, at) => ({
  color: inks[at % inks.length],
  left: `${(at * 37) % 100}%` as const,
  delay: ((at * 29) % 40) / 100,
  turns: 1 + (at % 3),
}));

/** Confetti that falls once over the whole window. Not drawn for users who have reduced motion on their phone. */
export function Confetti() {
  const { height } = useWindowDimensions();
  const [fall] = useState(() => new Animated.Value(0));

  const calm = useCalm();

  useEffect(() => {
    if (calm) return;
    const falling = Animated.timing(fall, {
      toValue: 1.4,
      duration: 3500,
      easing: Easing.linear,
      useNativeDriver: hasNativeDriver,
    });
    falling.start();
    return () => falling.stop();
  }, [fall, calm]);

  if (calm) return null;
  return (
    <View style={styles.sky} aria-hidden>
      {pieces.map(({ color, left, delay, turns }, at) => {
        const way = { inputRange: [delay, delay + 1], extrapolate: 'clamp' as const };
        const translateY = fall.interpolate({ ...way, outputRange: [-20, height + 20] });
        const rotate = fall.interpolate({ ...way, outputRange: ['0deg', `${turns * 360}deg`] });
        return (
          <Animated.View
            key={at}
            style={[
              styles.piece,
              { left, backgroundColor: color, transform: [{ translateY }, { rotate }] },
            ]}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  sky: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  piece: { position: 'absolute', top: 0, width: 9, height: 15, borderRadius: 2 },
});

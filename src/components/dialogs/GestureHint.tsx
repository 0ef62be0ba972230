import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { hasNativeDriver } from '#/components/theme';

interface Props {
  /** What the hint points at. */
  content: ReactNode;
  /** How often the circle pulses. */
  interation?: number;
  width?: number;
  height?: number;
  borderRadius?: number;
  backgroundColor?: string;
  opacity?: number;
  /** Replaces the whole style of the circle's layer, `opacity` included. */
  customStyle?: StyleProp<ViewStyle>;
}

/** A circle that pulses behind something tappable when its screen first shows. */
export function GestureHint({
  content,
  interation = 5,
  width = 50,
  height = 50,
  borderRadius = 100,
  backgroundColor = '#E8E8E8',
  opacity = 0.6,
  customStyle,
}: Props) {
  const [ended, setEnded] = useState(false);
  const [growth] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const step = (toValue: number, duration: number) =>
      Animated.timing(growth, {
        toValue,
        duration,
        easing: Easing.in(Easing.ease),
        useNativeDriver: hasNativeDriver,
      });
    // Not `Animated.loop`: with the native driver, a loop never reports its end.
    const pulses = Animated.sequence(
      Array.from({ length: interation }, () => [step(0, 0), step(1, 1000)]).flat(),
    );
    pulses.start(({ finished }) => finished && setEnded(true));
    return () => pulses.stop();
  }, [growth, interation]);

  const scale = growth.interpolate({ inputRange: [0, 1], outputRange: [0.3, 1] });

  return (
    <View style={styles.hint}>
      {!ended && (
        <View aria-hidden style={[customStyle ?? [styles.layer, { opacity }], styles.untouchable]}>
          <Animated.View
            style={{
              width,
              height,
              borderRadius,
              backgroundColor,
              opacity: growth,
              transform: [{ scale }],
            }}
          />
        </View>
      )}
      <View style={styles.content}>{content}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  hint: { justifyContent: 'center' },
  layer: { position: 'absolute', alignSelf: 'center' },
  untouchable: { pointerEvents: 'none' },
  content: { alignItems: 'center' },
});

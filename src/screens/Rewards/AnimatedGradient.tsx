import { LinearGradient } from 'expo-linear-gradient';
import { useLayoutEffect, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { hasNativeDriver } from '#/components/theme';

interface Point {
  x: number;
  y: number;
}

interface GradientProps {
  color1: string;
  color2: string;
  start?: Point;
  end?: Point;
  style?: StyleProp<ViewStyle>;
}

/** A gradient of two colours, from top to bottom by default. */
export const GradientHelper = (props: GradientProps) => {
  const { color1, color2, start = { x: 0, y: 0 }, end = { x: 0, y: 1 }, style } = props;
  return <LinearGradient colors={[color1, color2]} start={start} end={end} style={style} />;
};

interface Props {
  colors: readonly [string, string];
  style?: StyleProp<ViewStyle>;
}

/** A background gradient. When its colours change, it fades to the new ones. */
export function AnimatedGradient({ colors, style = styles.flexible }: Props) {
  const [pairs, setPairs] = useState({ before: colors, now: colors });
  const [fade] = useState(() => new Animated.Value(1));
  if (pairs.now !== colors) setPairs({ before: pairs.now, now: colors });

  useLayoutEffect(() => {
    fade.setValue(0);
    Animated.timing(fade, { toValue: 1, duration: 500, useNativeDriver: hasNativeDriver }).start();
  }, [colors, fade]);

  const [below, above] = [pairs.before, pairs.now];
  return (
    <View style={style}>
      <GradientHelper color1={below[0]} color2={below[1]} style={StyleSheet.absoluteFill} />
      <Animated.View style={[StyleSheet.absoluteFill, { opacity: fade }]}>
        <GradientHelper color1={above[0]} color2={above[1]} style={styles.flexible} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({ flexible: { flex: 1 } });

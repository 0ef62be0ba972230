import { useId } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Circle, Defs, LinearGradient, Stop } from 'react-native-svg';

import { Touchable } from '#/components/Button';
import { Spinner } from '#/components/lists/Spinner';
import { Text } from '#/components/Text';
import { colors, fonts, lineGround } from '#/components/theme';

interface Props {
  number: string;
  /** The state of the line. It decides the colour of the ring. */
  status?: string;
  label: string;
  amount: string;
  /** What the date means, and the date. */
  validity?: [label: string, date: string];
  busy?: boolean;
  onPress: () => void;
}

/** Shows a line's balance. A tap opens the line's account. */
export function BalanceRing({ number, label, amount, validity, busy, onPress, status }: Props) {
  const [from, to] = lineGround(status);
  const { height } = useWindowDimensions();
  const shade = useId();
  const size = Math.min(Math.max(height / 3.8, 150), 240);
  const pen = height / 4.5 > 180 ? 11 : 9;
  // Small enough that even the longest amount doesn't touch the ring.
  const fontSize = Math.min(34, (size - 2 * pen) / (amount.length * 0.64));

  return (
    <Touchable
      // The number is only drawn above the ring in view, but a screen reader also finds the rings of the other lines.
      accessibilityHint={number}
      onPress={onPress}
      style={[styles.ring, { width: size, height: size, borderRadius: size / 2 }]}
    >
      <Svg width={size} height={size} style={StyleSheet.absoluteFill} aria-hidden>
        <Defs>
          <LinearGradient id={shade} x1="0" y1="0" x2="1" y2="1">
            <Stop offset="0" stopColor={from} />
            <Stop offset="1" stopColor={to} />
          </LinearGradient>
        </Defs>
        <Circle
          cx={size / 2}
          cy={size / 2}
          r={(size - pen) / 2}
          stroke={`url(#${shade})`}
          strokeWidth={pen}
          fill="rgba(0, 0, 0, 0.25)"
        />
      </Svg>
      <Text preset="small" color={colors.onNavySoft}>
        {label}
      </Text>
      <Text preset="figure" color={colors.onNavy} style={{ fontSize }}>
        {amount}
      </Text>
      {validity && (
        <View style={styles.validity}>
          <Text preset="small" color={colors.onNavySoft} center>
            {validity[0]}
          </Text>
          <Text style={styles.date} color={colors.onNavy} center>
            {validity[1]}
          </Text>
        </View>
      )}
      {busy && (
        <View style={[styles.busy, { borderRadius: size / 2 }]}>
          <Spinner size="large" color={colors.onNavy} />
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  ring: { alignItems: 'center', justifyContent: 'center' },
  validity: { marginTop: 4 },
  date: { ...fonts.medium, fontSize: 14, lineHeight: 19 },
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(12, 18, 26, 0.6)',
  },
});

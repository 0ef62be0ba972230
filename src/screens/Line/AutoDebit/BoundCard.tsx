import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

import type { AutoDebitCard } from '#/api/lineApi';
import { Touchable } from '#/components/Button';
import { Text } from '#/components/Text';
import { colors, fonts, hasNativeDriver, radius, shadow, space } from '#/components/theme';
import { maskCard } from './maskCard';

const faces = {
  front: { ground: ['#FFFFFF', '#DDE4EC'], ink: colors.inkSoft },
  back: { ground: ['#2C3E50', '#0B121B'], ink: '#E3C27A' },
} as const;

/** The card that pays a line's bills; a tap turns it over. */
export function BoundCard({ IssuerBank, CardNumber, CardHolderName }: Partial<AutoDebitCard>) {
  const [turn] = useState(() => new Animated.Value(0));
  const [side, setSide] = useState<keyof typeof faces>('front');
  const { ground, ink } = faces[side];
  const number = CardNumber ? maskCard(String(CardNumber)) : '–';

  const turnOver = () => {
    const isFront = side === 'front';
    setSide(isFront ? 'back' : 'front');
    Animated.timing(turn, {
      toValue: isFront ? 1 : 0,
      duration: 200,
      useNativeDriver: hasNativeDriver,
    }).start();
  };

  const rotateY = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '-180deg'] });
  return (
    <Touchable onPress={turnOver} style={styles.card}>
      <Animated.View style={[styles.turning, { transform: [{ perspective: 1000 }, { rotateY }] }]}>
        <LinearGradient colors={ground} style={[styles.face, side === 'back' && styles.mirrored]}>
          <Text preset="heading" color={ink} numberOfLines={1}>
            {IssuerBank}
          </Text>
          <Text tx="CardDetails" preset="small" color={ink} />
          <Text color={ink} numberOfLines={1} adjustsFontSizeToFit style={styles.number}>
            {number}
          </Text>
          <Text preset="strong" color={ink} numberOfLines={1}>
            {CardHolderName}
          </Text>
        </LinearGradient>
      </Animated.View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { width: '100%', maxWidth: 360, alignSelf: 'center', aspectRatio: 300 / 190 },
  turning: { flex: 1, borderRadius: radius.l, ...shadow },
  face: { flex: 1, padding: space.xl, borderRadius: radius.l },
  // After half a turn the card shows from behind, so its texts are mirrored back.
  mirrored: { transform: [{ scaleX: -1 }] },
  number: {
    ...fonts.medium,
    marginVertical: 'auto',
    fontSize: 24,
    lineHeight: 32,
    letterSpacing: 1,
  },
});

/*
 * Draws the logo over the brand background and drives its size with one animated value, which
 * stays at 1 when `useCalm` asks for no motion.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { hasNativeDriver } from '#/components/theme';
import { AppIdentity } from '#/config/appIdentity';
import { useCalm } from '#/hooks/useCalm';
import { GeometricGround, Logo } from '#/images/Brand';

/** The logo, which grows and shrinks while the app loads. */
export function PulsingLogo() {
  const [scale] = useState(() => new Animated.Value(1));

  const calm = useCalm();

  useEffect(() => {
    if (calm) return;
    const step = (toValue: number) =>
      Animated.timing(scale, {
        toValue,
        duration: 1000,
        easing: Easing.inOut(Easing.quad),
        useNativeDriver: hasNativeDriver,
      });
    // Each round goes from 1 to 2 and back in two seconds. It ends where it began, so the loop
    // doesn't jump.
    const pulse = Animated.loop(Animated.sequence([step(2), step(1)]));
    pulse.start();
    return () => {
      pulse.stop();
      // Stopping leaves the logo at its size of that moment, so it is set back by hand.
      scale.setValue(1);
    };
  }, [scale, calm]);

  return (
    <View role="progressbar" aria-label={AppIdentity.displayName} style={styles.screen}>
      <GeometricGround />
      <Animated.View style={{ opacity: 0.9, transform: [{ scale }] }}>
        <Logo size={50} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IconButton, Touchable } from '#/components/Button';
import { hasNativeDriver, radius, shadow, space } from '#/components/theme';
import { useIsCovered } from '#/hooks/useIsCovered';

interface Props {
  /** The banner closes by itself after this many milliseconds. The time does not run under a dialog. */
  duration: number;
  /** Called immediately after a tap. */
  onPress?: () => void;
  /** Called when the banner has left the screen: `clicked` after a tap, `isClosed` otherwise. */
  clicked: () => void;
  isClosed: () => void;
  /** The colour of the close icon. */
  ink?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A banner that drops in at the top, over every screen, and closes again. */
export function DropIn(props: Props) {
  const { duration, onPress, clicked, isClosed, ink, style, children } = props;
  const { top } = useSafeAreaInsets();
  const [place] = useState(() => new Animated.Value(0));
  const [left, leave] = useState<'clicked' | 'closed'>();
  const covered = useIsCovered();
  const tell = useEffectEvent(() => (left === 'clicked' ? clicked() : isClosed()));

  useEffect(() => {
    const easing = left ? Easing.in(Easing.cubic) : Easing.out(Easing.back(1.4));
    const move = Animated.timing(place, {
      toValue: left ? 0 : 1,
      duration: left ? 800 : 500,
      easing,
      useNativeDriver: hasNativeDriver,
    });
    move.start(({ finished }) => left && finished && tell());
    return () => move.stop();
  }, [left, place]);

  useEffect(() => {
    if (covered) return;
    const timer = setTimeout(() => leave((way) => way ?? 'closed'), duration);
    return () => clearTimeout(timer);
  }, [duration, covered]);

  const press = () => {
    if (left !== 'clicked') onPress?.();
    leave('clicked');
  };

  const translateY = place.interpolate({ inputRange: [0, 1], outputRange: [-160, 0] });
  return (
    <Animated.View
      role="alert"
      style={[styles.banner, { top: top + space.s, transform: [{ translateY }] }, style]}
    >
      <Touchable onPress={press} style={styles.content}>
        {children}
      </Touchable>
      <IconButton
        icon="close"
        size={20}
        color={ink}
        label="Close"
        onPress={() => leave('closed')}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    left: space.m,
    right: space.m,
    flexDirection: 'row',
    paddingLeft: space.l,
    borderRadius: radius.l,
    ...shadow,
  },
  content: { flex: 1, justifyContent: 'center', paddingVertical: space.m },
});

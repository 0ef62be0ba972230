import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AboveKeyboard } from '#/components/frames/AboveKeyboard';
import { Guarded } from '#/components/frames/Guarded';
import { Pressable } from '#/components/Pressable';
import { hasNativeDriver } from '#/components/theme';
import { useInFront } from '#/hooks/useInFront';
import { coverScreens } from '#/hooks/useIsCovered';
import { Layer } from './Layer';

interface Props {
  open: boolean;
  /** Called by a tap beside the box and by the back key. Without it, only the box itself can close the overlay. */
  onDismiss?: () => void;
  /** Called by the back key in place of `onDismiss`. With null, the back key does nothing. */
  onBack?: (() => void) | null;
  backdrop?: boolean;
  animated?: boolean;
  place?: 'center' | 'bottom';
  children: ReactNode;
}

/**
 * A box over the whole window, with the screen dimmed behind it. It fades in, but closes at once, so that the
 * next tap already reaches the screen.
 */
export const Overlay = ({ open, ...props }: Props) => (open ? <Opened {...props} /> : null);

function Opened(props: Omit<Props, 'open'>) {
  // A covered screen stays mounted. Its overlays are hidden until it is in front again.
  return useInFront() ? (
    <Guarded small>
      <Window {...props} />
    </Guarded>
  ) : null;
}

function Window(props: Omit<Props, 'open'>) {
  const {
    onDismiss,
    onBack = onDismiss,
    backdrop = true,
    animated = true,
    place,
    children,
  } = props;
  const { top } = useSafeAreaInsets();
  const [fade] = useState(() => new Animated.Value(animated ? 0 : 1));

  useEffect(coverScreens, []);
  useEffect(() => {
    Animated.timing(fade, { toValue: 1, duration: 150, useNativeDriver: hasNativeDriver }).start();
  }, [fade]);

  const translateY = fade.interpolate({ inputRange: [0, 1], outputRange: [80, 0] });
  return (
    <Layer onBack={onBack ?? undefined}>
      <Animated.View style={[styles.window, backdrop && styles.dimmed, { opacity: fade }]}>
        <Pressable
          style={StyleSheet.absoluteFill}
          // Without `onDismiss`, too: a tap here counts as one on a control, so that the next one presses nothing
          // that comes to its place.
          onPress={() => onDismiss?.()}
          tabIndex={-1}
          aria-hidden
        />
        <AboveKeyboard style={styles.room}>
          {place === 'bottom' ? (
            <Animated.View
              style={[styles.bottom, { paddingTop: top, transform: [{ translateY }] }]}
            >
              {children}
            </Animated.View>
          ) : (
            children
          )}
        </AboveKeyboard>
      </Animated.View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1 },
  room: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  bottom: { flex: 1, width: '100%', justifyContent: 'flex-end', pointerEvents: 'box-none' },
  dimmed: { backgroundColor: 'rgba(0, 0, 0, 0.3)' },
});

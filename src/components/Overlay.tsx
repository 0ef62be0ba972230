import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Platform, Pressable, StyleSheet } from 'react-native';

import { Layer } from './Layer';

interface Props {
  open: boolean;
  /** A tap beside the box or the back key; without it nothing but the box itself closes it. */
  onDismiss?: () => void;
  /** The back key alone, where it does something else than the tap. */
  onBack?: (() => void) | null;
  backdrop?: boolean;
  animated?: boolean;
  /** Where the box stands. */
  place?: 'center' | 'bottom';
  children: ReactNode;
}

/** A box over the whole window, with the screen dimmed behind it. */
export function Overlay(props: Props) {
  const { open, onDismiss, backdrop = true, animated = true, place = 'center', children } = props;
  const { onBack = onDismiss } = props;
  const [shown, setShown] = useState(open);
  const [content, setContent] = useState(children);
  const [fade] = useState(() => new Animated.Value(0));

  if (open && !shown) setShown(true);
  // The box keeps its text while it fades out.
  if (open && content !== children) setContent(children);

  useEffect(() => {
    const move = Animated.timing(fade, {
      toValue: open ? 1 : 0,
      duration: animated ? 150 : 0,
      useNativeDriver: Platform.OS !== 'web',
    });
    move.start(({ finished }) => finished && !open && setShown(false));
    return () => move.stop();
  }, [open, animated, fade]);

  if (!shown) return null;
  const rise = fade.interpolate({ inputRange: [0, 1], outputRange: [80, 0] });
  return (
    <Layer onBack={onBack ?? undefined}>
      <Animated.View style={[styles.window, backdrop && styles.dimmed, { opacity: fade }]}>
        <Pressable
          style={StyleSheet.absoluteFill}
          onPress={onDismiss}
          disabled={!onDismiss}
          tabIndex={-1}
          aria-hidden
        />
        {place === 'bottom' ? (
          <Animated.View style={[styles.bottom, { transform: [{ translateY: rise }] }]}>
            {content}
          </Animated.View>
        ) : (
          content
        )}
      </Animated.View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  bottom: { flex: 1, width: '100%', justifyContent: 'flex-end', pointerEvents: 'box-none' },
  dimmed: { backgroundColor: 'rgba(10, 16, 24, 0.45)' },
});

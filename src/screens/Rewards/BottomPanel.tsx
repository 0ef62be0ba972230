import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { colors, hasNativeDriver, radius, space, touch } from '#/components/theme';

interface Props {
  /** The heights of the closed and the open panel. */
  low: number;
  high: number;
  open: boolean;
  onChange: (open: boolean) => void;
  /** The label of the handle. A tap on the handle does the same as a drag. */
  label: string;
  children: ReactNode;
}

/** A panel at the bottom of a screen. A drag or a tap on its handle opens it. */
export function BottomPanel({ low, high, open, onChange, label, children }: Props) {
  const [top] = useState(() => new Animated.Value(high - low));
  const drag = useRef({ from: 0, begun: 0, ended: 0 });

  useEffect(() => {
    glide(top, open ? 0 : high - low);
  }, [top, open, low, high]);

  const heightAt = ({ nativeEvent: { pageY } }: GestureResponderEvent) =>
    Math.max(low, Math.min(high, drag.current.from + drag.current.begun - pageY));

  const release = (event: GestureResponderEvent) => {
    drag.current.ended = Date.now();
    const goesUp = event.nativeEvent.pageY < drag.current.begun;
    glide(top, goesUp ? 0 : high - low);
    onChange(goesUp);
  };

  /** In a browser, a click follows each drag and must be ignored. */
  const tap = () => Date.now() - drag.current.ended > 100 && onChange(!open);

  return (
    <Animated.View style={[styles.panel, { height: high, transform: [{ translateY: top }] }]}>
      <View
        onStartShouldSetResponderCapture={({ nativeEvent }) => {
          drag.current = { from: open ? high : low, begun: nativeEvent.pageY, ended: 0 };
          return false;
        }}
        onMoveShouldSetResponder={({ nativeEvent }) =>
          Math.abs(nativeEvent.pageY - drag.current.begun) > 8
        }
        onResponderMove={(event) => top.setValue(high - heightAt(event))}
        onResponderRelease={release}
        onResponderTerminationRequest={() => false}
        style={styles.head}
      >
        <Touchable label={label} aria-expanded={open} onPress={tap} style={styles.handle}>
          <View style={styles.grip} />
        </Touchable>
      </View>
      {children}
    </Animated.View>
  );
}

const glide = (top: Animated.Value, toValue: number) =>
  Animated.timing(top, { toValue, duration: 220, useNativeDriver: hasNativeDriver }).start();

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
    backgroundColor: colors.surface,
  },
  // Otherwise a browser scrolls the page during a drag.
  head: { touchAction: 'none' } as object,
  handle: { minHeight: touch, alignItems: 'center', paddingTop: space.m },
  grip: { width: 40, height: 5, borderRadius: 3, backgroundColor: colors.line },
});

import { useLayoutEffect, useRef, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { SideScroll } from '#/components/lists/SideScroll';
import { Icon } from '#/components/pictures/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { fonts, radius, space, touch, usePalette } from '#/components/theme';
import { useNarrow } from '#/hooks/useNarrow';
import type { IconName } from '#/images/icons';
import { useIntoView } from './useIntoView';

interface Props<Value> {
  label: string;
  options: readonly { value: Value; label: string; icon?: IconName }[];
  value: Value;
  onChange: (value: Value) => void;
  disabled?: boolean;
  /** On a dark header the chosen segment is white. */
  tone?: 'dark' | 'light';
  height?: number;
  /** How long the mark of the chosen segment slides, in milliseconds. */
  slide?: number;
}

/** A row of choices, one of them chosen. A long row scrolls, and keeps the chosen segment in view. */
export function SegmentSwitch<Value extends string | number>(props: Props<Value>) {
  const { label, options, value, onChange, disabled, tone = 'light' } = props;
  const { height = touch, slide = 250 } = props;
  const palette = usePalette();
  const dark = tone === 'dark';
  // Shows a part of the next segment, so that one sees that the row scrolls.
  const room = { paddingHorizontal: useNarrow() ? space.s : space.m };
  const scroller = useRef(null);
  const place = useIntoView(scroller, value);
  const mark = useMark(value, slide);
  const markColor = { backgroundColor: dark ? palette.onNavy : palette.surface };
  return (
    <SideScroll
      scroller={scroller}
      role="tablist"
      aria-label={label}
      style={[styles.track, { backgroundColor: dark ? 'rgba(255, 255, 255, 0.12)' : palette.line }]}
      contentContainerStyle={styles.row}
    >
      {mark.style && <Animated.View style={[styles.mark, markColor, mark.style]} />}
      {options.map((option) => {
        const chosen = option.value === value;
        const soft = dark ? palette.onNavySoft : palette.inkSoft;
        const ink = chosen ? (dark ? palette.navy : palette.ink) : soft;
        return (
          <Pressable
            key={option.value}
            role="tab"
            aria-selected={chosen}
            disabled={disabled}
            hitSlop={inset}
            onPress={() => onChange(option.value)}
            onLayout={(event) => {
              place(option.value)(event);
              mark.measure(option.value, event.nativeEvent.layout);
            }}
            style={[
              styles.segment,
              room,
              { minHeight: height - 2 * inset },
              chosen && !mark.style && markColor,
              disabled && styles.disabled,
            ]}
          >
            {option.icon && <Icon name={option.icon} size={18} color={ink} />}
            <Text numberOfLines={1} style={styles.caption} color={ink}>
              {option.label}
            </Text>
          </Pressable>
        );
      })}
    </SideScroll>
  );
}

/** The mark behind the chosen segment. It slides there from the one before. */
function useMark<Value extends string | number>(value: Value, duration: number) {
  const [places, setPlaces] = useState<{ [of in Value]?: { x: number; width: number } }>({});
  const [x] = useState(() => new Animated.Value(0));
  const [width] = useState(() => new Animated.Value(0));
  const isPlaced = useRef(false);
  const place = places[value];

  useLayoutEffect(() => {
    if (!place) return;
    const time = isPlaced.current ? duration : 0;
    isPlaced.current = true;
    const move = (side: Animated.Value, toValue: number) =>
      Animated.timing(side, { toValue, duration: time, useNativeDriver: false });
    Animated.parallel([move(x, place.x), move(width, place.width)]).start();
  }, [place, duration, x, width]);

  return {
    /** Undefined until the segments have been measured. */
    style: place && { left: x, width },
    measure: (of: Value, layout: { x: number; width: number }) =>
      setPlaces((known) => ({ ...known, [of]: layout })),
  };
}

/** The edge of the track around its segments. A tap on this edge counts for the segment. */
const inset = 3;

const styles = StyleSheet.create({
  track: { borderRadius: radius.m, overflow: 'hidden' },
  row: { flexGrow: 1, padding: inset },
  segment: {
    flexGrow: 1,
    borderRadius: radius.m - inset,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
  },
  mark: { position: 'absolute', top: inset, bottom: inset, borderRadius: radius.m - inset },
  disabled: { opacity: 0.6 },
  caption: { ...fonts.medium, fontSize: 13 },
});

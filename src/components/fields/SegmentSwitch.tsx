import { useRef } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { SideScroll } from '#/components/lists/SideScroll';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { fonts, radius, space, touch, usePalette } from '#/components/theme';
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
}

/** A row of choices, one of them chosen. A long row scrolls, and keeps the chosen segment in view. */
export function SegmentSwitch<Value extends string | number>(props: Props<Value>) {
  const { label, options, value, onChange, disabled, tone = 'light' } = props;
  const palette = usePalette();
  const dark = tone === 'dark';
  const scroller = useRef(null);
  const place = useIntoView(scroller, value);
  return (
    <SideScroll
      scroller={scroller}
      role="tablist"
      aria-label={label}
      style={[styles.track, { backgroundColor: dark ? 'rgba(255, 255, 255, 0.12)' : palette.line }]}
      contentContainerStyle={styles.row}
    >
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
            onLayout={place(option.value)}
            style={[
              styles.segment,
              chosen && { backgroundColor: dark ? palette.onNavy : palette.surface },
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

/** The edge of the track around its segments. A tap on this edge counts for the segment. */
const inset = 3;

const styles = StyleSheet.create({
  track: { borderRadius: radius.m, overflow: 'hidden' },
  row: { flexGrow: 1, padding: inset },
  segment: {
    flexGrow: 1,
    minHeight: touch - 2 * inset,
    paddingHorizontal: space.m,
    borderRadius: radius.m - inset,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
  },
  disabled: { opacity: 0.6 },
  caption: { ...fonts.medium, fontSize: 13 },
});

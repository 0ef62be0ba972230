import { Pressable, ScrollView, StyleSheet } from 'react-native';

import { Text } from '#/components/Text';
import { colors, fonts, radius, space, touch } from '#/components/theme';

interface Props<Value> {
  label: string;
  options: readonly { value: Value; label: string }[];
  value: Value;
  onChange: (value: Value) => void;
  disabled?: boolean;
  /** On a dark header the chosen segment is white. */
  tone?: 'dark' | 'light';
}

/** A row of choices of which one is on. */
export function SegmentSwitch<Value extends string | number>(props: Props<Value>) {
  const { label, options, value, onChange, disabled, tone = 'light' } = props;
  const dark = tone === 'dark';
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      role="tablist"
      aria-label={label}
      style={[styles.track, dark && styles.darkTrack]}
      contentContainerStyle={styles.row}
    >
      {options.map((option) => {
        const chosen = option.value === value;
        return (
          <Pressable
            key={option.value}
            role="tab"
            aria-selected={chosen}
            disabled={disabled}
            onPress={() => onChange(option.value)}
            style={[styles.segment, chosen && styles.chosen, disabled && styles.disabled]}
          >
            <Text
              numberOfLines={1}
              style={styles.caption}
              color={chosen ? colors.ink : dark ? colors.onNavySoft : colors.inkSoft}
            >
              {option.label}
            </Text>
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  track: { flexGrow: 0, borderRadius: radius.m, backgroundColor: colors.line },
  darkTrack: { backgroundColor: 'rgba(255, 255, 255, 0.12)' },
  row: { flexGrow: 1, padding: 3 },
  segment: {
    flexGrow: 1,
    minHeight: touch - 6,
    paddingHorizontal: space.m,
    borderRadius: radius.m - 3,
    alignItems: 'center',
    justifyContent: 'center',
  },
  chosen: { backgroundColor: colors.surface },
  disabled: { opacity: 0.6 },
  caption: { ...fonts.medium, fontSize: 13 },
});

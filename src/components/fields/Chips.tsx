import { Pressable, ScrollView, StyleSheet } from 'react-native';

import { Text } from '#/components/Text';
import { colors, radius, space, touch } from '#/components/theme';

interface Props<Value> {
  label: string;
  options: readonly { value: Value; label: string }[];
  value: Value;
  /** Also called for the chip that is chosen already. */
  onPress: (value: Value) => void;
}

/** Scopes in a row that scrolls sideways; the chosen one is filled. */
export const Chips = <Value extends string | number>(props: Props<Value>) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    role="tablist"
    aria-label={props.label}
    style={styles.strip}
    contentContainerStyle={styles.row}
  >
    {props.options.map(({ value, label }) => {
      const chosen = value === props.value;
      return (
        <Pressable
          key={value}
          role="tab"
          aria-selected={chosen}
          onPress={() => props.onPress(value)}
          style={[styles.chip, chosen && styles.chosen]}
        >
          <Text preset="label" color={chosen ? colors.onNavy : colors.ink}>
            {label}
          </Text>
        </Pressable>
      );
    })}
  </ScrollView>
);

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  row: { gap: space.s, paddingHorizontal: space.l, paddingVertical: space.s },
  chip: {
    minHeight: touch,
    justifyContent: 'center',
    paddingHorizontal: space.l,
    borderRadius: radius.pill,
    borderWidth: 1,
    borderColor: colors.line,
    backgroundColor: colors.surface,
  },
  chosen: { borderColor: colors.accent, backgroundColor: colors.accent },
});

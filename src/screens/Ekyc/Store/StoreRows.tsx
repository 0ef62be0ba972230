import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { Text } from '#/components/Text';
import { colors, radius, space, ThemePalette } from '#/components/theme';

interface Props {
  /** Names the group to a screen reader. */
  label: string;
  rows: string[];
  /** The position of the chosen row. */
  value?: number;
  onChange: (at: number) => void;
}

/** A choice among rows with a dot at their end. */
export const StoreRows = ({ label, rows, value, onChange }: Props) => (
  <View role="radiogroup" aria-label={label} style={styles.rows}>
    {rows.map((row, at) => (
      <Touchable
        key={row}
        role="radio"
        aria-checked={at === value}
        onPress={() => onChange(at)}
        style={[styles.row, at === value && styles.chosen]}
      >
        <Text preset="strong" style={styles.text}>
          {row}
        </Text>
        <View style={[styles.dot, at === value && styles.darkDot]} />
      </Touchable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  rows: { gap: space.s },
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: space.l,
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radius.m,
    backgroundColor: colors.surface,
  },
  chosen: { backgroundColor: ThemePalette.lightGray },
  text: { flex: 1 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: ThemePalette.gray },
  darkDot: { backgroundColor: colors.ink },
});

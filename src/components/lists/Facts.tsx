import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { space, usePalette } from '#/components/theme';
import { useLargeType } from '#/hooks/useLargeType';

/** A label and its value. A fact without a value is left out. */
export type Fact = readonly [
  label: string,
  value: string | number | null | undefined | false,
  color?: string,
];

interface Props {
  rows: readonly Fact[];
  /** The last row is the sum of those above it. */
  total?: boolean;
}

/** Rows of label and value: an order, an address, the details of a plan. */
export function Facts({ rows, total }: Props) {
  const { line } = usePalette();
  const isLarge = useLargeType();
  const shown = rows.filter(([, value]) => value != null && value !== false && value !== '');
  return (
    <View style={styles.rows}>
      {shown.map(([label, value, color], at) => {
        const last = total && at === shown.length - 1;
        return (
          <View
            key={`${label} ${at}`}
            style={[
              styles.row,
              isLarge && styles.wrapped,
              last && [styles.total, { borderTopColor: line }],
            ]}
          >
            <Text preset={last ? 'strong' : 'small'} style={styles.label}>
              {label}
            </Text>
            <Text
              preset={last ? 'heading' : 'strong'}
              color={color}
              selectable
              style={[styles.value, isLarge && styles.whole]}
            >
              {value}
            </Text>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: space.m },
  row: { flexDirection: 'row', gap: space.l, alignItems: 'baseline' },
  total: { paddingTop: space.m, borderTopWidth: 1 },
  label: { flexShrink: 1, maxWidth: '50%' },
  // A long address breaks instead of running over the edge.
  value: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minWidth: 0, textAlign: 'right' },
  // With large letters a number that doesn't fit beside its label is drawn below it, in one piece.
  wrapped: { flexWrap: 'wrap', rowGap: 0 },
  whole: { flexBasis: 'auto' },
});

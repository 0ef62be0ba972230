import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '#/components/Card';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import type { TextKey } from '#/i18n/types';
import type { LineView } from '#/utils/lineView';
import { rm } from '#/utils/values';

interface Props {
  plan: string;
  msisdn: string;
  children: ReactNode;
}

/** A line that the user can pay for, with its balance or its due amount. */
export const LineCard = ({ plan, msisdn, children }: Props) => (
  <Card style={styles.card}>
    <View style={styles.line}>
      <Text preset="title" numberOfLines={2}>
        {plan}
      </Text>
      <Text preset="small">{msisdn}</Text>
    </View>
    <View style={styles.figures}>{children}</View>
  </Card>
);

interface FigureProps {
  tx: TextKey;
  /** One value, or several in rows of their own. */
  children: string | string[];
  color?: string;
  preset?: 'figure' | 'strong';
  /** A smaller figure, which fits beside the number of the line. */
  compact?: boolean;
}

export const Figure = ({ tx, children, color, preset = 'figure', compact }: FigureProps) => (
  <View style={styles.figure}>
    <Text tx={tx} preset="small" style={styles.name} />
    {[children].flat().map((value) => (
      <Text key={value} preset={preset} color={color} style={compact && styles.compact}>
        {value}
      </Text>
    ))}
  </View>
);

/** The two parts of a prepaid line's credit. Either of them can pay. */
export const CreditFigure = ({ DA, MA }: Pick<LineView, 'DA' | 'MA'>) => (
  <Figure tx="PrepaidBalance" compact>
    {[`${rm(DA)} (DA)`, `${rm(MA)} (MA)`]}
  </Figure>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-start',
    marginBottom: space.s,
  },
  // With large type the figures go below.
  line: { flexGrow: 1, flexShrink: 1, gap: 2 },
  figures: { alignItems: 'flex-end', gap: space.s, marginLeft: 'auto', maxWidth: '100%' },
  figure: { alignItems: 'flex-end' },
  name: { textAlign: 'right' },
  compact: { fontSize: 26, lineHeight: 32 },
});

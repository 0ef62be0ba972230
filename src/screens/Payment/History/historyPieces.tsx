import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '#/components/Card';
import { EmptyState } from '#/components/lists/EmptyState';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { useText } from '#/hooks/useText';
import { EmptyListIllustration } from '#/images/Illustrations';
import { rm } from '#/utils/values';

export function NothingHere() {
  const translate = useText();
  return (
    <EmptyState
      picture={(size) => <EmptyListIllustration {...size} />}
      title={translate('NothingHere')}
      text={translate('NothingHereMessage')}
    />
  );
}

interface Props {
  /** What it was, and when. */
  what: string;
  date: string;
  /** Whose, and for how much. */
  name?: string;
  amount?: number | string;
  children?: ReactNode;
}

/** Something of the past that was paid or given. */
export const PastCard = ({ what, date, name, amount, children }: Props) => (
  <Card>
    <View>
      <View style={styles.row}>
        <Text preset="small" style={styles.grow}>
          {what}
        </Text>
        <Text preset="small">{date}</Text>
      </View>
      <View style={styles.row}>
        <Text preset="strong" style={styles.grow}>
          {name}
        </Text>
        <Text preset={Number(amount) === 0 ? 'small' : 'title'} style={styles.amount}>
          {rm(amount)}
        </Text>
      </View>
    </View>
    {children}
  </Card>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: space.m },
  grow: { flexGrow: 1, flexShrink: 1 },
  amount: { marginLeft: 'auto' },
});

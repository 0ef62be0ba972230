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
  /** The upper row of the card. */
  what: string;
  date: string;
  /** The lower row of the card. */
  name?: string;
  amount: string;
  children?: ReactNode;
}

/** A payment, a purchase or a share in a history. */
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
        <Text preset={amount === rm(0) ? 'small' : 'title'} style={styles.amount}>
          {amount}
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

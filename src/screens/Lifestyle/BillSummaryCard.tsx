import { StyleSheet, View } from 'react-native';

import type { ReloadOrder } from '#/api/lifestyleApi';
import { Card } from '#/components/Card';
import { Text } from '#/components/Text';
import { space, usePalette } from '#/components/theme';
import { rm } from '#/utils/values';
import { numberOf } from './billerNumber';
import { OperatorPicture } from './OperatorPicture';

/** The reload or the bill that the user is about to pay. */
export function BillSummaryCard({ order }: { order: ReloadOrder }) {
  const { accent } = usePalette();
  const { operator, amount } = order;
  const [label, number] = numberOf(order);
  return (
    <Card>
      <View style={styles.row}>
        <OperatorPicture operator={operator} />
        <View style={styles.texts}>
          <Text preset="heading">{operator?.name}</Text>
          <Text>{`${label} Number: ${number}`}</Text>
          <Text>{`Top Up Amount: ${operator?.name ?? ''} ${rm(amount)}`}</Text>
          <Text preset="strong">{rm(amount)}</Text>
        </View>
      </View>
      <View style={styles.row}>
        <Text style={styles.texts}>Subtotal</Text>
        <Text preset="heading" color={accent}>
          {rm(amount)}
        </Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m },
  texts: { flex: 1, gap: 2 },
});

import { StyleSheet, View } from 'react-native';

import type { MarketOrder } from '#/api/market';
import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import { bexaOrderedAt, stateOf } from './orders';
import { StateBadge } from './StateBadge';

interface Props {
  order: MarketOrder;
  onCopy: (number: string) => void;
}

/** The order's number and state, and the tracking number of its parcel. */
export function OrderHead({ order, onCopy }: Props) {
  const translate = useText();
  const router = useRouter();
  const state = stateOf(order);
  const number = String(order.consignmentNumber ?? '');
  return (
    <Card>
      <View style={styles.row}>
        <Text preset="label" style={styles.grow}>
          Order ID
        </Text>
        <Text preset="small">{bexaOrderedAt(order)}</Text>
      </View>
      <Text preset="title" selectable>
        {order.orderId}
      </Text>
      <View style={styles.row}>
        <Text preset="label" style={styles.grow}>
          Order Status
        </Text>
        <StateBadge state={state}>{translate(state.tx)}</StateBadge>
      </View>
      {state.shippingStatus !== 0 && (
        <View>
          <Text preset="label">Tracking ID</Text>
          <Text preset="strong" selectable>
            {number || '-'}
          </Text>
        </View>
      )}
      {state.shippingStatus !== 0 && !!number && (
        <View style={styles.row}>
          <Button small preset="soft" text="Copy ID" onPress={() => onCopy(number)} />
          <Button
            small
            preset="soft"
            icon="chevronRight"
            text="Track Order"
            onPress={() => router.open('TrackOrder', { TrackingNo: number })}
          />
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  grow: { flex: 1 },
});

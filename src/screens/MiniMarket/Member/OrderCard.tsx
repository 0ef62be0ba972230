import { StyleSheet, View } from 'react-native';

import type { MarketOrder, OrderLine } from '#/api/market';
import { Button, Touchable } from '#/components/Button';
import { Card } from '#/components/Card';
import { Facts } from '#/components/lists/Facts';
import { OrderItem } from '#/components/market/OrderItem';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { radius, space, usePalette } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import { addressLine } from '#/utils/marketView';
import { rm } from '#/utils/values';
import { orderedAt, type OrderState } from './orderStates';

interface Props {
  order: MarketOrder;
  state: OrderState;
  onReview: (line: OrderLine) => void;
  onReceived: (line: OrderLine) => void;
  onBuyAgain: (line: OrderLine) => void;
}

/** An order from one merchant, with the buttons that fit its state. */
export function OrderCard({ order, state, onReview, onReceived, onBuyAgain }: Props) {
  const translate = useText();
  const router = useRouter();
  const { accent } = usePalette();
  const { orderId = '', consignmentNumber: number, details = [] } = order;
  /** The look of a small button in the colour of the order's state. */
  const inStateColor = {
    small: true,
    style: { backgroundColor: state.color },
    captionStyle: { color: state.ink },
  };
  const isShipped = state.shippingStatus === 2;
  const isCompleted = state.shippingStatus === 3;

  return (
    <Card>
      <View style={styles.head}>
        <View style={styles.grow}>
          <Text preset="strong">{orderedAt(order.createdAt)}</Text>
          <Text preset="small">{`Order ID: ${String(orderId).toUpperCase()}`}</Text>
        </View>
        <Text
          preset="tiny"
          color={state.ink}
          style={[styles.badge, { backgroundColor: state.color }]}
        >
          {translate(state.tx)}
        </Text>
      </View>

      {!!number && (isShipped || isCompleted) && (
        <View style={styles.head}>
          <Text preset="small" style={styles.grow}>
            {`Tracking No: ${String(number).toUpperCase()}`}
          </Text>
          <Touchable
            onPress={() => router.open('TrackingScreen', { TrackingNo: String(number) })}
            style={styles.track}
          >
            <Text preset="strong" color={accent}>
              Track Order
            </Text>
            <Icon name="chevronRight" size={18} color={accent} />
          </Touchable>
        </View>
      )}

      {details.map((line) => (
        <OrderItem key={line._id} line={line}>
          <View style={styles.actions}>
            {isShipped && (
              <Button tx="CompleteOrder" {...inStateColor} onPress={() => onReceived(line)} />
            )}
            {isCompleted && (
              <Button tx="BuyAgain" {...inStateColor} onPress={() => onBuyAgain(line)} />
            )}
            {isCompleted && (
              <Button
                text={line.isReviewed === false ? translate('Review') : 'Reviewed'}
                small
                preset="secondary"
                disabled={line.isReviewed !== false}
                onPress={() => onReview(line)}
                style={line.isReviewed === false && styles.review}
              />
            )}
          </View>
        </OrderItem>
      ))}

      <Facts
        total
        rows={[
          [translate('MerchantName'), order.merchantName],
          [translate('DeliveryAddress'), addressLine(order.deliveryAddress)],
          ['Total', rm(order.total)],
        ]}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  grow: { flex: 1 },
  badge: {
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.s,
    overflow: 'hidden',
  },
  track: { flexDirection: 'row', alignItems: 'center' },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  review: { backgroundColor: '#FFD75E', borderColor: '#FFD75E' },
});

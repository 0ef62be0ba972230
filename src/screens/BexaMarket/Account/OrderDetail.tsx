import { StyleSheet, View } from 'react-native';

import { bexaMarketApi } from '#/api/bexaMarketApi';
import type { MarketOrder, OrderLine } from '#/api/market';
import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { GoBackArrowBEXA } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { Facts } from '#/components/lists/Facts';
import { OrderItem } from '#/components/market/OrderItem';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { confirmed } from '#/hooks/confirmed';
import { ask } from '#/hooks/dialog';
import { expectCode } from '#/hooks/granted';
import { useParams, useRouter } from '#/hooks/navigation';
import { useCopy } from '#/hooks/useCopy';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { addressLine, phoneText } from '#/utils/market';
import { orderedAt, paymentOf, stateOf } from './orders';
import { StateBadge } from './StateBadge';

/** What can be done with each line of an order, by where the order is. */
const actions = {
  0: {
    tx: 'CancelOrder',
    preset: 'danger',
    question: 'CancelOrderMessage',
    success: 'CancelOrderSuccess',
    code: 2148,
    send: ({ _id: orderId }: OrderLine) => bexaMarketApi.cancelOrder({ orderId }),
  },
  2: {
    tx: 'CompleteOrder',
    preset: 'primary',
    question: 'completeOrderMessage',
    success: 'completeOrderSuccess',
    code: 2314,
    send: ({ _id: orderId, merchantEmail }: OrderLine) =>
      bexaMarketApi.completeWholeOrderByUser({ orderId, merchantEmail }),
  },
} as const;
type Action = (typeof actions)[keyof typeof actions];

/** An order as the history has handed it over. What changes it leads back there, where it is read anew. */
export function OrderDetail() {
  const { order } = useParams<{ order: MarketOrder }>();
  const translate = useText();
  const router = useRouter();
  const succeed = useSuccess();
  const [copy, copied] = useCopy();

  const [send, sending] = useTask(
    async ({ send, code, success }: Action, line: OrderLine) => {
      expectCode(await confirmed(send(line), router.back), code);
      router.back();
      await succeed(success, 'Back');
    },
    { onFailure: 'retry' },
  );
  const act = async (action: Action, line: OrderLine) => {
    const buttons: [string, string] = [translate('Yes'), translate('Back')];
    const answer = await ask({ text: translate(action.question), buttons });
    if (answer === 0) await send(action, line);
  };

  const header = <GoBackArrowBEXA title="Order Detail" />;
  if (!order) {
    return (
      <Screen tone="bexa" header={header}>
        <EmptyState icon="parcel" title={translate('NothingHere')} />
      </Screen>
    );
  }

  const { orderId, consignmentNumber, buyerName, deliveryAddress, details = [] } = order;
  const number = String(consignmentNumber ?? '');
  const state = stateOf(order);
  const action = actions[order.shippingStatus as keyof typeof actions] as Action | undefined;
  return (
    <Screen tone="bexa" header={header} busy={sending} toast={copied && 'Copied Tracking Code.'}>
      <Card>
        <View style={styles.row}>
          <Text preset="label" style={styles.grow}>
            Order ID
          </Text>
          <Text preset="small">{orderedAt(order)}</Text>
        </View>
        <Text preset="title" selectable>
          {orderId}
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
            {!!number && (
              <View style={styles.links}>
                <Button small preset="secondary" text="Copy ID" onPress={() => void copy(number)} />
                <Button
                  small
                  preset="secondary"
                  text="Track Order"
                  onPress={() => router.open('TrackOrder', { TrackingNo: number })}
                />
              </View>
            )}
          </View>
        )}
      </Card>
      <Card>
        <Text preset="heading" role="heading">
          Delivery Detail
        </Text>
        <Text preset="strong">{buyerName}</Text>
        {deliveryAddress && (
          <>
            <Text>{`Contact No: ${phoneText(deliveryAddress.phone)}`}</Text>
            <Text>{addressLine(deliveryAddress)}</Text>
          </>
        )}
      </Card>
      <Card>
        <Text preset="heading" role="heading">
          Order Items
        </Text>
        {details.map((line, at) => (
          <OrderItem key={line._id ?? at} line={line}>
            {action && (
              <Button
                small
                tx={action.tx}
                preset={action.preset}
                onPress={() => void act(action, line)}
                style={styles.action}
              />
            )}
          </OrderItem>
        ))}
      </Card>
      <Card>
        <Text preset="heading" role="heading">
          Payment Detail
        </Text>
        <Facts total rows={paymentOf(order)} />
      </Card>
    </Screen>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  grow: { flex: 1 },
  links: { flexDirection: 'row', gap: space.s, paddingTop: space.s },
  action: { alignSelf: 'flex-start' },
});

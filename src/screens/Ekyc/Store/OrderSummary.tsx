import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { onlineStoreApi, type OnlineStoreOrderPayload } from '#/api/onlineStoreApi';
import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { CheckBox } from '#/components/fields/CheckBox';
import { MethodSelect } from '#/components/fields/MethodSelect';
import { EmptyState } from '#/components/lists/EmptyState';
import { Facts } from '#/components/lists/Facts';
import { Text } from '#/components/Text';
import { useParams, useRouter } from '#/hooks/navigation';
import { tellCancelled } from '#/hooks/payments/tellCancelled';
import { usePayment } from '#/hooks/payments/usePayment';
import { atGateway } from '#/hooks/payments/ways';
import { useText } from '#/hooks/useText';
import { type Method, methodsFor } from '#/utils/paymentMethods';
import { money, rm } from '#/utils/values';
import { orderItems, type OnlineStoreOrder, payloadOf, totalOf } from './storeOrder';
import { StoreScreen } from './StoreScreen';

const declaration =
  'I hereby declare, certify, and confirm that the information furnished above is true, correct and accurate. I have read, agreed and hereby consent to the collection and processing of my personal information/personal data in accordance with the TARVO Privacy Statement.';
const reservation =
  '** TARVO reserves the right to reject, suspend and terminate your registration with immediate effect if the information you have provided to us is false, fraudulent or incorrect.';

/**
 * Sends the order. The store answers in its own form, so the answer is changed into the one
 * that `atGateway` reads.
 */
async function send(order: OnlineStoreOrderPayload & { returnUrl: string }) {
  const { status, url, message, message_extra } =
    await onlineStoreApi.createOrderOnlineStore(order);
  if (status) return { message: 1051, url };
  const words = [message, message_extra].filter((part) => typeof part === 'string');
  return { message: words.join(' ') };
}

/** Shows the whole order with its price, and takes the payment at the gateway. */
export function OrderSummary() {
  const order = useParams<OnlineStoreOrder>() as OnlineStoreOrder;
  const router = useRouter();
  const translate = useText();
  const [agreed, setAgreed] = useState(false);
  const isComplete = !!order.plan && !!order.msisdn;
  const [paymentMethod, setPaymentMethod] = useState<Method | undefined>(order.paymentMethod);
  const leave = () => router.open('OnlineStoreHome');

  const { pay, paying } = usePayment({
    clear: () => setPaymentMethod(undefined),
    leave,
  });
  // Without a payment the order stays open with all that was typed, so that the user can try again.
  const checkOut = (method: Method) => {
    const by = atGateway(payloadOf({ ...order, paymentMethod: method }), {
      send,
      purchase: 'simCard',
      advice: 'CheckReceiptBeforePayingAgain',
    });
    return pay({ by, unpaid: tellCancelled });
  };

  return (
    <StoreScreen
      upper="Order"
      lower="Summary"
      busy={paying}
      footer={
        <>
          <Button
            text="Checkout"
            disabled={!agreed || !isComplete || paymentMethod === undefined}
            onPress={() => paymentMethod !== undefined && void checkOut(paymentMethod)}
          />
          <Button tx="Cancel" preset="secondary" onPress={leave} />
        </>
      }
    >
      {isComplete ? (
        <>
          <Card>
            <Text preset="heading">Selected Number: {order.msisdn.msisdn}</Text>
            <View style={styles.row}>
              <Text preset="small">Item</Text>
              <Text preset="small">Price (RM)</Text>
            </View>
            <Facts rows={orderItems(order).map(([name, amount]) => [name, money(amount)])} />
            <View style={styles.row}>
              <Text preset="heading">Total</Text>
              <Text preset="figure">{rm(totalOf(order))}</Text>
            </View>
          </Card>
          <MethodSelect value={paymentMethod} onChange={setPaymentMethod} offers={methodsFor({})} />
          <CheckBox label={declaration} checked={agreed} onChange={setAgreed}>
            <Text preset="small">{declaration}</Text>
          </CheckBox>
          <Text preset="small">{reservation}</Text>
        </>
      ) : (
        <EmptyState icon="store" title={translate('NOItemsFound')} />
      )}
    </StoreScreen>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
});

import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';

import { bexaMarketApi } from '#/api/bexaMarketApi';
import type { MarketOrder, OrderLine } from '#/api/market';
import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { GoBackArrowBEXA } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { Facts } from '#/components/lists/Facts';
import { ComplaintSheet } from '#/components/market/ComplaintSheet';
import { OrderItem } from '#/components/market/OrderItem';
import { ReviewSheet } from '#/components/market/ReviewSheet';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { inkOn, ThemePalette } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useCopy } from '#/hooks/useCopy';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { madeAtMarket, Unconfirmed } from '#/utils/answers';
import { ask, confirm } from '#/utils/dialog';
import { addressRows } from '#/utils/marketView';
import { forDealers } from './forDealers';
import { OrderHead } from './OrderHead';
import { paymentOf } from './orders';

/** What the dealer can do with a line of an order, by the order's `shippingStatus`. */
const actions = {
  0: {
    tx: 'CancelOrder',
    ground: ThemePalette.bexa.btnRed,
    question: 'CancelOrderMessage',
    success: 'CancelOrderSuccess',
    code: 2148,
    send: ({ _id: orderId }: OrderLine) => bexaMarketApi.cancelOrder({ orderId }),
  },
  2: {
    tx: 'CompleteOrder',
    ground: ThemePalette.bexa.greenBtn,
    question: 'completeOrderMessage',
    success: 'completeOrderSuccess',
    code: 2314,
    send: ({ _id: orderId, merchantEmail }: OrderLine) =>
      bexaMarketApi.completeWholeOrderByUser({ orderId, merchantEmail }),
  },
} as const;
type Action = (typeof actions)[keyof typeof actions];

interface Params {
  order: MarketOrder;
  /** The `_id` of an order line. The page opens with its review form, or with its refund form. */
  review: string;
  refund: string;
}

/**
 * Shows the order that the history passes on. After a change the page closes, and the history loads its orders again.
 */
export const OrderDetail = forDealers(
  function Detail() {
    const { order, review, refund } = useParams<Params>();
    const { details = [], buyerName, deliveryAddress, shippingStatus } = order ?? {};
    const [street, region] = addressRows(deliveryAddress);
    const lineOf = (id?: string) => details.find(({ _id }) => id && _id === id);
    const translate = useText();
    const router = useRouter();
    const [copy, copied] = useCopy();
    const [reviewed, setReviewed] = useState(lineOf(review));
    const [refunded, setRefunded] = useState(lineOf(refund));

    const [send, sending] = useTask(
      async ({ send, code, success }: Action, line: OrderLine) => {
        await madeAtMarket(send(line), code).catch((failure) => {
          // The history has the order as it is now.
          if (failure instanceof Unconfirmed) router.back();
          throw failure;
        });
        router.back();
        const buttons: [string] = [translate('Back')];
        await ask({ kind: 'success', text: translate(success), buttons, about: 'app' });
      },
      { onFailure: 'retry' },
    );
    const act = async (action: Action, line: OrderLine) => {
      if (await confirm({ text: translate(action.question) })) await send(action, line);
    };
    const action = (actions as Partial<Record<number, Action>>)[Number(shippingStatus)];

    return (
      <Screen
        tone="bexa"
        header={<GoBackArrowBEXA title="Order Detail" />}
        busy={sending}
        toast={copied && { words: 'Copied Tracking Code.' }}
      >
        {order ? (
          <>
            <OrderHead order={order} onCopy={(number) => void copy(number)} />
            <Section title="Delivery Detail">
              <Text preset="strong">{buyerName}</Text>
              {deliveryAddress && (
                <>
                  <Text>{`Contact No: ${deliveryAddress.phone ?? ''}`}</Text>
                  <Text>{`${street},`}</Text>
                  <Text>{region}</Text>
                </>
              )}
            </Section>
            <Section title="Order Items">
              {details.map((line, at) => (
                <OrderItem key={line._id ?? at} line={line}>
                  {action && (
                    <Button
                      small
                      tx={action.tx}
                      onPress={() => void act(action, line)}
                      style={[styles.action, { backgroundColor: action.ground }]}
                      captionStyle={{ color: inkOn(action.ground) }}
                    />
                  )}
                </OrderItem>
              ))}
            </Section>
            <Section title="Payment Detail">
              <Facts total rows={paymentOf(order)} />
            </Section>
          </>
        ) : (
          <EmptyState icon="parcel" title={translate('NothingHere')} />
        )}
        <ReviewSheet market="bexaMarket" line={reviewed} onClose={() => setReviewed(undefined)} />
        <ComplaintSheet
          market="bexaMarket"
          line={refunded}
          onClose={() => setRefunded(undefined)}
        />
      </Screen>
    );
  },
  { closes: true },
);

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <Card>
    <SectionTitle>{title}</SectionTitle>
    {children}
  </Card>
);

const styles = StyleSheet.create({ action: { alignSelf: 'flex-start' } });

import { useState } from 'react';

import { type CheckoutRequest, lifestyleApi, type ReloadOrder } from '#/api/lifestyleApi';
import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { Select } from '#/components/fields/Select';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { Facts } from '#/components/lists/Facts';
import { TotalFoot } from '#/components/market/TotalFoot';
import { SectionTitle } from '#/components/SectionTitle';
import { useParams, useRouter } from '#/hooks/navigation';
import { usePayment } from '#/hooks/payments/usePayment';
import { billReturnPage, unclear } from '#/hooks/payments/ways';
import { useRecord } from '#/hooks/useRecord';
import { useText } from '#/hooks/useText';
import { accepted, Warning } from '#/utils/answers';
import { briefly } from '#/utils/briefly';
import { gatewayOutcome, NotPaid } from '#/utils/paymentOutcome';
import { rm } from '#/utils/values';
import { isSettled, outcomeOf } from './billState';
import { BillSummaryCard } from './BillSummaryCard';
import { marketMembersOnly } from './marketMembersOnly';
import { PromotionCodeBox } from './PromotionCodeBox';

type PaymentType = Exclude<CheckoutRequest['paymentType'], 'Installment'>;

interface Params {
  /** The id of the order. */
  id: ReloadOrder['ID'];
  /** Called when the order is paid, or may be. */
  onPaid: (paid: true) => void;
}

/** Pays a reload or a bill that has been ordered. */
function Checkout() {
  const translate = useText();
  const router = useRouter();
  const { id = '', onPaid } = useParams<Params>();
  const [paymentType, setPaymentType] = useState<PaymentType>();

  const read = async () => {
    const answer = await lifestyleApi.getSingleReload({ ID: id });
    accepted(answer, answer.data);
    return answer.data;
  };
  const { record: order, loading, reload } = useRecord(read);

  const { pay, paying } = usePayment({
    clear(isPaid) {
      if (!isPaid) setPaymentType(undefined);
      // On the way back, one tap must not order this bill again, because it is paid or may be.
      onPaid?.(true);
    },
    leave: () => router.replace('Activity'),
    reload,
    onFailure: 'retryLost',
  });
  const placeOrder = (paymentType: PaymentType) =>
    pay({
      async check() {
        if (isSettled(await read())) {
          throw new Warning(translate('CheckActivityBeforePayingAgain'));
        }
      },
      async by({ visit }) {
        const returnUrl = billReturnPage();
        const request = { ID: id, callbackURL: returnUrl, paymentType };
        const answer = await lifestyleApi.postCheckout(request);
        const url = answer.data?.url;
        accepted(answer, url);
        const reading = read().catch(() => undefined);
        // On a slow network it may come only after the payment.
        await briefly(reading);
        const result = await visit({ url, returnUrl }, 'BiltroGatePayment');

        // The service may lead back without a result. Then the order itself tells how the payment went.
        const told = gatewayOutcome(result);
        const now = told === 'unknown' ? await read().catch(() => undefined) : undefined;
        const outcome = now ? outcomeOf(now, await reading) : told;
        if (outcome === 'unknown') throw unclear('CheckActivityBeforePayingAgain');
        if (outcome === 'refused' || outcome === 'cancelled') throw new NotPaid(outcome);
        return { isOver: outcome === 'over' };
      },
      // The activity shows why a paid bill was refused.
      success: ({ isOver }) => (isOver ? undefined : 'Payment Successful'),
    });

  return (
    <Screen
      tone="market"
      header={<Header band="none" title="Checkout" />}
      busy={loading || paying}
      footer={
        <TotalFoot label="Total Payment" total={rm(order?.amount)}>
          {order && isSettled(order) ? (
            <Button text="See Activity" onPress={() => router.replace('Activity')} />
          ) : (
            <Button
              text="Place Order"
              disabled={!order || !paymentType}
              onPress={() => paymentType && void placeOrder(paymentType)}
            />
          )}
        </TotalFoot>
      }
    >
      {order && <BillSummaryCard order={order} />}
      <PromotionCodeBox />
      <Select<PaymentType>
        title="Payment Option"
        placeholder="Select Payment Option"
        choices={[
          { value: 'Fpx', label: 'Online Banking', icon: 'bank' },
          { value: 'CreditCard', label: 'Debit / Credit Card', icon: 'card' },
        ]}
        value={paymentType}
        onChange={setPaymentType}
        disabled={order && isSettled(order)}
      />
      <Card>
        <SectionTitle>PAYMENT DETAILS</SectionTitle>
        <Facts
          rows={[
            ['Total Items', 'x1'],
            ['Subtotal (RM)', rm(order?.amount)],
            ['Item Discount (RM)', '- 0.00'],
            ['Promo Code Discount (RM)', '- 0.00'],
          ]}
        />
      </Card>
    </Screen>
  );
}

export const BillCheckout = marketMembersOnly(Checkout);

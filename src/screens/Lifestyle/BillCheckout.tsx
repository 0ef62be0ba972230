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
import { billReturnPage, useGateway } from '#/hooks/useGateway';
import { usePurchase } from '#/hooks/usePurchase';
import { useRecord } from '#/hooks/useRecord';
import { useSuccess } from '#/hooks/useSuccess';
import { useText } from '#/hooks/useText';
import { Refusal } from '#/utils/answers';
import type { Outcome } from '#/utils/paymentOutcome';
import { rm } from '#/utils/values';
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

/** A new order may say "Processing", too, but it has no number of a payment. A failed one can be paid again. */
const isPaid = ({ status, reference }: ReloadOrder) =>
  status === 'Processing' ? !!reference : !!status && status !== 'Payment Failed';
const hasFailed = (order?: ReloadOrder) => order?.status === 'Payment Failed';

/** Pays a reload or a bill that has been ordered. */
function Checkout() {
  const translate = useText();
  const router = useRouter();
  const success = useSuccess();
  const gateway = useGateway();
  const { id = '', onPaid } = useParams<Params>();
  const [paymentType, setPaymentType] = useState<PaymentType>();

  const read = async () => {
    const { data } = await lifestyleApi.getSingleReload({ ID: id });
    if (!data) throw new Refusal(translate('Error500'));
    return data;
  };
  const { record: order, loading, reload } = useRecord(read);

  /** The service leads back without a result, so the order itself tells how the payment went. */
  const look = async (): Promise<Outcome> => {
    const now = await read();
    if (isPaid(now)) return 'paid';
    return hasFailed(now) && !hasFailed(order) ? 'refused' : 'unknown';
  };
  const visit = async (paymentType: PaymentType) => {
    const returnUrl = billReturnPage();
    const request = { ID: id, callbackURL: returnUrl, paymentType };
    const { data } = await lifestyleApi.postCheckout(request);
    if (!data?.url) throw new Refusal(translate('Error500'));
    const { outcome } = await gateway.visit(
      { url: data.url, returnUrl },
      { route: 'BiltroGatePayment', advice: 'CheckActivityBeforePayingAgain', look },
    );
    return outcome;
  };

  const [pay, paying] = usePurchase(
    async (type: PaymentType) => {
      // The payment of an earlier try may have arrived meanwhile.
      let outcome = await look();
      if (outcome !== 'paid') outcome = await visit(type);
      if (outcome === 'unknown') {
        setPaymentType(undefined);
        outcome = await look().catch(() => 'unknown');
      }
      // On the way back, one tap must not order this bill again, because it is paid or may be.
      if (outcome !== 'refused' && outcome !== 'cancelled') onPaid?.(true);
      if (outcome === 'paid') {
        await success({ words: 'Payment Successful' });
        if (router.isInFront()) return router.replace('Activity');
      }
      await reload();
    },
    // The order may have been paid on another phone.
    { onFailure: 'retryLost', leave: () => void reload() },
  );

  return (
    <Screen
      tone="market"
      header={<Header band="none" title="Checkout" />}
      busy={loading || paying}
      footer={
        <TotalFoot label="Total Payment" total={rm(order?.amount)}>
          {order && isPaid(order) ? (
            <Button text="See Activity" onPress={() => router.replace('Activity')} />
          ) : (
            <Button
              text="Place Order"
              disabled={!order || !paymentType}
              onPress={() => paymentType && void pay(paymentType)}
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
        disabled={order && isPaid(order)}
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

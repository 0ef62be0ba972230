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
import { useRecord } from '#/hooks/useRecord';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { Refusal } from '#/utils/answers';
import { rm } from '#/utils/values';
import { BillSummaryCard } from './BillSummaryCard';
import { marketMembersOnly } from './marketMembersOnly';
import { PromotionCodeBox } from './PromotionCodeBox';

type PaymentType = Exclude<CheckoutRequest['paymentType'], 'Installment'>;

interface Params {
  /** The id of the order. */
  id: ReloadOrder['ID'];
  onPaid: (paid: true) => void;
}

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
  // After a failed payment, the order can still be paid.
  const isPaid = !!order?.status && order.status !== 'Payment Failed';

  const [pay, paying] = useTask(
    async (type: PaymentType) => {
      const returnUrl = billReturnPage();
      const request = { ID: id, callbackURL: returnUrl, paymentType: type };
      const { data } = await lifestyleApi.postCheckout(request);
      if (!data?.url) throw new Refusal(translate('Error500'));
      const page = { url: data.url, returnUrl };
      const { outcome } = await gateway.visit(page, { route: 'BiltroGatePayment' });
      if (outcome === 'unknown') setPaymentType(undefined);
      if (outcome !== 'paid') return reload();
      await success('Payment Successful');
      onPaid?.(true);
      router.replace('Activity');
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
          {isPaid ? (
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
        disabled={isPaid}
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

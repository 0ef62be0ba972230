import { useState } from 'react';

import type { PaymentResult } from '#/api/paymentApi';
import { softpinApi } from '#/api/softpinApi';
import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { MethodSelect } from '#/components/fields/MethodSelect';
import { Select } from '#/components/fields/Select';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { NoLine } from '#/components/lists/NoLine';
import { AppConstants } from '#/config/appConstants';
import { useRouter } from '#/hooks/navigation';
import { usePayment } from '#/hooks/payments/usePayment';
import { atGateway } from '#/hooks/payments/ways';
import { useAppSelector } from '#/hooks/useAppStore';
import { useAsk } from '#/hooks/useAsk';
import { useOnChange } from '#/hooks/useOnChange';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { currentUser, ownLine } from '#/store/selectors';
import { granted } from '#/utils/answers';
import { channelOf, type Method, methods, methodsFor } from '#/utils/paymentMethods';

const { actionCodes, orderFrom, orderType } = AppConstants;
const quantities = [1, 2, 3, 4, 5].map((value) => ({ value, label: String(value) }));

/** Sells top-up PINs. The user chooses their value, how many, and the payment method. */
export function TopUpSoftpin() {
  const translate = useText();
  const router = useRouter();
  const ask = useAsk();
  const line = useAppSelector(ownLine);
  const user = useAppSelector(currentUser);
  const [amounts, setAmounts] = useState<number[]>([]);
  const [amount, setAmount] = useState<number>();
  const [quantity, setQuantity] = useState(1);
  const [method, setMethod] = useState<Method>(methods.card);
  const { pay, paying } = usePayment({ clear: () => setAmount(undefined), onFailure: 'retry' });

  /** Tells the user that no PINs are sold for now, and offers a way to those already bought. */
  const tellOfPause = async () => {
    const pressed = await ask({
      kind: 'error',
      title: translate('Error'),
      text: 'SoftPin topup is not available temporary',
      buttons: [translate('Back'), translate('ViewPurchasedHistory')],
    });
    if (pressed === 0) router.back();
    if (pressed === 1) router.replace('Softpin');
  };

  const [load, loading] = useTask(
    async () => {
      const answer = granted(await softpinApi.getSoftpinCategories(), 8642);
      setAmounts([answer.data ?? []].flat().map((entry) => Number(entry.amount)));
      void tellOfPause();
    },
    { reads: true, onFailure: 'retry' },
  );
  useOnChange(!!line, () => line && load());

  if (!line) {
    return (
      <Screen header={<Header tx="TopUpWithSoftpin" />}>
        <NoLine />
      </Screen>
    );
  }

  const purchase = () => {
    const { msisdn, userType } = line;
    const order = {
      actionKey: actionCodes.topUpPrepaid,
      orderType: orderType.topUpSoftpin,
      currency: 'MYR',
      gstAmount: 1,
      amount,
      digitalSoftpin: true,
      orderFrom,
      msisdn,
      description: `${userType} - Purchase Top Up with Softpin (${msisdn}) - Quantity: ${quantity}`,
      paymentMethod: channelOf(method),
      softpinCategory: amount,
      softpinQty: quantity,
      userName: `${user?.firstName ?? ''}${user?.lastName ?? ''}`,
    } as const;
    void pay({
      by: atGateway(order, { purchase: 'softPin', refused: 'Softpin topup failed' }),
      // A reward is told in place of the purchase.
      success: ({ reward }: PaymentResult) =>
        reward ? undefined : translate('PurchaseRezarazOuccess'),
      button: 'Continue',
    });
  };

  return (
    <Screen
      header={<Header tx="TopUpWithSoftpin" />}
      busy={loading || paying}
      footer={
        <>
          <Button tx="Purchase" icon="arrowRight" disabled={!amount} onPress={purchase} />
          <Button
            tx="ViewPurchasedHistory"
            preset="secondary"
            onPress={() => router.open('Softpin')}
          />
        </>
      }
    >
      <Card>
        <Select
          tx="SelectAmount"
          placeholder={translate('SelectAmount')}
          choices={amounts.map((value) => ({ value, label: `RM${value}` }))}
          value={amount}
          onChange={setAmount}
          disabled={!amounts.length}
        />
        <Select
          tx="Qty"
          placeholder={translate('SelectQty')}
          choices={quantities}
          value={quantity}
          onChange={setQuantity}
        />
        <MethodSelect value={method} onChange={setMethod} offers={methodsFor({})} />
      </Card>
    </Screen>
  );
}

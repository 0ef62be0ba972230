import { useState } from 'react';

import { type PurchasedSoftpin, softpinApi } from '#/api/softpinApi';
import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { ChoiceGrid } from '#/components/fields/ChoiceGrid';
import { RecipientField } from '#/components/fields/RecipientField';
import { SideSwitch } from '#/components/fields/SideSwitch';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { confirmed } from '#/hooks/confirmed';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { usePayment } from '#/hooks/usePayment';
import { useText } from '#/hooks/useText';
import { mainNumber } from '#/store/selectors';
import { orArrived } from '#/utils/answers';
import { lineView } from '#/utils/lineView';
import { isYes, recordsIn, rm } from '#/utils/values';
import { isMobileNumber } from '../purchases';

interface Params {
  softpin: PurchasedSoftpin;
  onRefresh: () => void;
}

/** Redeems a PIN. When the answer is lost, the list of redeemed PINs tells whether it was done. */
const redeemOrFind = (
  order: Parameters<typeof softpinApi.redeemPurchasedSoftpin>[0],
  account: string | undefined,
) =>
  orArrived(
    () => confirmed(softpinApi.redeemPurchasedSoftpin(order)),
    async () => {
      const query = { filtered: false, msisdn: account, state: 'redeemed' } as const;
      const { record } = await softpinApi.getPurchasedSoftpin({ query });
      const isDone = recordsIn(record?.docs).some(({ _id }) => _id === order.softpinPurchaseId);
      return isDone ? { message: 8056 } : undefined;
    },
  );

/** Tops up one of the user's lines, or another number, with the value of a PIN. */
export function RedeemSoftpin() {
  const translate = useText();
  const router = useRouter();
  const { softpin, onRefresh } = useParams<Params>();
  const account = useAppSelector(mainNumber);
  const profiles = useAppSelector((state) => state.root.lineNumberProfile);
  const lines = profiles.flatMap(({ status, data }) =>
    isYes(status) && data ? lineView(data) : [],
  );
  const [side, setSide] = useState<'me' | 'other'>();
  const [picked, setPicked] = useState<string>();
  const [typed, setTyped] = useState('');
  const [tried, setTried] = useState(false);

  const forMe = lines.length > 0 && side !== 'other';
  // Only a prepaid line can be topped up, so the first of them is selected.
  const own = picked ?? (lines.find(({ isPrepaid }) => isPrepaid) ?? lines[0])?.number;
  const msisdn = forMe ? own! : typed;
  const isNumber = isMobileNumber(msisdn);

  const { pay, paying } = usePayment({
    onPaid: () => router.open('Softpin'),
    onFailure: 'retry',
  });

  const redeem = () => {
    setTried(!isNumber);
    if (!isNumber || !softpin) return;
    const unknown = translate('FailedToRetrieveSubscriberProfileNoMsisdn');
    void pay({
      purchase: 'softPin',
      payee: forMe ? undefined : { msisdn, unknown },
      by: {
        subject: `${rm(softpin.category)} → ${msisdn}`,
        order: {
          isPhysical: false,
          softpinPurchaseId: softpin._id,
          msisdn,
          voucherPin: softpin.pinNumber,
        },
        // The list of PINs is read again after any answer, and also when the answer is lost.
        send: (order) => redeemOrFind(order, account).finally(onRefresh),
        paid: [8056],
        onlyPaidIsYes: true,
        warns: true,
        refused: translate('RedeemSoftpinFailed'),
        success: translate('RedeemRezarazOuccess'),
        button: 'Close',
      },
    });
  };

  return (
    <Screen
      header={<Header tx="RedeemSoftpin" />}
      busy={paying}
      footer={<Button tx="TopUp" icon="arrowRight" disabled={!softpin} onPress={redeem} />}
    >
      <Card>
        <Text tx="SoftpinAmount" preset="small" center />
        <Text preset="figure" center>
          RM{softpin?.category ?? '–'}
        </Text>
      </Card>
      <SideSwitch
        forMe={forMe}
        hasOwn={lines.length > 0}
        onChange={(me) => setSide(me ? 'me' : 'other')}
      />
      {forMe ? (
        <>
          <Text tx="LineAccount" preset="label" />
          <ChoiceGrid
            label={translate('LineAccount')}
            columns={2}
            options={lines.map(({ number, plan }) => ({
              value: number,
              label: number,
              note: plan,
            }))}
            value={own}
            onChange={setPicked}
          />
        </>
      ) : (
        <Card>
          <RecipientField
            value={typed}
            onChange={setTyped}
            error={tried && !isNumber ? translate('InvalidMobileNumber') : undefined}
            from="SelectPhoneContact"
          />
          <Text tx="OnlyValid" preset="small" />
        </Card>
      )}
    </Screen>
  );
}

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
import { findLine } from '#/hooks/findLine';
import { useParams, useRouter } from '#/hooks/navigation';
import { usePayment } from '#/hooks/payments/usePayment';
import { withPin } from '#/hooks/payments/ways';
import { useAppSelector } from '#/hooks/useAppStore';
import { useText } from '#/hooks/useText';
import { areLinesKnown, mainNumber } from '#/store/selectors';
import { noByCode, orRecorded, Warning } from '#/utils/answers';
import { lineView } from '#/utils/lineView';
import { hasCode, isYes, recordsIn, rm } from '#/utils/values';
import { isMobileNumber } from '../purchases';

interface Params {
  softpin: PurchasedSoftpin;
  onRefresh: () => void;
}

/** Whether the service has this PIN among the redeemed ones. */
async function isRedeemed(id: PurchasedSoftpin['_id'], account: string | undefined) {
  const query = { filtered: false, msisdn: account, state: 'redeemed' } as const;
  const { record } = await softpinApi.getPurchasedSoftpin({ query });
  return recordsIn(record?.docs).some(({ _id }) => _id === id);
}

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

  const isKnown = useAppSelector(areLinesKnown);
  const forMe = (lines.length > 0 || !isKnown) && side !== 'other';
  // Only a prepaid line can be topped up, so the first of them is selected, once all are known.
  const first = (lines.find(({ isPrepaid }) => isPrepaid) ?? lines[0])?.number;
  const own = picked ?? (isKnown ? first : undefined);
  const msisdn = (forMe ? own : typed) ?? '';
  const isNumber = isMobileNumber(msisdn);

  const { pay, paying } = usePayment({
    // The PIN is used, so its pages close in any case.
    leave: () => (router.isInFront() ? router.open('Softpin') : router.backBy(2)),
    onFailure: 'retry',
  });

  const redeem = () => {
    setTried(!isNumber);
    if (!isNumber || !softpin) return;
    const { _id, category, pinNumber } = softpin;
    const redeemed = withPin({
      subject: `${rm(category)} → ${msisdn}`,
      order: { isPhysical: false, softpinPurchaseId: _id, msisdn, voucherPin: pinNumber },
      // The list of PINs is read again after any answer, and also when the answer is lost.
      send: (order) => softpinApi.redeemPurchasedSoftpin(order).finally(onRefresh),
      isPaid: ({ message }) => hasCode(message, 8056),
      no(answer) {
        const refusal = noByCode(translate('RedeemSoftpinFailed'))(answer);
        return refusal && new Warning(refusal.message);
      },
    });
    const found = async () => ((await isRedeemed(_id, account)) ? { message: 8056 } : undefined);
    const unknown = translate('FailedToRetrieveSubscriberProfileNoMsisdn');
    void pay({
      by: (steps) => orRecorded(redeemed(steps), found),
      check: async () => forMe || (await findLine(msisdn, unknown)),
      lines: [msisdn],
      success: translate('RedeemRezarazOuccess'),
      button: 'Close',
    });
  };

  return (
    <Screen
      header={<Header tx="RedeemSoftpin" />}
      busy={paying}
      footer={
        <Button
          tx="TopUp"
          icon="arrowRight"
          disabled={!softpin || (forMe && !own)}
          onPress={redeem}
        />
      }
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

import { useEffect, useRef, useState } from 'react';

import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { AppConstants } from '#/config/appConstants';
import { useRouter } from '#/hooks/navigation';
import { usePayment } from '#/hooks/payments/usePayment';
import { atGateway } from '#/hooks/payments/ways';
import { useAppSelector } from '#/hooks/useAppStore';
import { useAskedNumber } from '#/hooks/useAskedNumber';
import { useInFront } from '#/hooks/useInFront';
import { useText } from '#/hooks/useText';
import { currentUser, fullName } from '#/store/selectors';
import { Panel } from './Panel';

const terms = [
  'By enrolling, you allow the TARVO group to use, store and process your name, mobile number, e-mail address and the other personal details that you give in this app, and to share them with the bank or financial institution that issued your card (the “Card Issuer”) for the purpose of Auto Debit or as our privacy policy describes.',
  'You agree that your billing amount and other details are passed to the Card Issuer and the other parties concerned, and that your card is charged automatically by the due date of each monthly bill, again every month, until you end Auto Debit. All authorised charges go to the primary card that you have chosen for Auto Debit.',
  'You can end Auto Debit at any time in this app. Your request is processed at once; the cancellation takes effect once all outstanding dues are settled.',
  'The TARVO group may hold or cancel payments for purchases or subscriptions made through Auto Debit once Auto Debit is switched off.',
];

/** The terms of auto debit. When the user accepts them, the gateway asks for the card. */
export function AutoDebitTerms() {
  const translate = useText();
  const router = useRouter();
  const msisdn = String(useAskedNumber());
  const user = useAppSelector(currentUser);
  const [ended, setEnded] = useState<'active' | 'cancelled'>();
  /** Called when the user leaves the panel that tells of the success, or another screen covers it. */
  const haveRead = useRef(() => {});
  const isInFront = useInFront();
  useEffect(() => () => haveRead.current(), [isInFront]);

  // After an unclear result, the page below reads whether there is a card now.
  const { pay, paying } = usePayment({ clear: (isPaid) => isPaid || router.back() });
  const accept = () => {
    const order = {
      msisdn,
      actionKey: AppConstants.actionCodes.autoDebit,
      autoDebit: true,
      description: `Bind Card for ${msisdn}`,
      paymentMethod: 2,
      orderFrom: AppConstants.orderFrom,
      userName: fullName(user),
    } as const;
    return pay({
      by: atGateway(order, { purchase: 'autoDebit', advice: 'CouldNotConfirm' }),
      success() {
        // A link may have led the user elsewhere, where the panel below can't be seen.
        if (!router.isInFront()) return translate('AutoDebitActivated');
        setEnded('active');
        return new Promise<void>((resolve) => (haveRead.current = resolve));
      },
      unpaid: () => setEnded('cancelled'),
    });
  };
  const leave = (isAutoDebit: boolean) => {
    haveRead.current();
    router.open('AutoDebit', { isAutoDebit, msisdn });
  };

  if (ended === 'active') {
    return (
      <Panel look="success" title={translate('AutoDebitActivated')}>
        <Button tx="Done" onPress={() => leave(true)} />
      </Panel>
    );
  }
  if (ended === 'cancelled') {
    return (
      <Panel look="failure" title={translate('PaymentCancelled')}>
        <Button tx="OK" onPress={router.back} />
      </Panel>
    );
  }
  return (
    <Screen
      header={<Header tx="TermsConditions" />}
      busy={paying}
      footer={
        <>
          <Button tx="Accept" onPress={accept} />
          <Button tx="Cancel" preset="secondary" onPress={() => leave(false)} />
        </>
      }
    >
      <Text tx="TermsConditionsLastUpdated" preset="small" />
      <Card>
        <SectionTitle>Authorising Your Payment Card for Auto Debit</SectionTitle>
        {terms.map((paragraph, at) => (
          <Text key={at}>{`${at + 1}. ${paragraph}`}</Text>
        ))}
      </Card>
    </Screen>
  );
}

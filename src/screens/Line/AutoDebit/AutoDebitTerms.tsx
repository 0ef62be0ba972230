import { useState } from 'react';

import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { AppConstants } from '#/config/appConstants';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useAskedNumber } from '#/hooks/useAskedNumber';
import { useGateway } from '#/hooks/useGateway';
import { usePurchase } from '#/hooks/usePurchase';
import { useSuccess } from '#/hooks/useSuccess';
import { useText } from '#/hooks/useText';
import { currentUser } from '#/store/selectors';
import type { Outcome } from '#/utils/paymentOutcome';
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
  const gateway = useGateway();
  const success = useSuccess();
  const [outcome, setOutcome] = useState<Outcome>();

  const [accept] = usePurchase(async () => {
    const order = {
      msisdn,
      actionKey: AppConstants.actionCodes.autoDebit,
      autoDebit: true,
      description: `Bind Card for ${msisdn}`,
      paymentMethod: 2,
      orderFrom: AppConstants.orderFrom,
      userName: [user?.firstName, user?.lastName].filter(Boolean).join(' '),
    } as const;
    const payment = await gateway.order(order, {
      purchase: 'autoDebit',
      silent: true,
      advice: 'CouldNotConfirm',
    });
    // The page below reads again whether there is a card now.
    if (payment.outcome === 'unknown') return router.back();
    setOutcome(payment.outcome);
    // The panel below tells the outcome. If the session has ended meanwhile, the user can read the panel first.
    if (router.isInFront()) await new Promise((resolve) => setTimeout(resolve, 3000));
    // A link has led the user elsewhere, where the panel can't be seen.
    else if (payment.outcome === 'paid') await success('AutoDebitActivated');
  });
  const leave = (isAutoDebit: boolean) => router.open('AutoDebit', { isAutoDebit, msisdn });

  if (outcome === 'paid') {
    return (
      <Panel look="success" title={translate('AutoDebitActivated')}>
        <Button tx="Done" onPress={() => leave(true)} />
      </Panel>
    );
  }
  if (outcome) {
    const title = outcome === 'cancelled' ? 'PaymentCancelled' : { words: 'Payment Failed' };
    return (
      <Panel look="failure" title={translate(title)}>
        <Button tx="OK" onPress={router.back} />
      </Panel>
    );
  }
  return (
    <Screen
      header={<Header tx="TermsConditions" />}
      busy={gateway.busy}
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

import { useState } from 'react';

import { paymentApi } from '#/api/paymentApi';
import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { CheckBox } from '#/components/fields/CheckBox';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { Facts } from '#/components/lists/Facts';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { usePayment } from '#/hooks/payments/usePayment';
import { atGateway } from '#/hooks/payments/ways';
import { rm } from '#/utils/values';
import { type GuestChoice, guestOrder } from './guestOrder';
import { GuestTopUp } from './GuestTopUp';

/** Shows the number and the amount once more. After the user has agreed, the payment page opens. */
export function GuestPayment() {
  const router = useRouter();
  const choice = useParams<GuestChoice>();
  const [agreed, setAgreed] = useState(false);
  const { userNumber, emailText, amount } = choice;

  const { pay, paying } = usePayment({
    // The user may have paid already, so a single tap must not order it again.
    clear: () => setAgreed(false),
    leave: () => router.open('NontarvomobileSub'),
  });
  const purchase = () => {
    const by = atGateway(guestOrder(choice as GuestChoice), {
      send: paymentApi.ePaymentWithoutLogin,
      advice: 'CheckReceiptBeforePayingAgain',
    });
    return pay({ by });
  };

  // Opened without a choice, for example by a push message: the user fills in the form first.
  if (!userNumber) return <GuestTopUp />;

  const link = (text: string, route: RouteName) => (
    <Text role="link" color={colors.accent} onPress={() => router.open(route)}>
      {text}
    </Text>
  );

  return (
    <Screen
      header={<Header title="Top Up Mobile" band="gradient" />}
      busy={paying}
      footer={
        <>
          <Button
            tx="Purchase"
            icon="arrowRight"
            disabled={!agreed}
            onPress={() => void purchase()}
          />
          <Button tx="Cancel" preset="secondary" onPress={router.back} />
        </>
      }
    >
      <SectionTitle preset="title">Payment Confirmation</SectionTitle>
      <Card>
        <Facts
          total
          rows={[
            ['Mobile no', `60${userNumber}`],
            ['Email', emailText],
            ['Amount', rm(amount)],
          ]}
        />
      </Card>
      <CheckBox label="I acknowledge and agree" checked={agreed} onChange={setAgreed}>
        <Text>
          {'I acknowledge and agree to the '}
          {link('Terms & Conditions ', 'TermsConditions')}
          {'\n'}
          {
            'I consent to the use of my personal data in the manner and for the purposes stipulated in the'
          }
          {link(' Privacy Notice', 'PrivacyPolicy')}
        </Text>
      </CheckBox>
    </Screen>
  );
}

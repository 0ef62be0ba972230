/*
 * Sells one deal, paid at the gateway, for the user's own line. The deal arrives as a route
 * parameter and the payment method is local state; the button needs both. From these, buy prepares
 * two steps for pay: a check that asks the server about the amount of data, and a way that builds
 * the order and passes it to atGateway.
 */
import { useState } from 'react';

import type { SubscriberLine } from '#/api/dashboardApi';
import { dataPlanApi, type OneTimeDealOffer } from '#/api/dataPlanApi';
import type { DealOrder, PaymentResult } from '#/api/paymentApi';
import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { MethodSelect } from '#/components/fields/MethodSelect';
import { OfferField } from '#/components/fields/OfferField';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { Facts } from '#/components/lists/Facts';
import { NoLine } from '#/components/lists/NoLine';
import { AppConstants } from '#/config/appConstants';
import { useParams, useRouter } from '#/hooks/navigation';
import { usePayment } from '#/hooks/payments/usePayment';
import { atGateway, type Way } from '#/hooks/payments/ways';
import { useAppSelector } from '#/hooks/useAppStore';
import { useText } from '#/hooks/useText';
import { knownPerson } from '#/store/person';
import { accountProfileId, ownLine } from '#/store/selectors';
import { sessionToken } from '#/store/store';
import { accepted } from '#/utils/answers';
import { channelOf, type Method, methods, methodsFor } from '#/utils/paymentMethods';
import { hasCode, isYes, rm } from '#/utils/values';

const { actionCodes, orderType } = AppConstants;

/** Buys a one-time deal for the user's main line. */
export function OneTimeDealPurchase() {
  // Can be absent, and the button is then disabled. Pressing the deal field opens the list of
  // deals, which opens this screen with the tapped deal as selectedDeal.
  const { selectedDeal: deal } = useParams<{ selectedDeal: OneTimeDealOffer }>();
  const router = useRouter();
  const translate = useText();
  const profile_id = useAppSelector(accountProfileId);
  const line = useAppSelector(ownLine);
  const [method, setMethod] = useState<Method | undefined>(methods.card);

  const { pay, paying } = usePayment({
    // Clearing empties the method instead of going back to card, so the button stays disabled
    // until the user picks a method again.
    clear: () => setMethod(undefined),
    leave: router.back,
    onFailure: 'retry',
  });

  // The `deal` taken apart here is the inner record of the offer, which holds the amount of data.
  // It hides the outer `deal`, which is the whole offer.
  const buy = (
    { id, name, price, deal }: OneTimeDealOffer,
    { msisdn, addInfo }: SubscriberLine,
  ) => {
    // A line without plan details is not 'PREPAID', so it is handled as postpaid, both in the
    // check and in the action code.
    const plan = addInfo?.plan;
    const isPrepaid = plan === 'PREPAID';
    // A deal without an amount of data counts as 0, for which the check returns without a request.
    // An amount such as "5" becomes the number 5.
    const data = Number(deal?.data ?? 0);

    const check = async () => {
      if (data === 0) return;
      const is_prepaid = isPrepaid ? 1 : 0;
      // Read when the check runs, not at render. The order reads the token again, because time can
      // pass between the two steps.
      const access_token = sessionToken();
      const request = { access_token, data, msisdn, is_prepaid } as const;
      const answer = await dataPlanApi.validateMaxData(request);
      // Both conditions must hold: the expected code, and a yes in the status inside data.
      accepted(answer, hasCode(answer.code, 24345) && isYes(answer.data?.status));
    };
    // The way is async because the user's id must be awaited before the order is complete. When no
    // person is known, `user` is undefined.
    const by: Way<PaymentResult> = async (steps) => {
      const order: DealOrder = {
        access_token: sessionToken(),
        action: isPrepaid ? actionCodes.oneTimeDealPrepaid : actionCodes.OneTimeDealPostpaid,
        currency: 'MYR',
        deal: id,
        desc: [plan, `One Time Deal (${msisdn})`, `Deal = ${name}`, `Amount = ${price}`].join('\n'),
        digital_softpin: true,
        gst_amount: 0,
        msisdn,
        order_type: orderType.oneTimeDeal,
        payment_method: channelOf(method),
        profile_id,
        user: (await knownPerson())?.id,
      };
      return atGateway(order, { purchase: 'oneTimeDeal' })(steps);
    };
    return pay({
      by,
      check,
      lines: [msisdn],
      quotas: true,
      // A reward is told in place of the purchase.
      success: ({ reward }) => (reward ? undefined : translate('OneTimeDealSuccess')),
      button: 'Continue',
    });
  };

  // This return has to stay below the hooks, since React needs the same hooks in the same order on
  // each render. Past it, `line` is certain to exist, as buy requires.
  if (!line) {
    return (
      <Screen header={<Header tx="OneTimeDeal" />}>
        <NoLine />
      </Screen>
    );
  }
  return (
    <Screen
      header={<Header tx="OneTimeDeal" />}
      busy={paying}
      footer={
        <Button
          tx="Purchase"
          disabled={!deal || method === undefined}
          onPress={() => deal && void buy(deal, line)}
        />
      }
    >
      <Card>
        <OfferField
          tx="SelectDeal"
          name={deal?.name}
          price={deal && rm(deal.price)}
          onPress={() => router.open('OneTimeDeal')}
        />
        <MethodSelect value={method} onChange={setMethod} offers={methodsFor({})} />
        <Facts rows={[[translate('RecipientNumber'), line.msisdn]]} />
      </Card>
    </Screen>
  );
}

import { useState } from 'react';

import type { SubscriberLine } from '#/api/dashboardApi';
import { dataPlanApi, type OneTimeDealOffer } from '#/api/dataPlanApi';
import type { DealOrder } from '#/api/paymentApi';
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
import { useAppSelector } from '#/hooks/useAppStore';
import { useGateway } from '#/hooks/useGateway';
import { usePurchase } from '#/hooks/usePurchase';
import { useReward } from '#/hooks/useReward';
import { useSuccess } from '#/hooks/useSuccess';
import { useText } from '#/hooks/useText';
import { refreshLines } from '#/store/lines';
import { knownPerson } from '#/store/person';
import { accountProfileId, mainAccount } from '#/store/selectors';
import { accepted } from '#/utils/answers';
import { channelOf, type Method, methods, methodsFor } from '#/utils/paymentMethods';
import { hasCode, isYes, rm } from '#/utils/values';

const { actionCodes, orderType } = AppConstants;

/** Buys a one-time deal for the user's main line. */
export function OneTimeDealPurchase() {
  const { selectedDeal: deal } = useParams<{ selectedDeal: OneTimeDealOffer }>();
  const router = useRouter();
  const translate = useText();
  const gateway = useGateway();
  const success = useSuccess();
  const tellReward = useReward();
  const access_token = useAppSelector((state) => state.auth.token?.accessToken);
  const profile_id = useAppSelector(accountProfileId);
  const line = useAppSelector(mainAccount);
  const [method, setMethod] = useState<Method | undefined>(methods.card);

  const [buy, buying] = usePurchase(
    async (
      { id, name, price, deal }: OneTimeDealOffer,
      { msisdn: number, addInfo }: SubscriberLine,
    ) => {
      const msisdn = String(number);
      const plan = addInfo?.plan;
      const isPrepaid = plan === 'PREPAID';

      const data = Number(deal?.data ?? 0);
      if (data !== 0) {
        const is_prepaid = isPrepaid ? 1 : 0;
        const answer = await dataPlanApi.validateMaxData({
          access_token,
          data,
          msisdn,
          is_prepaid,
        });
        const fits = hasCode(answer.code, 24345) && isYes(answer.data?.status);
        accepted(answer, fits);
      }

      const order: DealOrder = {
        access_token,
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
      const { outcome, page } = await gateway.order(order, { purchase: 'oneTimeDeal' });
      if (outcome === 'unknown') setMethod(undefined);
      if (outcome !== 'paid') return;
      void refreshLines();
      if (page?.reward) {
        if (await tellReward(page.reward)) return;
      } else await success('OneTimeDealSuccess', 'Continue');
      router.back();
    },
    { onFailure: 'retry' },
  );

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
      busy={buying}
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

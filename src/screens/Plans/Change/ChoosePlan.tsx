import { useState } from 'react';
import { StyleSheet } from 'react-native';

import type { SubscriberLine } from '#/api/dashboardApi';
import { planChangeApi } from '#/api/planChangeApi';
import { Button } from '#/components/Button';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { OfferCarousel } from '#/components/lists/OfferCarousel';
import { Text } from '#/components/Text';
import { space, ThemePalette } from '#/components/theme';
import { AppConfig } from '#/config/appConfig';
import { useRouter } from '#/hooks/navigation';
import { usePayment } from '#/hooks/payments/usePayment';
import { directly } from '#/hooks/payments/ways';
import { listFailure } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import { dataOf } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { lineView } from '#/utils/lineView';
import { recordsIn } from '#/utils/values';
import { useOffers } from '../useOffers';
import { aboutLine } from './aboutLine';
import { type PlanChoice, planOffer, plansFor } from './choices';

const changed = `We got your confirmation. Your current plan will be upgraded within 1 hour. You may experience service disruption. Call ${AppConfig.careLine} if you need more info. `;

/** Returns the requests for the offers to a line, in the order in which the offers are shown. */
function listsFor(line: SubscriberLine): (() => Promise<PlanChoice[]>)[] {
  const { isFamily, isPrepaid } = lineView(line);
  if (isFamily) {
    return [
      async () => {
        const { DataList } = dataOf(await planChangeApi.upgradeDowngradeFamilyPlanList());
        return recordsIn(DataList).map((pack) => ({ ...pack, kind: 'family' }));
      },
    ];
  }
  return [
    async () => {
      const { List } = dataOf(await planChangeApi.upgradeDowngradePlanList({ planCode: null }));
      return plansFor(line, recordsIn(List));
    },
    async () => {
      const { luloPlanList, luloPrepaidPlanList } = planChangeApi;
      const plans = recordsIn(dataOf(await (isPrepaid ? luloPlanList() : luloPrepaidPlanList())));
      return plans
        .filter(({ name }) => isPrepaid || ['LULO', 'PLX'].includes(name))
        .map((plan) => ({ ...plan, kind: 'prepaid' }));
    },
  ];
}

/** The plans that a line can move to; for a family line, the data that it can add. */
export const ChoosePlan = aboutLine(({ line }) => {
  const router = useRouter();
  const translate = useText();
  const { number, plan, isFamily, isPrepaid } = lineView(line);
  const list = useOffers(listsFor(line));
  const offers = list.rows.map((each) => planOffer(each, translate));
  /** The key of the plan in view. After "Retry", more plans may come before it. */
  const [inView, setInView] = useState<string>();
  const index = Math.max(
    0,
    offers.findIndex(({ key }) => key === inView),
  );
  const choice = list.rows[index];

  const { pay, paying } = usePayment();
  const changeWithinPrepaid = async (name = '') => {
    const pressed = await ask({
      kind: 'downgrade',
      title: `${translate('confirmDowngradeMessage')}${name} Prepaid`,
      text: translate('downgradeMessage'),
      buttons: [translate('Yes'), translate('Back')],
    });
    if (pressed !== 0) return;
    const request = { msisdn: number, planInfo: name === 'Orvia' ? '' : name };
    const by = directly(() => planChangeApi.luloChangePlanRequest(request));
    await pay({ by, lines: [number], success: changed, button: 'Back' });
  };

  const isDowngrade = choice?.kind === 'prepaid' && !isPrepaid;
  const select = () => {
    if (!choice) return;
    const params = { accountData: line, selectedPlan: choice };
    if (isDowngrade) router.open('DowngradeToPrepaidTotalPayment', params);
    else if (choice.kind === 'prepaid') void changeWithinPrepaid(choice.name);
    else router.open('UpgradeDowngradePlan', params);
  };

  return (
    <Screen
      header={
        isFamily ? (
          <Header title={'Choose Your\nData Add-On Package'} />
        ) : (
          <Header tx="ChoosePlan" />
        )
      }
      padded={false}
      busy={list.busy || paying}
      footer={
        choice && (
          <Button
            tx={isFamily ? 'BuyNow' : isDowngrade ? 'DowngradeToPrepaid' : 'SelectThisPlan'}
            style={isDowngrade && { backgroundColor: ThemePalette.shadeOfGreen[0] }}
            onPress={select}
          />
        )
      }
    >
      <Text preset="label" center style={styles.line}>
        {[number, plan].filter(Boolean).join(' · ')}
      </Text>
      {list.rows.length > 0 && (
        <OfferCarousel
          label={translate('ChoosePlan')}
          offers={offers}
          index={index}
          onSnap={(next) => setInView(offers[next]?.key)}
        />
      )}
      {list.failed ? (
        <LoadFailed text={listFailure(list)} onRetry={() => void list.retry()} />
      ) : (
        list.loaded &&
        !list.rows.length && (
          <EmptyState
            icon="sim"
            title={translate('NothingHere')}
            text={translate('NewOffersSoon')}
          />
        )
      )}
    </Screen>
  );
});

const styles = StyleSheet.create({ line: { padding: space.l } });

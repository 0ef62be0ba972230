import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { dataPlanApi, type WelcomeDealOffer } from '#/api/dataPlanApi';
import { Button } from '#/components/Button';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { type Offer, OfferCarousel } from '#/components/lists/OfferCarousel';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { carriedOut, readBalances } from '#/hooks/carriedOut';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { usePurchase } from '#/hooks/usePurchase';
import { useRecord } from '#/hooks/useRecord';
import { useSuccess } from '#/hooks/useSuccess';
import { useText } from '#/hooks/useText';
import { selectedLine } from '#/store/selectors';
import { ask } from '#/utils/dialog';
import { hasCode, isYes, rm } from '#/utils/values';
import { quotasOf } from './welcomeQuotas';

/** Buys a welcome deal for the selected line. */
export function WelcomeDeal() {
  const router = useRouter();
  const translate = useText();
  const success = useSuccess();
  const number = useAppSelector(selectedLine)?.data?.msisdn;
  const msisdn = String(number);
  const [index, setIndex] = useState(0);
  const leave = router.back;

  const { record: deals, loading } = useRecord(async () => {
    if (number === undefined) return [];
    const { status, data = [] } = await dataPlanApi.welcomeDealsGetList({ msisdn });
    if (isYes(status)) return data;
    const buttons: [string] = [translate('Back')];
    await ask({ kind: 'warning', text: translate('WelcomeDealWarning'), buttons, here: true });
    leave();
    return undefined;
  });

  const [buy, buying] = usePurchase(
    async ({ spCode = '', Price = '', Counter = [] }: WelcomeDealOffer) => {
      await carriedOut(
        msisdn,
        () => dataPlanApi.addWelcomeDeal({ msisdn, planCode: spCode, amount: Price }),
        ({ message }) => hasCode(message, 8661),
      );
      void readBalances(msisdn);
      await success({
        words: translate('WelcomeDealSuccess', { package: spCode, amount: Counter.join(' + ') }),
      });
      leave();
    },
    { leave },
  );

  const choose = async (deal: WelcomeDealOffer) => {
    const answer = await ask({
      title: translate('Confirm'),
      text: `${translate('WelcomeDealConfirm', { package: deal.spCode })}\n\n${rm(deal.Price)}`,
      buttons: [translate('Confirm'), translate('Cancel')],
    });
    if (answer === 0) void buy(deal);
  };

  const offerOf = ({ spCode, Price, Counter }: WelcomeDealOffer): Offer => {
    const { data, talk, sms, extra } = quotasOf(Counter);
    const quotas: [string, string][] = [
      [translate('Data'), data.join(' + ')],
      [translate('Talktime'), talk ?? ''],
      [translate('SMS'), sms ?? ''],
    ];
    return {
      key: spCode,
      title: spCode,
      note: extra,
      allowances: quotas.filter(([, value]) => value),
      price: rm(Price),
      allowancesFirst: true,
    };
  };

  const deal = deals?.[index];
  return (
    <Screen
      header={<Header tx="WelcomeDeal" />}
      busy={loading || buying}
      padded={false}
      footer={deal && <Button tx="SelectThisPackage" onPress={() => void choose(deal)} />}
    >
      {deals && (
        <View style={styles.content}>
          <Text tx="WelcomeDealText" center style={styles.text} />
          {deal && (
            <OfferCarousel
              label={translate('WelcomeDeal')}
              offers={deals.map(offerOf)}
              index={index}
              onSnap={setIndex}
            />
          )}
        </View>
      )}
      {deals?.length === 0 && (
        <EmptyState
          icon="gift"
          title={translate(number ? 'NothingHere' : 'FailedToRetrieveSubscriberProfile')}
          text={number ? translate('NewOffersSoon') : undefined}
        />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { paddingVertical: space.xl, gap: space.xl },
  text: { paddingHorizontal: space.xl },
});

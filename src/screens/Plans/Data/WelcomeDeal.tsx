/*
 * Loads the welcome deals for the selected line, shows them in a carousel and buys the one in
 * view. Loading has three outcomes: a list of deals, an empty list that brings up the empty state,
 * or undefined after a refusal, when a warning is shown and the screen closes. A purchase runs
 * from choose, which asks for confirmation, to buy, which sends the order through pay.
 */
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
import { useRouter } from '#/hooks/navigation';
import { usePayment } from '#/hooks/payments/usePayment';
import { directly, paidWith } from '#/hooks/payments/ways';
import { useAppSelector } from '#/hooks/useAppStore';
import { useAsk } from '#/hooks/useAsk';
import { useRecord } from '#/hooks/useRecord';
import { useText } from '#/hooks/useText';
import { selectedLine } from '#/store/selectors';
import { isYes, recordsIn, rm } from '#/utils/values';
import { quotasOf } from './welcomeQuotas';

/** Buys a welcome deal for the selected line. */
export function WelcomeDeal() {
  const router = useRouter();
  const translate = useText();
  const ask = useAsk();
  const number = useAppSelector(selectedLine)?.msisdn;
  // Without a line this is the text "undefined", so tests for a missing line must use `number`. No
  // deals are loaded in that case, which keeps the text out of an order.
  const msisdn = String(number);
  const [index, setIndex] = useState(0);
  const leave = router.back;

  const { record: deals, loading } = useRecord(async () => {
    if (number === undefined) return [];
    const { status, data } = await dataPlanApi.welcomeDealsGetList({ msisdn });
    if (isYes(status)) {
      // Makes Counter a flat list whatever form it came in: '1GB' becomes ['1GB'], ['1GB', '50
      // SMS'] stays as it is, and a missing value becomes [].
      return recordsIn(data).map((deal) => ({ ...deal, Counter: [deal.Counter ?? []].flat() }));
    }
    const buttons: [string] = [translate('Back')];
    // Awaited, so that the screen closes only after the user has answered the warning.
    await ask({ kind: 'warning', text: translate('WelcomeDealWarning'), buttons });
    leave();
    return undefined;
  });

  // Reloading is replaced by leaving, so the deals are not fetched again for this screen.
  const { pay, paying } = usePayment({ leave, reload: leave });
  const buy = ({ spCode = '', Price = '', Counter = [] }: WelcomeDealOffer) => {
    const order = { msisdn, planCode: spCode, amount: Price };
    const by = directly(() => dataPlanApi.addWelcomeDeal(order), paidWith(8661));
    // Joins the parts for the success text: ['1GB', '50 SMS'] gives "1GB + 50 SMS".
    const amount = Counter.join(' + ');
    const success = translate('WelcomeDealSuccess', { package: spCode, amount });
    return pay({ by, lines: [msisdn], quotas: true, success });
  };

  const choose = async (deal: WelcomeDealOffer) => {
    const answer = await ask({
      title: translate('Confirm'),
      text: `${translate('WelcomeDealConfirm', { package: deal.spCode })}\n\n${rm(deal.Price)}`,
      buttons: [translate('Confirm'), translate('Cancel')],
    });
    // 0 is the position of Confirm in the buttons; any other answer buys nothing.
    if (answer === 0) void buy(deal);
  };

  const offerOf = ({ spCode, Price, Counter }: WelcomeDealOffer): Offer => {
    const { data, talk, sms, extra } = quotasOf(Counter);
    // Quotas that the deal lacks become empty texts, and the filter below drops them. With no
    // data, no talk time and sms '50', only the SMS row is left.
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

  // Undefined while loading, after a refusal and for an empty list. The button and the carousel
  // both depend on it, so neither appears without a deal to buy.
  const deal = deals?.[index];
  return (
    <Screen
      header={<Header tx="WelcomeDeal" />}
      busy={loading || paying}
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

/**
 * The screen turns its own padding off, which gives the carousel the full width, so the text
 * brings its own side padding.
 */
const styles = StyleSheet.create({
  content: { paddingVertical: space.xl, gap: space.xl },
  text: { paddingHorizontal: space.xl },
});

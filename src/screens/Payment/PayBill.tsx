import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { billingApi } from '#/api/billingApi';
import type { SubscriberLine } from '#/api/dashboardApi';
import { Button, Touchable } from '#/components/Button';
import { Card } from '#/components/Card';
import { Loader } from '#/components/dialogs/Loader';
import { NoLine } from '#/components/lists/NoLine';
import { Text } from '#/components/Text';
import { colors, fonts, radius, space } from '#/components/theme';
import { AppConfig } from '#/config/appConfig';
import { useRouter } from '#/hooks/navigation';
import { openOutside } from '#/hooks/openOutside';
import { useAppSelector } from '#/hooks/useAppStore';
import { useAsk } from '#/hooks/useAsk';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { NoContentIllustration } from '#/images/Illustrations';
import { areLinesKnown } from '#/store/selectors';
import { billCycle, dateParser } from '#/utils/dates';
import { lineView } from '#/utils/lineView';
import { isYes, rm, sumOf } from '#/utils/values';
import { Figure, LineCard } from './LineCard';
import { PurchaseForm } from './PurchaseForm';
import type { SegmentProps } from './SegmentScreen';

/** A family line has no bill of its own: its principal line pays. */
const hasOwnBill = ({ userType, isFamily }: SubscriberLine) =>
  userType !== 'PREPAID' && isFamily === false;

export function PayBill(props: SegmentProps) {
  const router = useRouter();
  const isKnown = useAppSelector(areLinesKnown);
  const familyLine = props.lines.find(({ isFamily }) => isFamily);
  const history = ({ msisdn }: SubscriberLine) =>
    router.open('PayBillHistory', { msisdn, screenType: 'paybill' });
  return (
    <PurchaseForm
      {...props}
      purchase="payBill"
      tx="PayBill"
      cards={props.lines.filter(hasOwnBill)}
      renderCard={(line) => <BillCard line={line} />}
      suggest={({ SubscriberInfo }) => {
        const due = sumOf(SubscriberInfo?.amountDue);
        return Number.isNaN(due) ? undefined : Math.max(0, due);
      }}
      noCards={
        !isKnown ? (
          <NoLine />
        ) : familyLine ? (
          <NoBill msisdn={familyLine.msisdn} />
        ) : (
          <NoPostpaidLine />
        )
      }
      below={(line) => <RealTimeAmount msisdn={line.msisdn} />}
      aside={(card) => card && { tx: 'ViewHistory', onPress: () => history(card) }}
    />
  );
}

function BillCard({ line }: { line: SubscriberLine }) {
  const { plan, prepaidPlan, offerCode, amountDue, billCycleDay } = line.SubscriberInfo ?? {};
  // A line that is moving to prepaid has a credit in place of a bill.
  if (plan === 'PREPAID') {
    return (
      <LineCard plan={prepaidPlan || offerCode || ''} msisdn={line.msisdn}>
        <Figure tx="CreditBalance">{rm(line.subAccount?.[0]?.balance)}</Figure>
        <Figure tx="ExpiryDate" preset="strong">
          {dateParser(line.balanceExpirationDate)}
        </Figure>
      </LineCard>
    );
  }
  const overpaid = Number(amountDue) < 0;
  return (
    <LineCard plan={lineView(line).plan} msisdn={line.msisdn}>
      <Figure tx="DueAmount" color={overpaid ? colors.success : undefined}>
        {rm(amountDue)}
      </Figure>
      {overpaid && <Text tx="Overpaid" color={colors.success} style={styles.badge} />}
      <Figure tx="BillingCycle" preset="strong">
        {billCycle(billCycleDay)}
      </Figure>
    </LineCard>
  );
}

/** Shows what the user must pay to end the contract. That is more than the bill, so the service is asked. */
function RealTimeAmount({ msisdn }: { msisdn: string }) {
  const translate = useText();
  const ask = useAsk();
  const { height } = useWindowDimensions();
  const [show, showing] = useTask(
    async () => {
      const { status, message } = await billingApi.getAmountDue({ msisdn });
      // The service has no notice for this line.
      if (!isYes(status) || !message) return;
      const notice = (
        <ScrollView nestedScrollEnabled style={{ maxHeight: height * 0.45 }}>
          <Text center>{message}</Text>
        </ScrollView>
      );
      void ask({ extra: notice, buttons: [translate('Back')] });
    },
    { reads: true },
  );
  return (
    <Touchable onPress={show} style={styles.notice}>
      <Text preset="small" center>
        {translate('RealTimeAmount')} <Text preset="label" tx="Here" color={colors.accent} />
      </Text>
      <Loader loader={showing} />
    </Touchable>
  );
}

const NoBill = ({ msisdn }: Pick<SubscriberLine, 'msisdn'>) => (
  <Card>
    <Text preset="small">{msisdn}</Text>
    <Text tx="NoBillOfItsOwn" preset="heading" />
  </Card>
);

const NoPostpaidLine = () => (
  <View style={styles.empty}>
    <NoContentIllustration width={200} height={168} />
    <Text tx="HeyYou" preset="title" />
    <Text tx="NoPostpaidAccount" color={colors.inkSoft} center />
    <Button tx="subscribeKestrelPlan" onPress={() => openOutside(AppConfig.tarvoSubcriberUrl)} />
  </View>
);

const styles = StyleSheet.create({
  badge: {
    ...fonts.medium,
    fontSize: 12,
    lineHeight: 16,
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.s,
    backgroundColor: colors.successSoft,
    overflow: 'hidden',
  },
  notice: { justifyContent: 'center', paddingHorizontal: space.l },
  empty: { alignItems: 'center', gap: space.l, padding: space.l },
});

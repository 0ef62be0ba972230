/*
 * Puts together the account page of one line: head, balance, wallet, counters and data roaming.
 * The values come from `line`, some of them through `lineView`, and they decide which parts show:
 * a prepaid line gets its expiry date and free SMS, any other line gets `BillDetails`. The buttons
 * lead on to other pages, and those that open the top-up tab select the line in the store first.
 */
import { StyleSheet, View } from 'react-native';

import type { LineProfileEntry, SubscriberLine } from '#/api/dashboardApi';
import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { SectionTitle } from '#/components/SectionTitle';
import { colors, space } from '#/components/theme';
import { segment } from '#/config/topUpSegments';
import { useRouter } from '#/hooks/navigation';
import { useDrawn } from '#/hooks/useDrawn';
import { useOnOpen } from '#/hooks/useOnOpen';
import { refreshLines, selectLine } from '#/store/lines';
import { dateParser } from '#/utils/dates';
import { lineView } from '#/utils/lineView';
import { hasWallet } from '#/utils/paymentMethods';
import { rm } from '#/utils/values';
import { useChangePlan } from '../Plans/Change/useChangePlan';
import { BillDetails } from './Account/BillDetails';
import { DataRoaming } from './Account/DataRoaming';
import { balanceBlocks } from './accountBalance';
import { AccountScreen } from './AccountScreen';
import { Counters } from './Counters';
import { Detail } from './Detail';

/**
 * `entry` is what `selectLine` takes; what the page shows comes from `line`.
 */
interface Props {
  entry: LineProfileEntry;
  line: SubscriberLine;
}

export function AccountPage({ entry, line }: Props) {
  const router = useRouter();
  const changePlan = useChangePlan();
  const view = lineView(line);
  const { number: msisdn, isPrepaid, isFamily, name, plan, wallet } = view;
  // Without this info the single values are undefined: the button to change the plan is then
  // disabled and the expiry date is empty.
  const info = line.SubscriberInfo ?? {};
  // Needs both minutes and SMS: a pass that lacks either, or has the number 0 for it, does not
  // count. This decides about the title above the counters and about the season pass button.
  const hasPass = !!line.SeasonPass?.minutes && !!line.SeasonPass.SMS;
  // `DataRoaming` is mounted only once this is true, so its hook, and with it the reading of the
  // roaming plan, can't run before.
  const drawn = useDrawn();

  // When the refreshed line comes in as a new `line`, `BillDetails` and `DataRoaming` read their
  // own values again.
  useOnOpen(() => void refreshLines());

  // The top-up tab pays for the selected line, so this page's line is selected first.
  const openTopUp = (subRoute: number) => {
    selectLine(entry);
    router.open('TopUp', { subRoute });
  };

  // A family line that is not prepaid gets no button beside its balance; a prepaid line gets one
  // for a top-up, and other lines get one for the bill. `DataRoaming` has the user type as its
  // key, so a change of type mounts it anew and drops the plan that was read for the old type.
  return (
    <AccountScreen
      name={name.toUpperCase()}
      plan={plan}
      number={msisdn}
      since={info.effectiveOn}
      action={
        <Button
          small
          preset="secondary"
          tx="ChangePlan"
          disabled={info.ContractEnd === undefined}
          onPress={() => changePlan(line)}
        />
      }
    >
      <SectionTitle tx="AccountBalance" />
      <Card>
        {balanceBlocks(line).map((rows, at) => (
          <View key={at} style={styles.row}>
            <View style={styles.amounts}>
              {rows.map(([label, amount]) => (
                <Detail key={label} tx={label} value={rm(amount)} large />
              ))}
            </View>
            {(isPrepaid || !isFamily) && (
              <Button
                small
                tx={isPrepaid ? 'TopUp' : 'PayNow'}
                onPress={() => openTopUp(isPrepaid ? segment.topUp : segment.payBill)}
              />
            )}
          </View>
        ))}
        <View style={styles.line} />
        {isPrepaid ? (
          <View style={styles.details}>
            <Detail
              tx="ExpiryDate"
              value={info.prepaidExpired ? dateParser(info.prepaidExpired) : ''}
            />
            <Detail tx="FreeSMS" value={info.RemainedFreeSMSes} />
          </View>
        ) : (
          <BillDetails msisdn={msisdn} line={line} />
        )}
      </Card>

      <SectionTitle tx="EWallet" />
      <Card style={styles.row}>
        <Detail tx="EWalletBalance" value={rm(wallet)} large />
        {hasWallet(view) && (
          <Button
            small
            preset="soft"
            tx="TopUp"
            onPress={() => router.open('TopUpWallet', { Data: msisdn })}
          />
        )}
      </Card>

      {hasPass && <SectionTitle tx={isPrepaid ? 'SeasonPassCounter' : 'KestrelCounter'} />}
      <Counters {...line} />
      <View style={styles.row}>
        <Button
          small
          preset="secondary"
          tx="AddOn"
          style={styles.half}
          onPress={() =>
            router.open('addData', {
              accountType: isPrepaid,
              recipient: msisdn,
              TotalBonusPoints: line.TotalBonusPoints,
            })
          }
        />
        {hasPass && (
          <Button
            small
            preset="secondary"
            tx="SeasonPass"
            style={styles.half}
            onPress={() => openTopUp(segment.seasonPass)}
          />
        )}
      </View>
      {drawn && <DataRoaming key={line.userType} line={line} />}
    </AccountScreen>
  );
}

/**
 * `row` wraps, so a button can move below an amount that leaves it no room. `half` shares the
 * width equally between two buttons; without a season pass, the add-on button fills the row alone.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.m,
  },
  amounts: { flexGrow: 1, flexShrink: 1, gap: space.m },
  line: { height: 1, backgroundColor: colors.line },
  details: { flexDirection: 'row', alignItems: 'flex-end', gap: space.m },
  half: { flex: 1 },
});

import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { LineProfileEntry, SubscriberLine } from '#/api/dashboardApi';
import { lineApi, type UnbilledAmount } from '#/api/lineApi';
import { Button, IconButton } from '#/components/Button';
import { Card } from '#/components/Card';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { segment } from '#/config/topUpSegments';
import { useRouter } from '#/hooks/navigation';
import { useAppDispatch } from '#/hooks/useAppStore';
import { useDrawn } from '#/hooks/useDrawn';
import { useOnChange } from '#/hooks/useOnChange';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { getSubscriberProfileBulkRequest } from '#/store/actions';
import { refreshLines, selectLine } from '#/store/lines';
import { accepted } from '#/utils/answers';
import { billCycle, dateParser } from '#/utils/dates';
import { lineView } from '#/utils/lineView';
import { hasWallet } from '#/utils/paymentMethods';
import { isYes, rm } from '#/utils/values';
import { useChangePlan } from '../Plans/Change/useChangePlan';
import { BillStatements } from './Account/BillStatements';
import { DataRoaming } from './Account/DataRoaming';
import { balanceBlocks } from './accountBalance';
import { AccountScreen } from './AccountScreen';
import { isCardBound } from './AutoDebit/isCardBound';
import { Counters } from './Counters';

interface Props {
  entry: LineProfileEntry;
  line: SubscriberLine;
}

export function AccountPage({ entry, line }: Props) {
  const router = useRouter();
  const translate = useText();
  const dispatch = useAppDispatch();
  const changePlan = useChangePlan();
  const view = lineView(line);
  const { number: msisdn, isPrepaid, isFamily, name, plan, wallet } = view;
  const info = line.SubscriberInfo ?? {};
  const hasPass = !!line.SeasonPass?.minutes && !!line.SeasonPass.SMS;
  /** Undefined until it has been read, null for a line without details. */
  const [unbilled, setUnbilled] = useState<UnbilledAmount | null>();
  const [autoDebit, setAutoDebit] = useState<'Yes' | 'No'>();
  const drawn = useDrawn();

  const readUnbilled = async () => {
    const { status, data } = await lineApi.getUnbilledAmountDetail({ msisdn });
    setUnbilled((isYes(status) && data) || null);
  };
  const readAutoDebit = async () => {
    const answer = await lineApi.autoDebitSubscriberInfo({ msisdn });
    const isBound = isCardBound(answer);
    if (isBound) setAutoDebit('Yes');
    else if (isBound === false && answer.message === 'no subscription found') setAutoDebit('No');
  };
  // The page does not wait for these two. A value that can't be read stays a dash.
  const readBill = () => {
    if (isPrepaid) return;
    void readUnbilled().catch(() => {});
    void readAutoDebit().catch(() => {});
  };
  useOnOpen(() => dispatch(getSubscriberProfileBulkRequest()));
  useOnFocus(readBill);
  // The first `line` was already read on focus.
  const [opened] = useState(line);
  useOnChange(line, () => line !== opened && readBill());

  const [editAutoDebit, checking] = useTask(async () => {
    const answer = await lineApi.autoDebitCheckSubscriber({ msisdn });
    accepted(answer);
    router.open('AutoDebit', {
      isAutoDebit: answer.data?.AutoDebitSubscriberResult === 'Yes',
      msisdn,
      // Nothing calls this function. It stays because it is an agreed parameter of the route, like `screenType`
      // of `PayBillHistory`, `SeasonPassHistory` and `TransferHistory`, and `contentID` of `news`.
      onSuccessAutoDebit: (result?: { refreshAccount?: boolean }) => {
        if (result?.refreshAccount) void refreshLines();
      },
    });
  });

  // The top-up tab pays for the selected line, so this page's line is selected first.
  const openTopUp = (subRoute: number) => {
    selectLine(entry);
    router.open('TopUp', { subRoute });
  };

  return (
    <AccountScreen
      busy={checking}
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
          <>
            <Text preset="strong">
              {translate('UnbillAmountDetails')} (
              {rm(unbilled === null ? 0 : unbilled?.UnbillAmount)})
            </Text>
            <View style={styles.details}>
              <Detail tx="MonthlyCharges" value={rm(info.minCommitment)} />
              <Detail tx="AdditionalUsage" value={rm(info.unbilledAmount)} />
              <Detail tx="SST" value={unbilled === undefined ? '–' : (unbilled?.SST ?? '0%')} />
            </View>
            <View style={styles.details}>
              <Detail
                tx="BillingCycle"
                value={info.billCycleDay ? billCycle(info.billCycleDay) : ''}
              />
              <Detail
                tx="AutoDebit"
                value={autoDebit ? translate(autoDebit) : '–'}
                right={
                  <IconButton
                    icon="edit"
                    size={20}
                    color={colors.accent}
                    label="AutoDebit"
                    onPress={editAutoDebit}
                    style={styles.edit}
                  />
                }
              />
            </View>
            <BillStatements msisdn={msisdn} />
          </>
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

export interface DetailProps {
  tx: TextKey;
  value?: string | number;
  large?: boolean;
  /** Shown beside the value. */
  right?: ReactNode;
}

/** A value under its name. */
export const Detail = ({ tx, value, large, right }: DetailProps) => (
  <View style={large ? styles.large : styles.detail}>
    <Text tx={tx} preset="small" />
    <View style={styles.value}>
      <Text preset={large ? 'figure' : 'strong'}>{value}</Text>
      {right}
    </View>
  </View>
);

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
  detail: { flex: 1, gap: 2 },
  // Keeps its width. A button without enough room beside it wraps to the next row.
  large: { flexGrow: 1, gap: 2 },
  half: { flex: 1 },
  value: { flexDirection: 'row', alignItems: 'center' },
  // Larger than its row, so that it can be tapped.
  edit: { marginVertical: -space.m },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { SubscriberLine } from '#/api/dashboardApi';
import { lineApi, type UnbilledAmount } from '#/api/lineApi';
import { IconButton } from '#/components/Button';
import { Loader } from '#/components/dialogs/Loader';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useOnChange } from '#/hooks/useOnChange';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { refreshLines } from '#/store/lines';
import { accepted } from '#/utils/answers';
import { billCycle } from '#/utils/dates';
import { isYes, rm } from '#/utils/values';
import { isCardBound } from '../AutoDebit/isCardBound';
import { Detail } from '../Detail';
import { BillStatements } from './BillStatements';

/** What the next bill of a postpaid line is made of, how it is paid, and the bills before. */
export function BillDetails({ msisdn, line }: { msisdn: string; line: SubscriberLine }) {
  const router = useRouter();
  const translate = useText();
  const info = line.SubscriberInfo ?? {};
  /** Undefined until it has been read, null for a line without details. */
  const [unbilled, setUnbilled] = useState<UnbilledAmount | null>();
  const [autoDebit, setAutoDebit] = useState<'Yes' | 'No'>();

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
  const read = () => {
    void readUnbilled().catch(() => {});
    void readAutoDebit().catch(() => {});
  };
  useOnFocus(read);
  // The first `line` was already read on focus.
  const [opened] = useState(line);
  useOnChange(line, () => line !== opened && read());

  const [editAutoDebit, checking] = useTask(
    async () => {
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
    },
    { reads: true },
  );

  return (
    <>
      <Text preset="strong">
        {translate('UnbillAmountDetails')} ({rm(unbilled === null ? 0 : unbilled?.UnbillAmount)})
      </Text>
      <View style={styles.details}>
        <Detail tx="MonthlyCharges" value={rm(info.minCommitment)} />
        <Detail tx="AdditionalUsage" value={rm(info.unbilledAmount)} />
        <Detail tx="SST" value={unbilled === undefined ? '–' : (unbilled?.SST ?? '0%')} />
      </View>
      <View style={styles.details}>
        <Detail tx="BillingCycle" value={info.billCycleDay ? billCycle(info.billCycleDay) : ''} />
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
      <Loader loader={checking} />
    </>
  );
}

const styles = StyleSheet.create({
  details: { flexDirection: 'row', alignItems: 'flex-end', gap: space.m },
  // Larger than its row, so that it can be tapped.
  edit: { marginVertical: -space.m },
});

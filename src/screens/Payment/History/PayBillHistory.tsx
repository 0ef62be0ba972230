import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { billingApi, type BillPayment } from '#/api/billingApi';
import { selfcareApi } from '#/api/selfcareApi';
import { Button, IconButton } from '#/components/Button';
import { Select } from '#/components/fields/Select';
import { ListScreen } from '#/components/lists/ListScreen';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { openOutside } from '#/hooks/openOutside';
import { useAskedNumber } from '#/hooks/useAskedNumber';
import { useListDialog, usePagedList } from '#/hooks/usePagedList';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { Refusal } from '#/utils/answers';
import { dateParser } from '#/utils/dates';
import { hasCode, isYes, rm } from '#/utils/values';
import { monthsBegun, rowsOf } from './history';
import { NothingHere, PastCard } from './historyPieces';

interface Asked {
  month: string;
  year: string;
  msisdn: string;
}

async function readPayments(asked: Asked) {
  const answer = await billingApi.getBillPaymentByQuery(asked);
  return rowsOf(answer, answer.message === 'success' && answer.data?.payment);
}

/** Reads the orders of a family plan, and returns them as payments without an invoice. */
async function readOrders(asked: Asked): Promise<BillPayment[]> {
  const answer = await billingApi.getBillPaymentByQueryFam(asked);
  const orders = answer.message === 'success' && answer.data?.GetFpOrdersResult?.FpOrders;
  return rowsOf(answer, orders).map(({ OrderDate, Amount, OrderType }) => ({
    paymentDate: OrderDate,
    amount: Amount,
    paymentMethod: OrderType,
    buyerID: asked.msisdn,
  }));
}

/** The bills that were paid for a line, month by month, with their tax invoices. */
export function PayBillHistory() {
  const { isFamily = false } = useParams<{ isFamily: boolean }>();
  const router = useRouter();
  const translate = useText();
  const msisdn = useAskedNumber();
  const thisYear = new Date().getFullYear();
  const [year, setYear] = useState(thisYear);
  const [month, setMonth] = useState(() => monthsBegun(thisYear)[0]!);

  const list = usePagedList<BillPayment>(async () => {
    const asked = { month: String(month), year: String(year), msisdn: String(msisdn) };
    const read = isFamily ? readOrders : readPayments;
    return { rows: msisdn ? await read(asked) : [], more: false };
  }, `${msisdn} ${year} ${month}`);
  useListDialog(list);

  const changeYear = (next: number) => {
    setYear(next);
    setMonth(monthsBegun(next)[0]!);
  };
  const [search, searching] = useTask(() => list.restart());
  const [openInvoice, opening] = useTask(
    async (orderid: string) => {
      const { code, data } = await selfcareApi.getSelfcareGSTInvoice({ orderid });
      // A link may have led the user elsewhere. The invoice must not cover what they do there.
      if (!router.isInFront()) return;
      const found = hasCode(code, 24078) && isYes(data?.status);
      const opened = found && (await openOutside(data?.data?.url));
      if (!opened) throw new Refusal(translate('DownloadFailed'));
    },
    { reads: true },
  );

  return (
    <ListScreen
      tx="PayBillHistory"
      busy={searching || opening}
      right={!isFamily && <IconButton icon="search" label="Search" onPress={search} />}
      list={list}
      rowKey={({ paymentID }, at) => `${paymentID} ${at}`}
      row={({ paymentDate, buyerID, amount, paymentMethod, paymentID }) => (
        <PastCard
          what={translate('PayBillRecipient')}
          date={paymentDate}
          name={buyerID}
          amount={rm(amount)}
        >
          {paymentID ? (
            <Button
              small
              preset="soft"
              icon="download"
              text={paymentMethod || translate('Download')}
              aria-label={`${translate('Download')}: ${paymentMethod}`}
              style={styles.method}
              onPress={() => openInvoice(paymentID)}
            />
          ) : (
            <Text preset="small" style={styles.method}>
              {paymentMethod}
            </Text>
          )}
        </PastCard>
      )}
      empty={<NothingHere />}
    >
      {!isFamily && (
        <View style={styles.choice}>
          <View style={styles.month}>
            <Select
              tx="Month"
              placeholder={translate('SelectMonth')}
              choices={monthsBegun(year).map((value) => ({
                value,
                label: dateParser(new Date(year, value - 1), 'MMMM'),
              }))}
              value={month}
              onChange={setMonth}
            />
          </View>
          <View style={styles.year}>
            <Select
              tx="Year"
              placeholder={translate('SelectYear')}
              choices={[thisYear, thisYear - 1].map((value) => ({ value, label: String(value) }))}
              value={year}
              onChange={changeYear}
            />
          </View>
        </View>
      )}
    </ListScreen>
  );
}

const styles = StyleSheet.create({
  choice: { flexDirection: 'row', gap: space.m, padding: space.l, paddingBottom: 0 },
  month: { flex: 3 },
  year: { flex: 2 },
  method: { alignSelf: 'flex-end' },
});

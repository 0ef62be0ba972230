import { StyleSheet, View } from 'react-native';

import type { SeasonPassTransfer } from '#/api/seasonPassApi';
import { ListScreen } from '#/components/lists/ListScreen';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { useAskedNumber } from '#/hooks/useAskedNumber';
import { useListDialog, usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { dataText } from '#/utils/dataText';
import { rm } from '#/utils/values';
import { NothingHere, PastCard } from './historyPieces';

/** Some services write an amount with its unit already. */
const asReceived = (amount?: number | string) =>
  amount && Number.isNaN(Number(amount)) ? String(amount) : rm(amount);

interface Props<Row> {
  tx: TextKey;
  /** Reads the rows of a line. */
  load: (line: { msisdn: string }) => Promise<Row[]>;
  what: string;
  name: (row: Row) => string | undefined;
}

/** The data, minutes and messages that a line has bought or shared. */
export function QuotaHistory<Row extends SeasonPassTransfer>(props: Props<Row>) {
  const { tx, load, what, name } = props;
  const translate = useText();
  const msisdn = useAskedNumber();
  const list = usePagedList<Row>(async () => {
    const rows = msisdn ? await load({ msisdn: String(msisdn) }) : [];
    return { rows, more: false };
  }, msisdn);
  useListDialog(list);

  return (
    <ListScreen
      tx={tx}
      list={list}
      rowKey={({ idcounterHist }, at) => `${idcounterHist} ${at}`}
      row={(row) => (
        <PastCard what={what} date={row.transOn} name={name(row)} amount={asReceived(row.amount)}>
          <View style={styles.quota}>
            <Part tx="Data" value={dataText(row.Data, translate)} />
            <Part tx="SMS" value={`${row.Sms ?? 0} ${translate('SMS')}`} />
            <Part tx="Talktime" value={`${row.Voice ?? 0} ${translate('Mins')}`} />
          </View>
        </PastCard>
      )}
      empty={<NothingHere />}
    />
  );
}

const Part = ({ tx, value }: { tx: TextKey; value: string }) => (
  <View style={styles.part}>
    <Text tx={tx} preset="small" />
    <Text preset="strong">{value}</Text>
  </View>
);

const styles = StyleSheet.create({
  quota: { flexDirection: 'row', gap: space.m },
  part: { flex: 1 },
});

import { StyleSheet, View } from 'react-native';

import { type AddOnPurchaseRecord, dataPlanApi } from '#/api/dataPlanApi';
import { EmptyState } from '#/components/lists/EmptyState';
import { ListScreen } from '#/components/lists/ListScreen';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useParams } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import { EmptyListIllustration } from '#/images/Illustrations';
import { Refusal } from '#/utils/answers';
import { dataText } from '#/utils/dataText';
import { refusalText } from '#/utils/messages';
import { isYes, recordsIn, rm } from '#/utils/values';
import { useOffers } from '../useOffers';

/** The data that was bought for a number, the latest first. */
export function AddOnHistory() {
  const { msisdn } = useParams<{ msisdn: string }>();
  const translate = useText();
  const list = useOffers([
    async () => {
      const answer = await dataPlanApi.dataPurchaseHistoryList({ msisdn: msisdn! });
      if (isYes(answer.status)) return recordsIn(answer.data);
      if (answer.message === 'No Record Found') return [];
      throw new Refusal(refusalText(answer));
    },
  ]);

  return (
    <ListScreen
      tx="AddOnHistory"
      list={list}
      rowKey={({ transOn }, at) => `${transOn} ${at}`}
      row={(record, at) => (
        <View
          style={[
            styles.row,
            at === 0 ? styles.first : styles.next,
            at === list.rows.length - 1 && styles.last,
          ]}
        >
          <Purchase record={record} msisdn={msisdn} />
        </View>
      )}
      empty={
        <EmptyState
          picture={EmptyListIllustration}
          title={translate('NothingHere')}
          text={translate('NothingHereMessage')}
        />
      }
    />
  );
}

function Purchase({ record, msisdn }: { record: AddOnPurchaseRecord; msisdn?: string }) {
  const translate = useText();
  const [date, time] = String(record.transOn ?? '')
    .trim()
    .split(/\s+/);
  return (
    <>
      <View style={styles.what}>
        <Text preset="strong">{[record.prodCode, msisdn].filter(Boolean).join(' | ')}</Text>
        <Text preset="small">{dataText(record.Data, translate)}</Text>
      </View>
      <View style={styles.paid}>
        <Text preset="small">{date}</Text>
        <Text preset="small">{time}</Text>
        <Text preset="heading">{rm(record.amount)}</Text>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: space.m,
    padding: space.l,
    backgroundColor: colors.surface,
  },
  first: { borderTopLeftRadius: radius.l, borderTopRightRadius: radius.l },
  // All rows are one card, so they close the gaps of the list.
  next: { marginTop: -space.m, borderTopWidth: 1, borderTopColor: colors.line },
  last: { borderBottomLeftRadius: radius.l, borderBottomRightRadius: radius.l },
  what: { flexGrow: 1, gap: space.xs, justifyContent: 'space-between' },
  paid: { alignItems: 'flex-end', marginLeft: 'auto' },
});

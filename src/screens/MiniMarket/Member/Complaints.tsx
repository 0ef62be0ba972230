import { StyleSheet, View } from 'react-native';

import { type MarketComplaint, miniMarketApi } from '#/api/miniMarketApi';
import { Touchable } from '#/components/Button';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { PagedList } from '#/components/lists/PagedList';
import { Picture } from '#/components/pictures/Picture';
import { Text } from '#/components/Text';
import { radius, shadow, space, usePalette } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useFreshList, useListDialog, usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import { expectCode } from '#/utils/answers';
import { marketPicture, pageOf } from '#/utils/marketView';
import { orderedAt } from './orderStates';

export function Complaints() {
  const translate = useText();
  const list = usePagedList(async (page) =>
    pageOf(expectCode(await miniMarketApi.getComplains({ seller: false, page }), 1815), page),
  );
  useListDialog(list);
  useFreshList(list);

  return (
    <Screen
      tone="market"
      header={<Header band="none" tx="ComplainList" />}
      scroll={false}
      padded={false}
    >
      <PagedList
        padded
        list={list}
        rowKey={({ _id }) => _id}
        renderRow={(complaint) => <ComplaintRow complaint={complaint} />}
        empty={
          <EmptyState
            icon="chat"
            title={translate('NoComplaint')}
            text={translate('NoComplaintText')}
          />
        }
        ended="ReachedEnd"
      />
    </Screen>
  );
}

function ComplaintRow({ complaint }: { complaint: MarketComplaint }) {
  const router = useRouter();
  const { surface } = usePalette();
  const { _id, transactionSlug, complainTopic, productName, specificationName } = complaint;
  return (
    <Touchable
      onPress={() =>
        router.open('ComplainDetail', { complainId: _id, transactionId: transactionSlug })
      }
      style={[styles.row, { backgroundColor: surface }]}
    >
      <Picture
        source={marketPicture(complaint.productImage)}
        otherwise="cart"
        style={styles.picture}
      />
      <View style={styles.texts}>
        <Text preset="heading">{complainTopic}</Text>
        <Text>{[productName, specificationName].filter(Boolean).join(' - ')}</Text>
        <Text preset="small">{orderedAt(complaint.createdAt)}</Text>
        <Text preset="small">
          {`Status: ${complaint.processedByMerchant ? 'Approved' : 'Processed'}`}
        </Text>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m, padding: space.m, borderRadius: radius.l, ...shadow },
  picture: { width: 72, height: 72, borderRadius: radius.m },
  texts: { flex: 1, gap: 2 },
});

import { StyleSheet, View } from 'react-native';

import { type MarketComplaint, miniMarketApi } from '#/api/miniMarketApi';
import { Card } from '#/components/Card';
import { Header } from '#/components/frames/Header';
import { EmptyState } from '#/components/lists/EmptyState';
import { ListScreen } from '#/components/lists/ListScreen';
import { Picture } from '#/components/pictures/Picture';
import { Text } from '#/components/Text';
import { radius, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useFreshList, useListDialog, usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import { grantedAtMarket } from '#/utils/answers';
import { marketPicture, pageOf } from '#/utils/marketView';
import { orderedAt } from './orderStates';

export function Complaints() {
  const translate = useText();
  const list = usePagedList(async (page) =>
    pageOf(grantedAtMarket(await miniMarketApi.getComplains({ seller: false, page }), 1815), page),
  );
  useListDialog(list);
  useFreshList(list);

  return (
    <ListScreen
      tone="market"
      header={<Header band="none" tx="ComplainList" />}
      list={list}
      rowKey={({ _id }) => _id}
      row={(complaint) => <ComplaintRow complaint={complaint} />}
      empty={
        <EmptyState
          icon="chat"
          title={translate('NoComplaint')}
          text={translate('NoComplaintText')}
        />
      }
      ended="ReachedEnd"
    />
  );
}

function ComplaintRow({ complaint }: { complaint: MarketComplaint }) {
  const router = useRouter();
  const { _id, transactionSlug, complainTopic, productName, specificationName } = complaint;
  return (
    <Card
      onPress={() =>
        router.open('ComplainDetail', { complainId: _id, transactionId: transactionSlug })
      }
      style={styles.row}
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
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', padding: space.m },
  picture: { width: 72, height: 72, borderRadius: radius.m },
  texts: { flex: 1, gap: 2 },
});

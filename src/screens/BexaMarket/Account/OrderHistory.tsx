import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { bexaMarketApi } from '#/api/bexaMarketApi';
import type { MarketOrder } from '#/api/market';
import { Touchable } from '#/components/Button';
import { Card } from '#/components/Card';
import { Chips } from '#/components/fields/Chips';
import { GoBackArrowBEXA } from '#/components/frames/headers';
import { EmptyState } from '#/components/lists/EmptyState';
import { ListScreen } from '#/components/lists/ListScreen';
import { OrderItem } from '#/components/market/OrderItem';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useCartCount } from '#/hooks/useCartCount';
import { useFreshList, useListDialog, usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import { EmptyListIllustrationDark } from '#/images/Illustrations';
import { grantedAtMarket } from '#/utils/answers';
import { pageOf } from '#/utils/marketView';
import { recordsIn } from '#/utils/values';
import { forDealers } from './forDealers';
import { bexaOrderedAt, type BexaOrderState, bexaOrderStates } from './orders';
import { StateBadge } from './StateBadge';

/** The dealer's orders, with a tab for each state. */
export const OrderHistory = forDealers(function Orders() {
  const translate = useText();
  const inCart = useAppSelector((state) => state.root.bexaCartCounter);
  const [tab, setTab] = useState(0);
  const state = bexaOrderStates[tab]!;

  const list = usePagedList(async (page) => {
    const request = { shippingStatus: state.shippingStatus, limit: 10, page };
    const answer = grantedAtMarket(await bexaMarketApi.getOrderHistory(request), 1726);
    const { rows, more } = pageOf(answer, page);
    return { rows: rows.map((order) => ({ ...order, details: recordsIn(order.details) })), more };
  }, tab);
  useListDialog(list);
  useFreshList(list);
  useCartCount('bexaMarket');

  return (
    <ListScreen
      tone="bexa"
      header={<GoBackArrowBEXA rightComponent cartCounter={inCart} titleHeader="Orders" />}
      list={list}
      rowKey={({ orderId }, at) => `${orderId} ${at}`}
      row={(order) => <OrderCard order={order} state={state} />}
      rowHeight={180}
      empty={
        <EmptyState
          picture={EmptyListIllustrationDark}
          title={translate('NothingHere')}
          text={translate('NoOrdersText')}
        />
      }
      ended="ReachedEnd"
    >
      <Chips
        label="Orders"
        options={bexaOrderStates.map(({ tx }, value) => ({ value, label: translate(tx) }))}
        value={tab}
        onPress={(next) => (next === tab ? void list.restart() : setTab(next))}
      />
    </ListScreen>
  );
});

function OrderCard({ order, state }: { order: MarketOrder; state: BexaOrderState }) {
  const router = useRouter();
  const { orderId, consignmentNumber: number, details = [] } = order;
  const isSent = state.shippingStatus > 1;
  return (
    <Touchable onPress={() => router.open('OrderDetail', { order })}>
      <Card>
        <View style={styles.head}>
          <View style={styles.texts}>
            <Text preset="strong">{bexaOrderedAt(order)}</Text>
            <Text preset="small">{`Order ID: ${orderId}`}</Text>
            {isSent && !!number && (
              <Text preset="small">{`Tracking No: ${String(number).toUpperCase()}`}</Text>
            )}
          </View>
          <StateBadge state={state}>{state.badge}</StateBadge>
        </View>
        {details.map((line, at) => (
          <OrderItem key={line._id ?? at} line={line} />
        ))}
      </Card>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', gap: space.m },
  texts: { flex: 1, gap: 2 },
});

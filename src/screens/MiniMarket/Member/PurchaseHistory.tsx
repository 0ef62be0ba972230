import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { OrderLine } from '#/api/market';
import { miniMarketApi } from '#/api/miniMarketApi';
import { IconButton } from '#/components/Button';
import { SegmentSwitch } from '#/components/fields/SegmentSwitch';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { PagedList } from '#/components/lists/PagedList';
import { ReviewSheet } from '#/components/market/ReviewSheet';
import { space } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { choiceOf, useAddToCart } from '#/hooks/useAddToCart';
import { useAppSelector } from '#/hooks/useAppStore';
import { useOnFocus } from '#/hooks/useOnFocus';
import { usePagedList } from '#/hooks/usePagedList';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { isSignedIn } from '#/store/selectors';
import { grantedAtMarket, madeAtMarket } from '#/utils/answers';
import { confirm } from '#/utils/dialog';
import { pageOf } from '#/utils/marketView';
import { OrderCard } from './OrderCard';
import { cancelled, orderStates } from './orderStates';

/** The buyer's orders, with a tab for each state. */
export function PurchaseHistory() {
  const translate = useText();
  const router = useRouter();
  const success = useSuccess();
  const cart = useAddToCart('miniMarket');
  const signedIn = useAppSelector(isSignedIn);
  const { listIndex } = useParams<{ listIndex: string }>();
  const [tab, setTab] = useState(Number(listIndex ?? 0));
  const [reviewed, setReviewed] = useState<OrderLine>();
  const state = orderStates[tab] ?? cancelled;

  const list = usePagedList(async (page) => {
    if (!signedIn) return { rows: [], more: false };
    const request = { shippingStatus: state.shippingStatus, limit: 10, page };
    return pageOf(grantedAtMarket(await miniMarketApi.getOrderHistory(request), 1726), page);
  }, tab);
  useOnFocus(() => {
    if (!signedIn) return router.open('SuperAppLoginScreen', { history: 'from' });
    if (list.loaded) void list.restart();
  });

  /** Runs `work` only after the buyer has said yes. */
  const [act, busy] = useTask(
    async (question: TextKey, work: () => Promise<void>) => {
      if (await confirm({ text: translate(question) })) await work();
    },
    { reload: list.restart },
  );

  const receive = ({ _id: orderId, merchantEmail }: OrderLine) =>
    act('completeOrderMessage', async () => {
      const request = miniMarketApi.completeWholeOrderByUser({ orderId, merchantEmail });
      await madeAtMarket(request, 2314);
      void list.restart();
      await success('completeOrderSuccess', 'Back');
    });

  const buyAgain = (line: OrderLine) =>
    act('BuyAgainMessage', async () => {
      if (await cart.add(choiceOf(line))) await success('SuccessAddProductCart', 'Back');
    });

  return (
    <Screen
      tone="market"
      header={
        <Header
          band="none"
          tx="OrderHistory"
          right={
            <IconButton
              icon="chat"
              label="ComplainList"
              onPress={() => router.open('ComplainList')}
            />
          }
        />
      }
      busy={busy}
      scroll={false}
      padded={false}
    >
      <View style={styles.tabs}>
        <SegmentSwitch
          label={translate('OrderHistory')}
          options={orderStates.map(({ tx }, value) => ({ value, label: translate(tx) }))}
          value={tab}
          onChange={(next) => (next === tab ? void list.restart() : setTab(next))}
        />
      </View>
      <PagedList
        padded
        list={list}
        rowKey={({ orderId }, at) => `${orderId} ${at}`}
        renderRow={(order) => (
          <OrderCard
            order={order}
            state={state}
            onReview={setReviewed}
            onReceived={receive}
            onBuyAgain={buyAgain}
          />
        )}
        empty={
          <EmptyState
            icon="parcel"
            title={translate('NOItemsFound')}
            text={translate('NoOrdersText')}
          />
        }
        ended="ReachedEnd"
        rowHeight={320}
      />
      <ReviewSheet
        market="miniMarket"
        line={reviewed}
        onClose={() => setReviewed(undefined)}
        reload={list.restart}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  tabs: { paddingHorizontal: space.l, paddingVertical: space.s },
});

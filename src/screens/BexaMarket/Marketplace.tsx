import { useRef, useState } from 'react';
import { type FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { bexaMarketApi } from '#/api/bexaMarketApi';
import { GoBackArrowBEXA } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Wall } from '#/components/market/Wall';
import { SectionTitle } from '#/components/SectionTitle';
import { space } from '#/components/theme';
import { useAppSelector } from '#/hooks/useAppStore';
import { useCartCount } from '#/hooks/useCartCount';
import { useFreshList, useListDialog, usePagedList } from '#/hooks/usePagedList';
import { countCart } from '#/store/carts';
import { grantedAtMarket } from '#/utils/answers';
import { pageOf } from '#/utils/marketView';
import { TopCategories } from './TopCategories';
import { TopPicks } from './TopPicks';
import { useDealer } from './useDealer';

/** The home of the dealers' market. Its products show once a dealer has signed in. */
export function MarketTab() {
  const isDealer = useDealer();
  return <Landing closed={!isDealer} />;
}

/** The same page, open to every user: only the cart asks for a sign-in. */
export const Marketplace = () => <Landing />;

function Landing({ closed = false }) {
  const { top } = useSafeAreaInsets();
  return (
    <Screen tone="bexa" header={closed && <MarketHead />} scroll={false} padded={false}>
      {!closed && <Feed />}
      {/* The header scrolls away with the page. This strip keeps the phone's status bar readable. */}
      <View style={[styles.statusBar, { height: top }]} />
    </Screen>
  );
}

function MarketHead() {
  const inCart = useAppSelector((state) => state.root.bexaCartCounter);
  return (
    <GoBackArrowBEXA
      rightComponent
      cartCounter={inCart}
      subTitle="Explore"
      titleHeader="BEXA KESTREL Market"
      searchBar
    />
  );
}

function Feed() {
  const [pulls, setPulls] = useState(0);
  const scroller = useRef<FlatList>(null);
  const start = useRef(0);
  const latest = usePagedList(async (page, size = 0) => {
    const request = { limit: Math.max(5, size), page };
    const answer = grantedAtMarket(await bexaMarketApi.getLatestProduct(request), 1315);
    if (page > 1) void countCart('bexaMarket');
    return pageOf(answer, page);
  });
  useListDialog(latest);
  useFreshList(latest, { inPlace: true });
  useCartCount('bexaMarket', latest.failed);

  const refresh = () => {
    setPulls(pulls + 1);
    return countCart('bexaMarket');
  };

  const showAll = () => scroller.current?.scrollToOffset({ offset: start.current });

  return (
    <Wall
      list={latest}
      scroller={scroller}
      onRefresh={refresh}
      header={
        <View style={styles.sections}>
          <MarketHead />
          <TopPicks key={pulls} onAll={showAll} answers={latest.rows.length > 0} />
          <TopCategories onAll={showAll} />
          <SectionTitle
            onLayout={({ nativeEvent }) => (start.current = nativeEvent.layout.y)}
            style={styles.title}
          >
            All Products
          </SectionTitle>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  // Cancels the padding of `Wall`, because the header and the strips reach the edges of the screen.
  sections: {
    gap: space.xl,
    marginTop: -space.l,
    marginHorizontal: -space.l,
    paddingBottom: space.m,
  },
  title: { marginHorizontal: space.l },
  statusBar: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: '#06090B' },
});

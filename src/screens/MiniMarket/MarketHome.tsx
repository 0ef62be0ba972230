import { SearchField } from '#/components/fields/SearchField';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { miniMarketApi } from '#/api/miniMarketApi';
import { IconButton } from '#/components/Button';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { CategoryStrip } from '#/components/market/CategoryStrip';
import { ProductGrid } from '#/components/market/ProductGrid';
import { SectionTitle } from '#/components/SectionTitle';
import { space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useContent } from '#/hooks/useContent';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useListDialog, usePagedList } from '#/hooks/usePagedList';
import { root } from '#/store/actions';
import { countCart } from '#/store/carts';
import { isSignedIn } from '#/store/selectors';
import { expectCode } from '#/utils/answers';
import { pageOf } from '#/utils/marketView';
import { hasCode, recordsIn } from '#/utils/values';
import { LifestyleShortcutRow } from './LifestyleShortcutRow';
import { MarketBanners } from './MarketBanners';
import { MarketHighlights } from './MarketHighlights';
import { MarketPromotions } from './MarketPromotions';

/** The home of the mini market: its banners, its featured products and its latest products. */
export const MarketHome = () => <Home />;

/** The same page for the earlier dashboard: with the promotions, without the household bills. */
export const MiniMarket = () => <Home earlier />;

function Home({ earlier = false }) {
  const dispatch = useAppDispatch();
  const category = useAppSelector((state) => state.root.miniMarketFeaturedCategoriesSelected);
  const [pulls, setPulls] = useState(0);

  const list = usePagedList(async (page) => {
    const request = { limit: 10, page, category };
    return pageOf(expectCode(await miniMarketApi.getLatestProducts(request), 1315), page);
  }, category);
  const latest = {
    ...list,
    retry() {
      // Without a network, the sections above the products have failed as well.
      if (!list.rows.length) setPulls(pulls + 1);
      return list.retry();
    },
  };
  useListDialog(latest);
  useOnFocus(() => void countCart('miniMarket'));

  /** A pull loads the page again, with all categories. */
  const refresh = () => {
    dispatch(root.updateMiniFeaturedCategoriesSelected(null));
    setPulls(pulls + 1);
    return countCart('miniMarket');
  };

  return (
    <Screen tone="market" header={<MarketHead earlier={earlier} />} scroll={false} padded={false}>
      <ProductGrid
        list={latest}
        onRefresh={refresh}
        header={
          <View style={styles.sections}>
            <MarketBanners key={`banners ${pulls}`} />
            {!earlier && <LifestyleShortcutRow />}
            <MarketHighlights key={`${category} ${pulls}`} category={category} />
            <Categories key={`categories ${pulls}`} onAgain={() => void latest.restart()} />
            <SectionTitle tx="LatestCollection" style={styles.title} />
          </View>
        }
      />
      {earlier && <MarketPromotions />}
    </Screen>
  );
}

function MarketHead({ earlier }: { earlier: boolean }) {
  const router = useRouter();
  const signedIn = useAppSelector(isSignedIn);

  const openChats = () =>
    signedIn || earlier
      ? router.open('ChatList')
      : router.open('SuperAppLoginScreen', { ChatList: 'from' });
  return (
    <Header
      band="none"
      tx="KestrelMarket"
      right={<IconButton icon="chat" label="Chat" onPress={openChats} />}
      below={
        <View style={styles.search}>
          <SearchField placeholder="Search" onOpen={() => router.open('Search', {})} />
        </View>
      }
    />
  );
}

/** The store keeps the categories, because the search shows them, too. */
function Categories({ onAgain }: { onAgain: () => void }) {
  const dispatch = useAppDispatch();
  const known = useAppSelector((state) => state.root.miniMarketFeaturedCategories);
  const read = useContent(async () => {
    const { message, categories } = await miniMarketApi.getAllFeaturedCategories({});
    if (!hasCode(message, 1308)) return undefined;
    const found = recordsIn(categories);
    dispatch(root.updateMiniFeaturedCategories(found));
    return found;
  });
  if (!known && read === null) return null;
  return (
    <View style={styles.categories}>
      <SectionTitle tx="TopCategories" style={styles.title} />
      <CategoryStrip onAgain={onAgain} />
    </View>
  );
}

const styles = StyleSheet.create({
  // Cancels the padding of the grid, because the strips reach the edges of the screen.
  sections: { gap: space.xl, marginHorizontal: -space.m, paddingBottom: space.m },
  title: { marginHorizontal: space.l },
  categories: { gap: space.s, minHeight: 140 },
  search: { paddingHorizontal: space.s },
});

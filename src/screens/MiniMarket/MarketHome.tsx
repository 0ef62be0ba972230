/*
 * Builds the market's home in two variants from one body. The latest products fill a paged grid,
 * and the banners, highlights and categories are its header, so everything scrolls together. The
 * category in the store drives the latest products and the highlights. A pull clears it and raises
 * a counter that the header's sections watch; a second tap on the chosen category raises another
 * counter for the highlights and restarts the list.
 */
import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { type FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';

import { miniMarketApi } from '#/api/miniMarketApi';
import { IconButton } from '#/components/Button';
import { SearchField } from '#/components/fields/SearchField';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { CategoryStrip } from '#/components/market/CategoryStrip';
import { ProductGrid } from '#/components/market/ProductGrid';
import { SectionTitle } from '#/components/SectionTitle';
import { space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useCartCount } from '#/hooks/useCartCount';
import { useFreshContent } from '#/hooks/useContent';
import { useFreshList, useListDialog, usePagedList } from '#/hooks/usePagedList';
import { root } from '#/store/actions';
import { countCart } from '#/store/carts';
import { isSignedIn } from '#/store/selectors';
import { grantedAtMarket } from '#/utils/answers';
import { pageOf } from '#/utils/marketView';
import { recordsIn } from '#/utils/values';
import { LifestyleShortcutRow } from './LifestyleShortcutRow';
import { MarketBanners } from './MarketBanners';
import { MarketHighlights } from './MarketHighlights';
import { MarketPromotions } from './MarketPromotions';

/** The home of the mini market: its banners, its featured products and its latest products. */
export const MarketHome = () => <Home />;

/** The same page for the earlier dashboard: with the promotions, without the household bills. */
export const MiniMarket = () => <Home earlier />;

/**
 * The flag does three things: it leaves out the row of shortcuts, adds the promotions, and lets
 * the chats open without a check for sign-in.
 */
function Home({ earlier = false }) {
  const dispatch = useAppDispatch();
  const category = useAppSelector((state) => state.root.miniMarketFeaturedCategoriesSelected);
  // The banners take a fifth of the window's height, for example 160 of 800. The hook draws the
  // page again when the window changes.
  const { height } = useWindowDimensions();
  // The value has no meaning beyond being new. The highlights watch the sum of both counters,
  // which works because neither ever falls: 2 pulls and 1 tap give 3, and the next tap gives 4.
  const [pulls, setPulls] = useState(0);
  /** How often the chosen category was tapped again. */
  const [taps, setTaps] = useState(0);

  // The hook may ask for more rows than a usual page holds. A size of 34 gives a limit of 34,
  // while 4 or no size gives 10.
  const latest = usePagedList(async (page, size = 0) => {
    const request = { limit: Math.max(10, size), page, category };
    return pageOf(grantedAtMarket(await miniMarketApi.getLatestProducts(request), 1315), page);
  }, category);
  useListDialog(latest);
  useFreshList(latest, { inPlace: true });
  useCartCount('miniMarket', latest.failed);

  const scroller = useRef<FlatList>(null);
  // Where the categories start within the header, written on each layout. It is a ref because a
  // new position needn't draw the page again.
  const categoriesAt = useRef(0);
  // Set when the user picks a category in the strip here, and cleared by the effect below. Without
  // it, a change from elsewhere, such as a pull that returns to all categories, would scroll the
  // page as well. The first run of the effect finds it false and leaves the page at its top.
  const isChosen = useRef(false);
  // Another category empties the list, which then shows its top. The user wants to see the rows that they chose.
  useEffect(() => {
    // The jump isn't animated, so the rows of the new category show at once.
    const offset = categoriesAt.current;
    if (isChosen.current) scroller.current?.scrollToOffset({ offset, animated: false });
    isChosen.current = false;
  }, [category]);

  /** A pull loads the page again, with all categories. */
  const refresh = () => {
    // If no category was chosen, this changes nothing, and the counter in the next line is what
    // makes the sections read again.
    dispatch(root.updateMiniFeaturedCategoriesSelected(null));
    setPulls(pulls + 1);
    // Returned so that the grid gets the promise of the count and not just the start of it.
    return countCart('miniMarket');
  };

  return (
    <Screen tone="market" header={<MarketHead earlier={earlier} />} scroll={false} padded={false}>
      <ProductGrid
        list={latest}
        scroller={scroller}
        onRefresh={refresh}
        header={
          <View style={styles.sections}>
            <MarketBanners again={pulls} told height={height / 5} />
            {!earlier && <LifestyleShortcutRow />}
            <MarketHighlights key={category} category={category} again={pulls + taps} />
            <View onLayout={({ nativeEvent }) => (categoriesAt.current = nativeEvent.layout.y)}>
              <Categories
                again={pulls}
                onAgain={() => {
                  // The category stays the same on this tap, so neither the key of the highlights
                  // nor that of the list changes. Both have to be told separately.
                  setTaps(taps + 1);
                  void latest.restart();
                }}
                onChoose={() => (isChosen.current = true)}
              />
            </View>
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

  // On the newer home a signed-out user goes to the sign-in page, which gets ChatList as a
  // parameter. The earlier home opens the chats in either case.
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

/**
 * Takes the strip's own props as well, so the handlers for choosing and for tapping again pass
 * straight through. Only `again` is kept back.
 */
interface CategoriesProps extends ComponentProps<typeof CategoryStrip> {
  /** Each new value reads the categories again. */
  again: unknown;
}

/** The store keeps the categories, because the search shows them, too. */
function Categories({ again, ...strip }: CategoriesProps) {
  const dispatch = useAppDispatch();
  // What an earlier read has left in the store. It keeps the section on show while a new read runs
  // or if that read brings nothing.
  const known = useAppSelector((state) => state.root.miniMarketFeaturedCategories);
  // The result goes two ways: the store gets it for display, and the return value tells the hook
  // that the read has succeeded.
  const read = async () => {
    const answer = grantedAtMarket(await miniMarketApi.getAllFeaturedCategories({}), 1308);
    const found = recordsIn(answer.categories);
    dispatch(root.updateMiniFeaturedCategories(found));
    return found;
  };
  const { content } = useFreshContent(read, { again, fresh: true, told: true });
  // Hides the section only if the store has no categories and the read has ended without content.
  // During the first read the content is undefined, so the title and the reserved height stay.
  if (!known && content === null) return null;
  return (
    <View style={styles.categories}>
      <SectionTitle tx="TopCategories" style={styles.title} />
      <CategoryStrip square {...strip} />
    </View>
  );
}

/**
 * The sections give up the grid's padding, so the titles and the search field set their own
 * distance from the edge.
 */
const styles = StyleSheet.create({
  // Cancels the padding of the grid, because the strips reach the edges of the screen.
  sections: { gap: space.xl, marginHorizontal: -space.m, paddingBottom: space.m },
  title: { marginHorizontal: space.l },
  categories: { gap: space.s, minHeight: 140 },
  search: { paddingHorizontal: space.s },
});

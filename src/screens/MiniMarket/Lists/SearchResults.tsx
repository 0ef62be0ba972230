import { StyleSheet, View } from 'react-native';

import { miniMarketApi } from '#/api/miniMarketApi';
import { GoBackArrowMarket } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { CategoryStrip } from '#/components/market/CategoryStrip';
import { ProductGrid } from '#/components/market/ProductGrid';
import { space } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/store';
import { useOrder } from '#/hooks/useOrder';
import { useListDialog, usePagedList } from '#/hooks/usePagedList';
import { expectCode } from '#/utils/answers';
import { pageOf } from '#/utils/market';
import { hasCode } from '#/utils/values';
import { OrderLink } from './OrderLink';

/** What the market has for a phrase. A screen that is opened again may be given another one. */
export function SearchResults() {
  const { searchPhrase } = useParams<{ searchPhrase: string }>();
  const phrase = String(searchPhrase ?? '');
  return <Results key={phrase} phrase={phrase} />;
}

function Results({ phrase }: { phrase: string }) {
  const router = useRouter();
  const order = useOrder();
  const category = useAppSelector((state) => state.root.miniMarketFeaturedCategoriesSelected);

  const list = usePagedList(async (page) => {
    const answer = await miniMarketApi.searchProducts({ searchPhrase: phrase, page, category });
    // Nothing found is no failure: the list has its own words for it.
    if (hasCode(answer?.message, 1174)) return { rows: [], more: false };
    return pageOf(expectCode(answer, 1175), page);
  }, category);
  useListDialog(list, router.back);

  return (
    <Screen
      tone="market"
      header={<GoBackArrowMarket title={phrase.trim()} />}
      scroll={false}
      padded={false}
    >
      <ProductGrid
        list={{ ...list, rows: order.sort(list.rows) }}
        header={
          <>
            <View style={styles.categories}>
              <CategoryStrip onAgain={() => void list.restart()} />
            </View>
            <OrderLink order={order} tx={order.label} />
          </>
        }
      />
    </Screen>
  );
}

// The grid around it keeps an edge that its strip reaches over.
const styles = StyleSheet.create({ categories: { marginHorizontal: -space.m } });

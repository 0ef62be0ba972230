/*
 * Lists the products found for the phrase in the route, narrowed by the category in the store. The
 * market's home reads the same category, so a choice made on one page holds on the other. A new
 * category goes into the request and also marks the list as a different one. The header holds the
 * strip of categories and the button for the order, while the text for an empty list and the
 * button for all categories help the user out of a search without results.
 */
import { StyleSheet, View } from 'react-native';

import { miniMarketApi } from '#/api/miniMarketApi';
import { Button } from '#/components/Button';
import { GoBackArrowMarket } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { CategoryStrip } from '#/components/market/CategoryStrip';
import { ProductGrid } from '#/components/market/ProductGrid';
import { space } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useOrderedList } from '#/hooks/useOrderedList';
import { useListDialog } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import { root } from '#/store/actions';
import { grantedAtMarket } from '#/utils/answers';
import { categoryName, pageOf } from '#/utils/marketView';
import { hasCode } from '#/utils/values';
import { OrderLink } from './OrderLink';

/** The products that the market finds for a phrase, in all categories or in the chosen one. */
export function SearchResults() {
  const { searchPhrase } = useParams<{ searchPhrase: string }>();
  // A missing parameter becomes an empty text here. The search gets the phrase as typed and only
  // the title is trimmed: ' tea ' is sent with its spaces and titled 'tea'.
  const phrase = String(searchPhrase ?? '');
  const router = useRouter();
  const translate = useText();
  const dispatch = useAppDispatch();
  // Null stands for all categories. The button All sets it, and is left out when no category is
  // chosen.
  const category = useAppSelector((state) => state.root.miniMarketFeaturedCategoriesSelected);
  // Needed only to name the chosen category when the list is empty. They may not be in the store
  // yet, so the lookup below copes with that, and the hint falls back to TryAnotherWord when there
  // is no name.
  const categories = useAppSelector((state) => state.root.miniMarketFeaturedCategories);

  const { list, order } = useOrderedList(async (page) => {
    // The code is looked at before the answer is checked, because 1174 isn't the code that the
    // check below expects.
    const answer = await miniMarketApi.searchProducts({ searchPhrase: phrase, page, category });
    // Nothing was found. The list has its own text for that, so it isn't a failure.
    if (hasCode(answer?.message, 1174)) return { rows: [], more: false };
    // Reached for all codes but 1174, so a real failure is still handled as one.
    return pageOf(grantedAtMarket(answer, 1175), page);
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
        list={list}
        header={
          <>
            <View style={styles.categories}>
              <CategoryStrip onAgain={() => void list.restart()} />
            </View>
            <OrderLink order={order} tx={order.label} />
          </>
        }
        emptyText={
          categoryName(categories?.find(({ slug }) => slug === category)) ||
          translate('TryAnotherWord')
        }
      >
        {category && (
          <Button
            tx="All"
            small
            onPress={() => dispatch(root.updateMiniFeaturedCategoriesSelected(null))}
          />
        )}
      </ProductGrid>
    </Screen>
  );
}

// Cancels the padding of the grid, because the strip reaches the edges of the screen.
const styles = StyleSheet.create({ categories: { marginHorizontal: -space.m } });

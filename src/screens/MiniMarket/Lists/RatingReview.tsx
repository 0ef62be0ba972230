/*
 * Pages through the reviews of one product, below a line with its average rating and the number
 * sold. Those two figures and the product arrive as route parameters, and just the reviews are
 * read here. Each answer is checked against code 1079 before it becomes rows.
 */
import { StyleSheet, View } from 'react-native';

import type { MarketProduct } from '#/api/market';
import { miniMarketApi } from '#/api/miniMarketApi';
import { GoBackArrow } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { PagedList } from '#/components/lists/PagedList';
import { space } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useListDialog, usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import { grantedAtMarket } from '#/utils/answers';
import { pageOf } from '#/utils/marketView';
import { RatingSummary, ReviewRow } from './ReviewRow';

/**
 * Must match what the rating section passes when it opens this page.
 */
interface Params {
  /** The product. */
  RatingReview: MarketProduct;
  /**
   * Shown as it comes, without rounding or conversion, so text and numbers both fit.
   */
  totalRatings: string | number;
  sold: number;
}

/** All reviews of a product. */
export function RatingReview() {
  // The parameter has the same name as this component, so it is renamed to keep it from hiding the
  // component inside the function.
  const { RatingReview: product, totalRatings, sold } = useParams<Params>();
  const router = useRouter();
  const translate = useText();
  const productSlug = product?._id ?? '';
  // The second argument ties the list to the product, as the category does on the market's home.
  // The request names no limit, so the size of a page is left to the API.
  const list = usePagedList(
    async (page) =>
      pageOf(
        grantedAtMarket(await miniMarketApi.getProductReview({ productSlug, page }), 1079),
        page,
      ),
    productSlug,
  );
  useListDialog(list, router.back);

  return (
    <Screen tone="market" header={<GoBackArrow tx="RatingReview" />} scroll={false} padded={false}>
      <PagedList
        padded
        list={list}
        rowKey={({ _id }, at) => _id ?? String(at)}
        renderRow={(review) => <ReviewRow review={review} />}
        header={
          <View style={styles.summary}>
            <RatingSummary average={totalRatings} sold={sold} />
          </View>
        }
        empty={
          <EmptyState
            icon="star"
            title={translate('NoReviewsYet')}
            text={translate('NoReviewsYetText')}
          />
        }
        ended="ReachedEnd"
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ summary: { paddingBottom: space.l } });

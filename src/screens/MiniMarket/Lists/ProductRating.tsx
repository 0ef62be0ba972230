/*
 * Reads a product, its rating summary and a few of its reviews, and shows them as one section. The
 * first two requests run together because both need just the slug, while the reviews are requested
 * by the product's id and have to wait for it. Until the read has a result, the section is drawn
 * from its defaults. Its button passes the product and the calculated figures on to the page of
 * all reviews, which therefore doesn't read the summary again.
 */
import { StyleSheet, View } from 'react-native';

import type { MarketProduct, MarketReview } from '#/api/market';
import { miniMarketApi, type ProductRatingSummary } from '#/api/miniMarketApi';
import { Button } from '#/components/Button';
import { GoBackArrow } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useContent } from '#/hooks/useContent';
import { averageRating } from '#/utils/marketView';
import { RatingSummary, ReviewRow } from './ReviewRow';

/** The ratings of a product, as a page of its own. The product's page doesn't show them at present. */
export function ProductRating() {
  const { selectedItem: slug = '' } = useParams<{ selectedItem: string }>();
  // The three answers become one object, so the section gets them in a single step. If one of the
  // first two requests fails, Promise.all rejects and the reviews aren't requested.
  const rated = useContent(async () => {
    const [{ product }, { productRatingDetails }] = await Promise.all([
      miniMarketApi.miniMarketProductDetail({ slug }),
      miniMarketApi.productRatingDetail({ slug }),
    ]);
    // The route carries the slug, but the reviews are looked up by `_id`, although the field is
    // called productSlug.
    const request = { productSlug: product?._id ?? '', limit: 3 };
    const { result } = await miniMarketApi.getProductReview(request);
    return { product, summary: productRatingDetails, reviews: result?.docs };
  });
  return (
    <Screen tone="market" header={<GoBackArrow title={rated?.product?.name} />}>
      <RatingSection {...rated} />
    </Screen>
  );
}

/**
 * All are optional, because the page spreads its content before there is any, and spreading
 * undefined gives no props.
 */
interface Props {
  product?: MarketProduct;
  summary?: ProductRatingSummary;
  reviews?: MarketReview[];
}

/** The average rating and the first three reviews, with a button to all reviews. */
function RatingSection({ product, summary, reviews = [] }: Props) {
  const router = useRouter();
  // Also runs before the summary has arrived, so averageRating has to accept undefined.
  const average = averageRating(summary);
  const sold = summary?.purchaseCount ?? 0;
  // The average and the number sold travel along as they are shown here. The button exists only
  // when there is at least one review.
  const openAll = () =>
    router.open('RatingReview', { RatingReview: product ?? 0, totalRatings: average, sold });

  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <SectionTitle tx="RatingReview" />
        {reviews.length > 0 && <Button tx="ViewAll" small preset="plain" onPress={openAll} />}
      </View>
      <RatingSummary average={average} sold={sold} />
      {reviews.slice(0, 3).map((review, at) => (
        <ReviewRow key={review._id ?? at} review={review} />
      ))}
      {!reviews.length && <Text tx="NoReviewsYet" />}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: space.m },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});

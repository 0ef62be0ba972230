/*
 * Shows a strip of featured products on the market's home. While there is no content yet, three
 * blank blocks take the place of the cards, and an empty result removes the strip altogether. The
 * home gives this component the category as its key, so another category mounts it afresh with the
 * blocks, while a new `again` reads within the same category.
 */
import { StyleSheet, View } from 'react-native';

import type { MarketProduct } from '#/api/market';
import { miniMarketApi } from '#/api/miniMarketApi';
import { CardStrip } from '#/components/lists/CardStrip';
import { MarketHighlightCard } from '#/components/market/MarketProductCard';
import { radius, usePalette } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useFreshContent } from '#/hooks/useContent';
import { grantedAtMarket } from '#/utils/answers';

interface Props {
  /**
   * Null asks for the products of all categories.
   */
  category: string | null;
  /** Each new value reads the products again. */
  again: unknown;
}

/** The featured products of a category, or of all categories. */
export function MarketHighlights({ category, again }: Props) {
  const router = useRouter();
  const { line } = usePalette();
  const read = async () => {
    const answer = grantedAtMarket(await miniMarketApi.getAllFeaturedProducts({ category }), 1302);
    // An answer without a result counts as an empty list, which hides the strip.
    return answer.result?.docs ?? [];
  };
  const { content: products } = useFreshContent(read, { again, fresh: true, told: true });

  // Undefined must not end here, because it means that the products are still awaited. Null and an
  // empty list have nothing to show.
  if (products === null || products?.length === 0) return null;
  // The numbers 1 to 3 stand for cards to come. Their type tells them from products, and they
  // serve as keys, too.
  return (
    <View style={styles.strip}>
      <CardStrip<MarketProduct | number>
        tx="HighlightProducts"
        items={products ?? [1, 2, 3]}
        onAll={() => router.open('FeaturedProducts')}
        renderItem={(item) =>
          typeof item === 'number' ? (
            <View key={item} style={[styles.waiting, { backgroundColor: line }]} />
          ) : (
            <MarketHighlightCard key={item.slug} item={item} />
          )
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // Keeps the space while the products load, so that nothing below jumps.
  strip: { minHeight: 318 },
  waiting: { width: 144, height: 250, borderRadius: radius.l },
});

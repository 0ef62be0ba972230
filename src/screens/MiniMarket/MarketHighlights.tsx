import { StyleSheet, View } from 'react-native';

import type { MarketProduct } from '#/api/market';
import { miniMarketApi } from '#/api/miniMarketApi';
import { CardStrip } from '#/components/lists/CardStrip';
import { MarketProductCard } from '#/components/market/MarketProductCard';
import { radius, usePalette } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useContent } from '#/hooks/useContent';
import { hasCode } from '#/utils/values';

/** The featured products of a category, or of all categories. */
export function MarketHighlights({ category }: { category: string | null }) {
  const router = useRouter();
  const { line } = usePalette();
  const products = useContent(async () => {
    const { message, result } = await miniMarketApi.getAllFeaturedProducts({ category });
    return hasCode(message, 1302) ? result?.docs : undefined;
  });

  if (products === null || products?.length === 0) return null;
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
            <MarketProductCard key={item.slug} item={item} highlight />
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

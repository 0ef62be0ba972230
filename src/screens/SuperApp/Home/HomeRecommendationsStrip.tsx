import { useWindowDimensions, View } from 'react-native';

import { type RecommendationEntry, miniMarketApi } from '#/api/miniMarketApi';
import { CardStrip } from '#/components/lists/CardStrip';
import { ProductCard } from '#/components/lists/ProductCard';
import { useRouter } from '#/hooks/navigation';
import { useContent } from '#/hooks/useContent';
import { hasCode, rm } from '#/utils/values';

const marketProduct = 1;
const bexaMarket = 2;
const notForTheHome = 3;

export function HomeRecommendationsStrip({ again }: { again: unknown }) {
  const router = useRouter();
  const minHeight = useWindowDimensions().height * 0.28;
  const entries = useContent<RecommendationEntry[]>(async () => {
    const { message, list } = await miniMarketApi.getAllRecommendations();
    return hasCode(message, 8702) ? list?.docs : undefined;
  }, again);

  const open = ({ type, productDetails }: RecommendationEntry) => {
    if (type === marketProduct) {
      const { slug, requiresInstallation } = productDetails ?? {};
      router.open('ProductDetail', {
        selectedItem: slug,
        productService: requiresInstallation,
        listed: productDetails,
      });
    } else if (type === bexaMarket) router.open('SuperAppBexaMarket');
  };

  return (
    <View style={{ minHeight }}>
      <CardStrip
        stays
        tx="Recommendforyou"
        items={entries && entries.filter(({ type }) => type !== notForTheHome)}
        renderItem={(entry) => (
          <ProductCard
            key={entry.tileName}
            name={entry.tileName}
            picture={entry.tileImage}
            prices={[rm(entry.amount)]}
            onPress={() => open(entry)}
          />
        )}
      />
    </View>
  );
}

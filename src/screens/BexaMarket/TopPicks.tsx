import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { bexaMarketApi } from '#/api/bexaMarketApi';
import type { MarketProduct } from '#/api/market';
import { Touchable } from '#/components/Button';
import { CardStrip } from '#/components/lists/CardStrip';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { Picture } from '#/components/pictures/Picture';
import { Text } from '#/components/Text';
import { radius, space, touch, usePalette } from '#/components/theme';
import { useFreshContent } from '#/hooks/useContent';
import { useOnChange } from '#/hooks/useOnChange';
import { useOpenProduct } from '#/hooks/useOpenProduct';
import { grantedAtMarket } from '#/utils/answers';
import { amountOf, pictureOf } from '#/utils/marketView';
import { plainRm, recordsIn } from '#/utils/values';

interface Props {
  onAll: () => void;
  /** True once the market has answered another request. Products that failed to load are then requested again. */
  answers: boolean;
}

/** The products that the market recommends, or why they are missing. */
export function TopPicks({ onAll, answers }: Props) {
  const { height } = useWindowDimensions();
  const read = async () =>
    recordsIn(
      grantedAtMarket(await bexaMarketApi.getFeaturedProducts({ limit: 5 }), 1302).result?.docs,
    );
  const { content: picks, failure, reload } = useFreshContent(read, { fresh: true });
  useOnChange(answers, () => {
    if (picks === null) void reload();
  });
  // Keeps the space while the products load, so that nothing below jumps.
  if (picks === undefined) return <View style={{ height: height * 0.2 + touch + 2 * space.m }} />;
  if (!picks) return <LoadFailed small text={failure} onRetry={() => void reload()} />;
  return (
    <CardStrip
      title="Top Pick"
      items={picks}
      onAll={onAll}
      renderItem={(product) => <BexaTopPickCard key={product.slug} product={product} />}
    />
  );
}

function BexaTopPickCard({ product }: { product: MarketProduct }) {
  const openProduct = useOpenProduct('BEXAProductDetail');
  const { surface } = usePalette();
  const { width, height } = useWindowDimensions();
  const { name } = product;
  const amount = amountOf(product.price?.[0]);
  return (
    <Touchable
      onPress={() => openProduct(product)}
      style={[
        styles.card,
        { width: width * 0.6, minHeight: height * 0.2, backgroundColor: surface },
      ]}
    >
      <Picture source={pictureOf(product)} otherwise="cart" style={styles.picture} />
      <Text preset="heading" numberOfLines={2}>
        {name}
      </Text>
      {amount !== undefined && <Text preset="heading">{plainRm(amount)}</Text>}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    justifyContent: 'space-between',
    padding: space.l,
    borderRadius: radius.xl,
    overflow: 'hidden',
  },
  picture: { ...StyleSheet.absoluteFill, opacity: 0.3 },
});

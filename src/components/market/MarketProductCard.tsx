import type { MarketProduct } from '#/api/market';
import { ProductCard } from '#/components/lists/ProductCard';
import { useOpenProduct } from '#/hooks/useOpenProduct';
import { pictureOf, priceOf } from '#/utils/marketView';

interface Props {
  item: MarketProduct;
}

/** A product of the mini market in a grid. It leads to the product's page. */
export const MarketProductCard = ({ item }: Props) => <ProductLink item={item} />;

/** The same in a strip: narrow, the picture whole, the price without commas. */
export const MarketHighlightCard = ({ item }: Props) => <ProductLink item={item} highlight />;

function ProductLink({ item, highlight }: Props & { highlight?: boolean }) {
  const openProduct = useOpenProduct();
  const price = priceOf(item.price?.[0], !highlight);
  return (
    <ProductCard
      wide={!highlight}
      whole={highlight}
      name={item.name}
      picture={pictureOf(item)}
      prices={price ? [price.now] : []}
      before={price?.before}
      off={price?.off}
      onPress={() => openProduct(item)}
    />
  );
}

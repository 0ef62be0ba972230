import type { MarketProduct } from '#/api/market';
import { ProductCard } from '#/components/lists/ProductCard';
import { useOpenProduct } from '#/hooks/useOpenProduct';
import { pictureOf, priceOf } from '#/utils/marketView';

interface Props {
  item: MarketProduct;
  /** In a strip: narrow, the picture whole, the price without commas. */
  highlight?: boolean;
}

/** A product of the mini market, which leads to its page. */
export function MarketProductCard({ item, highlight }: Props) {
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

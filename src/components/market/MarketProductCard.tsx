import type { MarketProduct } from '#/api/market';
import { ProductCard } from '#/components/lists/ProductCard';
import { useRouter } from '#/hooks/navigation';
import { pictureOf, priceOf } from '#/utils/market';

interface Props {
  item: MarketProduct;
  /** In a strip: narrow, the picture whole, the price without commas. */
  highlight?: boolean;
}

/** A product of the mini market. It leads to its page, from which the arrow leads back here. */
export function MarketProductCard({ item, highlight }: Props) {
  const router = useRouter();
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
      onPress={() =>
        router.push('ProductDetail', {
          selectedItem: item.slug,
          productService: item.requiresInstallation,
          listed: item,
        })
      }
    />
  );
}

import type { MarketProduct } from '#/api/market';
import { CardStrip } from '#/components/lists/CardStrip';
import { ProductCard } from '#/components/lists/ProductCard';
import type { TextKey } from '#/i18n/types';
import { unitOf } from '#/utils/marketView';

interface Props {
  tx?: TextKey;
  title?: string;
  products?: MarketProduct[] | null;
  onPress: (product: MarketProduct) => void;
  onAll?: () => void;
}

/** Products of a market, side by side. */
export const ProductStrip = ({ tx, title, products, onPress, onAll }: Props) => (
  <CardStrip
    tx={tx}
    title={title}
    items={products}
    stays
    onAll={onAll}
    renderItem={(product) => (
      <ProductCard
        key={product.slug}
        name={product.name}
        lines={3}
        picture={product.color?.[0]?.icon?.asset?.src}
        prices={(product.price ?? []).map((price) =>
          [unitOf(price), price.figure].join(' ').trim(),
        )}
        onPress={() => onPress(product)}
      />
    )}
  />
);

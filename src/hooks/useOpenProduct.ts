import type { MarketProduct } from '#/api/market';
import { useRouter } from './navigation';

/** Opens a product's page from a list of a market. The page's back arrow returns to the list. */
export function useOpenProduct(page: 'ProductDetail' | 'BEXAProductDetail' = 'ProductDetail') {
  const router = useRouter();
  return (product: MarketProduct) =>
    router.push(page, {
      selectedItem: product.slug,
      productService: product.requiresInstallation,
      listed: product,
    });
}

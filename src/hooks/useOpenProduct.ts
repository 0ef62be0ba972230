import type { MarketProduct } from '#/api/market';
import { useRouter } from './navigation';

/** Leads from a list of a market to a product's page, whose arrow leads back to the list. */
export function useOpenProduct(page: 'ProductDetail' | 'BEXAProductDetail' = 'ProductDetail') {
  const router = useRouter();
  return (product: MarketProduct) =>
    router.push(page, {
      selectedItem: product.slug,
      productService: product.requiresInstallation,
      listed: product,
    });
}

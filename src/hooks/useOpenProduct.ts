import type { MarketProduct } from '#/api/market';
import { useRouter } from './navigation';

/** Leads from a list of the mini market to a product's page, whose arrow leads back to the list. */
export function useOpenProduct() {
  const router = useRouter();
  return (product: MarketProduct) =>
    router.push('ProductDetail', {
      selectedItem: product.slug,
      productService: product.requiresInstallation,
      listed: product,
    });
}

import { useState } from 'react';

import type { MarketProduct } from '#/api/market';
import type { TextKey } from '#/i18n/types';
import { orders, type SortBy, sortProducts } from '#/utils/market';
import { useRouter } from './navigation';

/** The order of a list of products, which the person chooses on a screen of its own. */
export function useOrder() {
  const router = useRouter();
  const [sortBy, setSortBy] = useState<SortBy>(4);
  return {
    /** Names the order. */
    label: orders.find((order) => order.sortBy === sortBy)!.tx satisfies TextKey,
    sort: (products: readonly MarketProduct[]) => sortProducts(products, sortBy),
    async choose() {
      const chosen = await router.openForResult<{ sortBy: SortBy }>('ViewOption');
      if (chosen) setSortBy(chosen.sortBy);
    },
  };
}

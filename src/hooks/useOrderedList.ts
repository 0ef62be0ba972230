import { useState } from 'react';

import type { MarketProduct } from '#/api/market';
import type { TextKey } from '#/i18n/types';
import { orders, type SortBy, sortProducts } from '#/utils/marketView';
import { useRouter } from './navigation';
import { type ReadPage, usePagedList } from './usePagedList';

/** How many pages are loaded before a sorted list shows, so that it begins with the cheapest product, or the oldest. */
const most = 10;

const firstPages =
  (read: ReadPage<MarketProduct>): ReadPage<MarketProduct> =>
  async (part) => {
    if (part > 1) return read(part + most - 1);
    const rows: MarketProduct[] = [];
    for (let page = 1; page <= most; page++) {
      const answer = await read(page);
      rows.push(...(answer?.rows ?? []));
      if (!answer?.more) return { rows, more: false };
    }
    return { rows, more: true };
  };

/** A list of products. The user chooses its order on a separate screen. */
export function useOrderedList(read: ReadPage<MarketProduct>, choice?: unknown) {
  const router = useRouter();
  const [sortBy, setSortBy] = useState<SortBy>(4);
  // The market itself sends the newest products first.
  const isSorted = sortBy !== 4;
  const list = usePagedList(isSorted ? firstPages(read) : read, `${choice} ${isSorted}`);
  return {
    list: { ...list, rows: sortProducts(list.rows, sortBy) },
    order: {
      /** The text key of the order. */
      label: orders.find((order) => order.sortBy === sortBy)!.tx satisfies TextKey,
      async choose() {
        const chosen = await router.openForResult<{ sortBy: SortBy }>('ViewOption');
        if (chosen) setSortBy(chosen.sortBy);
      },
    },
  };
}

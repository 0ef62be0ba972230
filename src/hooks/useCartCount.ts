import type { Market } from '#/api/market';
import { countCart } from '#/store/carts';
import { useFreshContent } from './useContent';

/**
 * Counts the products in a market's cart each time the screen comes to the front, and when the network is back. Each new
 * value of `again` counts them once more.
 */
export const useCartCount = (market: Market, again?: unknown) =>
  void useFreshContent(() => countCart(market), { again, fresh: true });

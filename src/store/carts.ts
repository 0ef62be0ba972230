import type { Market, MarketCart } from '#/api/market';
import { marketApis } from '#/api/markets';
import { hasCode } from '#/utils/values';
import { root } from './actions';
import { isSignedIn } from './selectors';
import { getStore } from './store';

/** Whether a user is signed in for whom the market can keep a cart. */
export function hasCart(market: Market) {
  const state = getStore()!.getState();
  return market === 'miniMarket' ? isSignedIn(state) : !!state.bexaMarketAuth.token;
}

/** Shows the number of products on the icons of a cart. */
export function showCount(market: Market, count: number) {
  const counted =
    market === 'miniMarket' ? root.updateMiniMarketCartCounters : root.updateBEXACartCounters;
  getStore()!.dispatch(counted(count));
}

/**
 * Asks a market how many products are in the cart. Returns the cart. Without an answer it returns undefined, and the
 * icons keep their number.
 */
export async function countCart(market: Market): Promise<MarketCart | undefined> {
  if (!hasCart(market)) return undefined;
  const api = marketApis[market];
  const { message, cartJson = {} } = await api.getCart({}).catch(() => ({}) as never);
  if (!hasCode(message, 1425, 1426)) return undefined;
  const cart = hasCode(message, 1426) ? cartJson : { totalItems: 0 };
  if (cart.totalItems !== undefined) showCount(market, cart.totalItems);
  return cart;
}

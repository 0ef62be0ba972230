import type { Market } from '#/api/market';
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

/** Asks a market how many products are in the cart. Without an answer the icons keep their number. */
export async function countCart(market: Market) {
  if (!hasCart(market)) return;
  const api = marketApis[market];
  const { message, cartJson } = await api.getCart({}).catch(() => ({}) as never);
  const count = hasCode(message, 1425) ? 0 : hasCode(message, 1426) && cartJson?.totalItems;
  if (count !== false && count !== undefined) showCount(market, count);
}

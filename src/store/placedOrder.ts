import type { CartItem, MarketCart, MarketOrder, ShippingStatus } from '#/api/market';
import { miniMarketApi } from '#/api/miniMarketApi';
import { expectCode } from '#/utils/answers';
import { entriesOf } from '#/utils/cartView';
import type { Outcome } from '#/utils/paymentOutcome';
import { together } from '#/utils/together';
import { hasCode } from '#/utils/values';
import { storage } from './storage';

/**
 * The mini market keeps a checkout open after its payment, until the app closes it. So the app remembers
 * the order that it has sent to the payment page. Otherwise the buyer could pay it once more.
 */
interface Placed {
  /** The `_id`s of the entries in the checkout. */
  entries: string[];
  /** The slugs of their products. */
  products: string[];
  /** The ids of the orders that the buyer had before. Missing when they could not be read. */
  before?: string[];
  isPaid?: boolean;
}

const key = 'placedOrder';
const idsOf = (entries: CartItem[]) => entries.map(({ _id }) => _id).sort();

/**
 * Reads the checkout. The market has no fixed code for "there is none", so any code but the good one means that, and
 * then the result is undefined. An answer without a code, or to a refused sign-in, tells nothing.
 */
export async function readCheckout(): Promise<MarketCart | undefined> {
  const { message, cartJson } = await miniMarketApi.getCheckoutItems();
  if (hasCode(message, 1426) && cartJson) return cartJson;
  if (message == null || hasCode(message, 1426, 1005, 2152)) throw new Error();
  return undefined;
}

/** The orders in one state. More than three pages would delay the payment, and a new order is on the first one. */
async function ordersIn(shippingStatus: ShippingStatus) {
  const orders: MarketOrder[] = [];
  for (let page = 1; page <= 3; page++) {
    const request = { shippingStatus, limit: 10, page };
    const { result } = expectCode(await miniMarketApi.getOrderHistory(request), 1726);
    orders.push(...(result?.docs ?? []));
    if (page >= Number(result?.pages ?? 0)) break;
  }
  return orders;
}

/** The buyer's orders: placed, on their way or received. A merchant may send a parcel before the buyer is back. */
const readOrders = async () => (await Promise.all(([0, 2, 3] as const).map(ordersIn))).flat();

/** Call it before the payment page opens. */
export async function rememberOrder(checkout: MarketCart) {
  const entries = entriesOf(checkout);
  const products = entries.map(({ productId }) => productId);
  const placed: Placed = { entries: idsOf(entries), products };
  const earlier = await storage.readJson<Placed>(key);
  // The buyer tries to pay the same checkout again. The orders from before the first try are still the right ones.
  if (earlier?.before && String(earlier.entries) === String(placed.entries)) return;
  const orders = await readOrders().catch(() => readOrders().catch(() => undefined));
  placed.before = orders?.map(({ orderId }) => orderId);
  await storage.writeJson(key, placed);
}

/** Call it when the payment page has reported the payment. */
export async function rememberPaid() {
  const placed = await storage.readJson<Placed>(key);
  if (placed) await storage.writeJson(key, { ...placed, isPaid: true });
}

/**
 * Finds out whether the order is paid: since the payment page opened, the market has made a new order of its products.
 */
export async function outcomeOfOrder(): Promise<Outcome> {
  const { before, products = [] } = (await storage.readJson<Placed>(key)) ?? {};
  if (!before) return 'unknown';
  const isPaid = (await readOrders())
    .filter(({ orderId }) => !before.includes(orderId))
    .some(({ details }) => details?.some(({ productId }) => products.includes(productId)));
  return isPaid ? 'paid' : 'unknown';
}

/**
 * Closes the checkout if its order has been paid. Resolves to undefined if it is not paid, to "known" if the buyer
 * knows that it is, and otherwise to "news".
 */
export const closePaidCheckout = together(async () => {
  const placed = await storage.readJson<Placed>(key);
  if (!placed) return undefined;
  const checkout = await readCheckout();
  // The checkout is closed, or the buyer has opened another one meanwhile, which must stay.
  if (String(idsOf(entriesOf(checkout ?? {}))) !== String(placed.entries)) {
    await storage.remove(key);
    return undefined;
  }
  if (!placed.isPaid && (await outcomeOfOrder()) !== 'paid') return undefined;
  await rememberPaid();
  // After a failure, the next call tries again.
  const answer = await miniMarketApi.cancelCheckoutCart({}).catch(() => undefined);
  if (hasCode(answer?.message, 1970)) await storage.remove(key);
  return placed.isPaid ? 'known' : 'news';
});

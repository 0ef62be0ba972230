import type { CartItem, MarketCart } from '#/api/market';
import { miniMarketApi } from '#/api/miniMarketApi';
import { expectCode } from '#/utils/answers';
import { entriesOf } from '#/utils/cartView';
import type { Outcome } from '#/utils/paymentOutcome';
import { hasCode } from '#/utils/values';
import { storage } from './storage';

/**
 * The mini market keeps a checkout open after its payment, until the app closes it. So the app remembers
 * the order that it has sent to the payment page. Otherwise the buyer could pay it once more.
 */
interface Placed {
  /** The `_id`s of the entries in the checkout. */
  entries: string[];
  /** The orders that the buyer had before. Missing when they could not be read. */
  before?: string[];
  isPaid?: boolean;
}

const key = 'placedOrder';
const idsOf = (entries: CartItem[]) => entries.map(({ _id }) => _id).sort();

/** The ids of the orders that are not shipped yet. */
async function openOrders() {
  const ids: string[] = [];
  for (let page = 1; page <= 10; page++) {
    const request = { shippingStatus: 0, limit: 10, page } as const;
    const { result } = expectCode(await miniMarketApi.getOrderHistory(request), 1726);
    ids.push(...(result?.docs ?? []).map(({ orderId }) => orderId));
    if (page >= Number(result?.pages ?? 0)) break;
  }
  return ids;
}

/** Call it before the payment page opens. */
export async function rememberOrder(checkout: MarketCart) {
  const placed: Placed = { entries: idsOf(entriesOf(checkout)) };
  const earlier = await storage.readJson<Placed>(key);
  // After a first try, the orders from before that try count.
  if (earlier?.before && String(earlier.entries) === String(placed.entries)) return;
  placed.before = await openOrders().catch(() => undefined);
  await storage.writeJson(key, placed);
}

/** Call it when the payment page has reported the payment. */
export async function rememberPaid() {
  const placed = await storage.readJson<Placed>(key);
  if (placed) await storage.writeJson(key, { ...placed, isPaid: true });
}

/** Finds out whether the order is paid: the market has then made a new order since the payment page opened. */
export async function outcomeOfOrder(): Promise<Outcome> {
  const { before } = (await storage.readJson<Placed>(key)) ?? {};
  const isPaid = !!before && (await openOrders()).some((id) => !before.includes(id));
  return isPaid ? 'paid' : 'unknown';
}

async function close() {
  const placed = await storage.readJson<Placed>(key);
  if (!placed) return undefined;
  const { cartJson = {} } = await miniMarketApi.getCheckoutItems();
  // The checkout is closed, or the buyer has opened another one meanwhile, which must stay.
  if (String(idsOf(entriesOf(cartJson))) !== String(placed.entries)) {
    await storage.remove(key);
    return undefined;
  }
  if (!placed.isPaid && (await outcomeOfOrder()) !== 'paid') return undefined;
  await rememberPaid();
  // After a failure, the next call tries again.
  const answer = await miniMarketApi.cancelCheckoutCart({}).catch(() => undefined);
  if (hasCode(answer?.message, 1970)) await storage.remove(key);
  return placed.isPaid ? 'known' : 'news';
}

let closing: ReturnType<typeof close> | undefined;

/**
 * Closes the checkout if its order has been paid. Resolves to undefined if it is not paid, and to "news" if
 * the buyer does not know yet that it is.
 */
export const closePaidCheckout = () =>
  (closing ??= close().finally(() => {
    closing = undefined;
  }));

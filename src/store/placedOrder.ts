import type { MarketCart } from '#/api/market';
import { miniMarketApi } from '#/api/miniMarketApi';
import { Refusal } from '#/utils/answers';
import { entriesOf } from '#/utils/cartView';
import { marketRefusal } from '#/utils/messages';
import { together } from '#/utils/together';
import { hasCode } from '#/utils/values';
import { storage } from './storage';
import { getStore } from './store';

/**
 * The mini market keeps a checkout open after its payment, until the app closes it. So the app remembers which
 * entries it has sent to the payment page, for each user. Otherwise the buyer could pay them once more. Nothing
 * else is concluded: not from the list of orders, and not from a checkout that is missing.
 */
interface Placed {
  /** The `_id`s of the entries. */
  entries: string[];
  /** The payment page has said that they are paid. Otherwise they may be. */
  isPaid?: boolean;
}

const key = 'placedOrder';
const idsOf = (checkout: MarketCart) =>
  entriesOf(checkout)
    .map(({ _id }) => _id)
    .sort();

const buyer = () => String(getStore()!.getState().auth.login?.user.userId ?? '');
const readAll = async () => (await storage.readJson<Record<string, Placed>>(key)) ?? {};
const write = async (placed?: Placed) =>
  storage.writeJson(key, { ...(await readAll()), [buyer()]: placed });

const placedOf = async (checkout: MarketCart) => {
  const placed = (await readAll())[buyer()];
  return placed && String(placed.entries) === String(idsOf(checkout)) ? placed : undefined;
};

/** Call it before the payment page opens, and again when the page has reported the payment. */
export const rememberPlaced = (checkout: MarketCart, isPaid = false) =>
  write({ entries: idsOf(checkout), isPaid });

/** Call it when the payment page has said that nothing was paid. */
export const forgetPlaced = () => write();

/** Whether this checkout was sent to the payment page before, with a result that nobody knows. */
export const wasPlaced = async (checkout: MarketCart) => !!(await placedOf(checkout));

/**
 * Reads the checkout, or resolves to undefined when the market has none. It has no fixed code for that, so any code
 * but the good one means it. An answer without a code tells nothing, nor does a market that is too busy or refuses
 * the sign-in.
 */
export async function readCheckout(): Promise<MarketCart | undefined> {
  const answer = await miniMarketApi.getCheckoutItems();
  const { message, status, cartJson } = answer;
  if (hasCode(message, 1426) && cartJson) return cartJson;
  const isNoAnswer = message == null || hasCode(message, 1426, 1005, 2152);
  if (isNoAnswer || hasCode(status, 403, 429)) throw new Refusal(marketRefusal(answer));
  return undefined;
}

/** Closes the buyer's checkout at the market if it is paid. Resolves to true then. */
export const closePaidCheckout = together(async () => {
  if (!(await readAll())[buyer()]?.isPaid) return false;
  const checkout = await readCheckout();
  // The buyer may have opened another one meanwhile, which must stay.
  if (!checkout || !(await placedOf(checkout))) return false;
  // After a failure, the next call tries again.
  const answer = await miniMarketApi.cancelCheckoutCart({}).catch(() => undefined);
  if (hasCode(answer?.message, 1970)) await forgetPlaced();
  return true;
});

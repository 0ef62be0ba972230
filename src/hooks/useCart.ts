import { useRef, useState } from 'react';

import type { CartItem, Market, MarketCart } from '#/api/market';
import { marketApis } from '#/api/markets';
import { showCount } from '#/store/carts';
import { grantedAtMarket, made, says } from '#/utils/answers';
import { hasCode } from '#/utils/values';
import { cartNo } from './useAddToCart';
import { useCheckOut } from './useCheckOut';
import { useSwap } from './useSwap';
import { useTask } from './useTask';

/** A change that the user has made in the cart. */
interface Change {
  /** Sends the requests of the change, all together. Each one fails when the market refuses it. */
  send: () => Promise<unknown>[];
  /** Returns the entry as it looks after the change. Used until the cart has been read again. */
  draw: (entry: CartItem) => CartItem;
}

const drawn = (cart: MarketCart, changes: Change[]): MarketCart => ({
  ...cart,
  merchantProducts: Object.fromEntries(
    Object.entries(cart.merchantProducts ?? {}).map(([key, { itemsJson = [], ...group }]) => [
      key,
      {
        ...group,
        itemsJson: itemsJson.map((entry) => changes.reduce((now, { draw }) => draw(now), entry)),
      },
    ]),
  ),
});

/**
 * The user's cart at a market, and the changes to it. Each change is sent to the market; then
 * the whole cart is read again, also after a refusal. A change made while a request runs shows
 * at once, and is sent afterwards.
 */
export function useCart(market: Market) {
  const api = marketApis[market];
  const [cart, setCart] = useState<MarketCart>();
  const [failed, setFailed] = useState(false);
  /** Changes that are not sent yet. */
  const waiting = useRef<Change[]>([]);
  /** Changes made since the cart was last read. */
  const [shown, setShown] = useState<Change[]>([]);
  /** Until the market has carried out all changes. Its refusal is news then; a reading that fails is not. */
  const [isChanging, setChanging] = useState(false);
  const reading = useRef<Promise<unknown>>(undefined);

  const readNow = async () => {
    const { message, cartJson = {} } = grantedAtMarket(await api.getCart({}), 1426, 1425);
    const found = hasCode(message, 1426) ? cartJson : { checkedOut: cartJson.checkedOut };
    setCart(found);
    setShown([...waiting.current]);
    showCount(market, found.totalItems ?? 0);
    return found;
  };
  /** Readings run one after the other, so that an old answer never replaces a newer one. */
  const read = () => {
    const next = (reading.current ?? Promise.resolve()).then(readNow, readNow);
    reading.current = next;
    return next;
  };

  const carryOut = async (change: Change) => {
    const answers = await Promise.allSettled(change.send());
    const refused = answers.find((answer) => answer.status === 'rejected');
    if (!refused) return;
    await read().catch(() => {});
    // "Retry" sends this change first.
    waiting.current.unshift(change);
    throw refused.reason;
  };
  const [load, loading, failure] = useTask(
    async () => {
      do {
        while (waiting.current.length) await carryOut(waiting.current.shift()!);
        await read();
      } while (waiting.current.length);
      setChanging(false);
    },
    {
      reads: !isChanging,
      onFailure: 'retry',
      leave: () => {
        waiting.current = [];
        setShown([]);
        setChanging(false);
        setFailed(true);
      },
    },
  );
  const change = (next: Change) => {
    waiting.current.push(next);
    setShown((before) => [...before, next]);
    setChanging(true);
    return load();
  };

  const [remove, removing] = useTask((entries: CartItem[]) =>
    change({
      // 1427: the entry is gone already, which is what we want.
      send: () =>
        entries.map(async ({ _id }) =>
          grantedAtMarket(await api.removeCartItem({ itemId: _id }), 1961, 1427),
        ),
      draw: (entry) => entry,
    }),
  );
  const { swap, swapping } = useSwap(market, { cart, read });
  const { checkingOut, ...toCheckout } = useCheckOut(market, { cart, read, load });

  const tick = (entries: CartItem[], on: boolean) => {
    const send = on ? api.selectCartSingleItem : api.untick;
    const codes = on ? [1943] : [1957, 1998];
    const ids = entries.map(({ _id }) => _id);
    return change({
      send: () => ids.map(async (itemId) => grantedAtMarket(await send({ itemId }), ...codes)),
      draw: (entry) => (ids.includes(entry._id) ? { ...entry, selected: on } : entry),
    });
  };
  const tickMerchant = (merchantEmail: string, on: boolean) => {
    const send = on ? api.selectCartMerchantProducts : api.untickMerchant;
    return change({
      send: () => [send({ merchantEmail }).then((answer) => grantedAtMarket(answer, 1948))],
      draw: (entry) => (entry.merchantEmail === merchantEmail ? { ...entry, selected: on } : entry),
    });
  };
  /** Adds or removes one piece. After a lost answer the request is not repeated, because it could count twice. */
  const count = ({ _id }: CartItem, by: 1 | -1) => {
    const send = by > 0 ? api.cartItemIncreaseQuantity : api.cartItemDecreaseQuantity;
    return change({
      send: () => [made(send({ itemId: _id }), (answer) => says(answer, 1436), cartNo)],
      draw: (entry) =>
        entry._id === _id ? { ...entry, quantity: Number(entry.quantity) + by } : entry,
    });
  };

  return {
    /** Undefined until it is loaded. */
    cart: cart && shown.length ? drawn(cart, shown) : cart,
    /** The cart could not be loaded, and no request is running. */
    missing: failed && !cart && !loading,
    /** Why the last reading or change has failed. */
    failure,
    load,
    /** Only reads the cart, for an action that needs it to be exactly as shown. */
    read,
    tick,
    tickMerchant,
    count,
    remove,
    swap,
    ...toCheckout,
    /** "light" while changes are being sent: the user may go on tapping. */
    busy: removing || swapping || checkingOut || (!!cart && loading && 'light'),
  } as const;
}

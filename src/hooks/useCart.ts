import { useRef, useState } from 'react';

import type { ApiAnswer } from '#/api/client';
import type { CartChoice, CartItem, Market, MarketCart } from '#/api/market';
import { marketApis } from '#/api/markets';
import { showCount } from '#/store/carts';
import { expectCode } from '#/utils/answers';
import { addedEntry, entriesOf } from '#/utils/cartView';
import { hasCode } from '#/utils/values';
import { confirmed } from './confirmed';
import { choiceOf, expectCart, type Swap, useAddToCart } from './useAddToCart';
import { useCheckOut } from './useCheckOut';
import { useTask } from './useTask';

interface OpenSwap extends Swap {
  isDone: boolean;
  /** The entry that is in the cart now: the new one, or after a failure the old one, perhaps with a new `_id`. */
  own?: CartItem;
  onEnd?: (isDone: boolean, own?: CartItem) => void;
}

/** A change that the user has made in the cart. */
interface Change {
  /** The requests of the change, sent together. `done` has the codes that mean success. */
  send: () => Promise<ApiAnswer>[];
  done: number[];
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
  const { swapEntry, putBack } = useAddToCart(market);
  const [cart, setCart] = useState<MarketCart>();
  const [failed, setFailed] = useState(false);
  /** Changes that are not sent yet. */
  const waiting = useRef<Change[]>([]);
  /** Changes made since the cart was last read. */
  const [shown, setShown] = useState<Change[]>([]);
  /**
   * A replacement that has just been tried. The next reading makes sure that one of the two entries, `own`, is
   * in the cart.
   */
  const open = useRef<OpenSwap>(undefined);
  const reading = useRef<Promise<unknown>>(undefined);

  const fetchCart = async () => {
    const { message, cartJson = {} } = expectCode(await api.getCart({}), 1426, 1425);
    return hasCode(message, 1426) ? cartJson : { checkedOut: cartJson.checkedOut };
  };
  /**
   * Finds out which of the two entries is in the cart, and ticks it if the old one was ticked. The new one can
   * be there even after a refusal or a lost answer. When neither is, the old one is put back.
   */
  const settle = async (swap: OpenSwap, found: MarketCart) => {
    const { entry, choice, others } = swap;
    let now = found;
    swap.own = addedEntry(now, choice, others);
    if (swap.own) swap.isDone = true;
    if (!swap.isDone) {
      const quantity = Math.min(entry.quantity, entry.stock);
      const again = { ...choiceOf(entry), quantity };
      const old = () =>
        entriesOf(now).find(({ _id }) => _id === entry._id) ?? addedEntry(now, again, others);
      if (!old() && quantity > 0) {
        await putBack(again, !!entry.requiresInstallation);
        now = await fetchCart();
      }
      swap.own = old();
    }
    open.current = undefined;
    if (!swap.own || swap.own.selected || !entry.selected) return now;
    expectCode(await api.selectCartSingleItem({ itemId: swap.own._id }), 1943);
    return fetchCart();
  };
  const readNow = async () => {
    let found = await fetchCart();
    const swapped = open.current;
    if (swapped) found = await settle(swapped, found);
    setCart(found);
    swapped?.onEnd?.(swapped.isDone, swapped.own);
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
    const answers = await Promise.allSettled(
      change.send().map(async (request) => expectCart(await request, ...change.done)),
    );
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
    },
    {
      onFailure: 'retry',
      leave: () => {
        waiting.current = [];
        setShown([]);
        setFailed(true);
      },
    },
  );
  const change = (next: Change) => {
    waiting.current.push(next);
    setShown((before) => [...before, next]);
    return load();
  };

  /** 1427: the entry is gone already, which is what we want. */
  const [remove, removing] = useTask((entries: CartItem[]) =>
    change({
      send: () => entries.map(({ _id }) => api.removeCartItem({ itemId: _id })),
      done: [1961, 1427],
      draw: (entry) => entry,
    }),
  );
  const [swap, swapping] = useTask(
    async (entry: CartItem, choice: CartChoice, onEnd?: OpenSwap['onEnd']) => {
      const others = entriesOf(cart ?? {}).filter(({ _id }) => _id !== entry._id);
      const next: OpenSwap = { entry, choice, others, isDone: false, onEnd };
      let failure: unknown;
      try {
        if (!(await swapEntry(next))) return;
        next.isDone = true;
      } catch (thrown) {
        failure = thrown;
      }
      open.current = next;
      await read();
      if (!next.isDone) throw failure;
    },
  );

  const { checkingOut, ...toCheckout } = useCheckOut(market, { cart, read, load });

  const tick = (entries: CartItem[], on: boolean) => {
    const send = on ? api.selectCartSingleItem : api.untick;
    const ids = entries.map(({ _id }) => _id);
    return change({
      send: () => ids.map((itemId) => send({ itemId })),
      done: on ? [1943] : [1957, 1998],
      draw: (entry) => (ids.includes(entry._id) ? { ...entry, selected: on } : entry),
    });
  };
  const tickMerchant = (merchantEmail: string, on: boolean) => {
    const send = on ? api.selectCartMerchantProducts : api.untickMerchant;
    return change({
      send: () => [send({ merchantEmail })],
      done: [1948],
      draw: (entry) => (entry.merchantEmail === merchantEmail ? { ...entry, selected: on } : entry),
    });
  };
  /** Adds or removes one piece. After a lost answer the request is not repeated, because it could count twice. */
  const count = ({ _id }: CartItem, by: 1 | -1) => {
    const send = by > 0 ? api.cartItemIncreaseQuantity : api.cartItemDecreaseQuantity;
    return change({
      send: () => [confirmed(send({ itemId: _id }), () => {})],
      done: [1436],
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

import { useRef, useState } from 'react';

import type { ApiAnswer } from '#/api/client';
import type { CartChoice, CartItem, Market, MarketCart } from '#/api/market';
import { marketApis } from '#/api/markets';
import { showCount } from '#/store/carts';
import { expectCode } from '#/utils/answers';
import { entryWith } from '#/utils/cartView';
import { hasCode } from '#/utils/values';
import { confirmed } from './confirmed';
import { choiceOf, type Swap, useCart } from './useCart';
import { useTask } from './useTask';

/** Something that was tapped in a cart. */
interface Change {
  /** The requests go out together; `done` are the codes of a success. */
  send: () => Promise<ApiAnswer>[];
  done: number[];
  /** How an entry looks until the cart has been read again. */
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
 * A person's cart as the market keeps it, and what one does with it: each change is sent there, then the whole
 * is read anew, also after a refusal. What is tapped while an answer is due shows at once and is sent after it.
 */
export function useOwnCart(market: Market) {
  const api = marketApis[market];
  const { swapEntry, settleSwap } = useCart(market);
  const [cart, setCart] = useState<MarketCart>();
  const [failed, setFailed] = useState(false);
  /** Tapped and not sent yet. */
  const waiting = useRef<Change[]>([]);
  /** Tapped since the cart was read. */
  const [shown, setShown] = useState<Change[]>([]);
  /** An entry that was to make way for another: the next reading sees to it that one of them is there. */
  const open = useRef<Swap & { isDone: boolean }>(undefined);
  const reading = useRef<Promise<unknown>>(undefined);

  const fetchCart = async () => {
    const { message, cartJson = {} } = expectCode(await api.getCart({}), 1426, 1425);
    return hasCode(message, 1426) ? cartJson : { checkedOut: cartJson.checkedOut };
  };
  /** Whichever of the two entries lies in the cart takes over the tick. */
  const settle = async (swap: NonNullable<typeof open.current>, found: MarketCart) => {
    const { entry, choice } = swap;
    swap.isDone = swap.isDone || (await settleSwap(swap, found));
    open.current = undefined;
    const now = await fetchCart();
    const own = entryWith(now, swap.isDone ? choice : choiceOf(entry));
    if (!own || own.selected || !entry.selected) return now;
    expectCode(await api.selectCartSingleItem({ itemId: own._id }), 1943);
    return fetchCart();
  };
  const readNow = async () => {
    let found = await fetchCart();
    if (open.current) found = await settle(open.current, found);
    setCart(found);
    setShown([...waiting.current]);
    showCount(market, found.totalItems ?? 0);
    return found;
  };
  /** One reading follows the other, so that an old answer never takes the place of a new one. */
  const read = () => {
    const next = (reading.current ?? Promise.resolve()).then(readNow, readNow);
    reading.current = next;
    return next;
  };

  const carryOut = async (change: Change) => {
    const answers = await Promise.allSettled(
      change.send().map(async (request) => expectCode(await request, ...change.done)),
    );
    const refused = answers.find((answer) => answer.status === 'rejected');
    if (!refused) return;
    await read().catch(() => {});
    // "Retry" begins with it.
    waiting.current.unshift(change);
    throw refused.reason;
  };
  const [load, loading] = useTask(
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

  /** What is gone already (1427) is as it was asked for. */
  const [remove, removing] = useTask((entries: CartItem[]) =>
    change({
      send: () => entries.map(({ _id }) => api.removeCartItem({ itemId: _id })),
      done: [1961, 1427],
      draw: (entry) => entry,
    }),
  );
  const [swap, swapping] = useTask(
    async (entry: CartItem, choice: CartChoice, onSwapped?: () => void) => {
      const other = entryWith(cart ?? {}, choice);
      const held = other && other._id !== entry._id ? other.quantity : 0;
      const next = { entry, choice, held, isDone: false };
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
      onSwapped?.();
    },
  );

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
  /** One more or one less; sent again after a lost answer, it could count twice. */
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
    /** Undefined until it is known. */
    cart: cart && shown.length ? drawn(cart, shown) : cart,
    /** Nothing is known of it, and nothing is on its way. */
    missing: failed && !cart && !loading,
    load,
    /** Reads the cart alone, for what depends on it being as it is shown. */
    read,
    tick,
    tickMerchant,
    count,
    remove,
    swap,
    /** "light" while only taps are on their way, which more may follow. */
    busy: removing || swapping || (loading && (cart ? 'light' : true)),
  } as const;
}

import { useRef } from 'react';

import type { CartChoice, CartItem, Market, MarketCart } from '#/api/market';
import { marketApis } from '#/api/markets';
import { grantedAtMarket, madeAtMarket } from '#/utils/answers';
import { addedEntry, entriesOf } from '#/utils/cartView';
import { choiceOf, useAddToCart } from './useAddToCart';
import { useOnFocus } from './useOnFocus';
import { useTask } from './useTask';

interface Swap {
  entry: CartItem;
  choice: CartChoice;
  /** The other entries that the cart had before. */
  others: CartItem[];
  isDone: boolean;
}

interface Cart {
  /** The cart as it was last read. */
  cart?: MarketCart;
  /** Reads the cart again. */
  read: () => Promise<MarketCart>;
}

/**
 * Gives an entry of a cart another variant or quantity. The markets can't change an entry, so it is removed, and the
 * new choice is added. When that ends halfway, the old entry is put back.
 */
export function useSwap(market: Market, { cart, read }: Cart) {
  const api = marketApis[market];
  const { add, put, hasAddress } = useAddToCart(market);
  /** The last change, until the cart is known to have one of the two entries. */
  const open = useRef<Swap>(undefined);

  /** Makes sure that the cart has one of the two entries, and that it is ticked if the old one was. */
  const [settle, settling] = useTask(
    async () => {
      if (!open.current) return;
      const { entry, choice, others, isDone } = open.current;
      const old = { ...choiceOf(entry), quantity: Math.min(entry.quantity, entry.stock) };
      const find = (now: MarketCart) =>
        entriesOf(now).find(({ _id }) => _id === entry._id) ??
        addedEntry(now, choice, others) ??
        addedEntry(now, old, others);
      let own = find(await read());
      if (!own && !isDone && old.quantity > 0) {
        await put(old, entry.requiresInstallation);
        own = find(await read());
      }
      open.current = undefined;
      if (!own || own.selected || !entry.selected) return;
      grantedAtMarket(await api.selectCartSingleItem({ itemId: own._id }), 1943);
      await read();
    },
    { onFailure: 'retry' },
  );
  // After "Back", the next visit tries again.
  useOnFocus(() => void (open.current && settle()));

  const [swap, swapping] = useTask(
    async (entry: CartItem, choice: CartChoice, onDone?: () => void) => {
      // Without an address, the market would take the old entry and refuse the new one.
      if (!(await hasAddress(await api.getDefaultAddress({})))) return;
      const others = entriesOf(cart ?? {}).filter(({ _id }) => _id !== entry._id);
      const next = { entry, choice, others, isDone: false };
      const replace = async () => {
        // 1427: the entry is gone already, which is what we want.
        await madeAtMarket(api.removeCartItem({ itemId: entry._id }), 1961, 1427);
        next.isDone = await add(choice, entry.requiresInstallation);
      };
      await replace().finally(() => void (open.current = next));
      await settle();
      if (next.isDone) onDone?.();
    },
    { reload: settle },
  );

  return { swap, swapping: swapping || settling };
}

import { useState } from 'react';

import { bexaMarketApi } from '#/api/bexaMarketApi';
import type { ApiAnswer } from '#/api/client';
import type { CartChoice, CartItem, Market, MarketCart } from '#/api/market';
import { miniMarketApi } from '#/api/miniMarketApi';
import { showCount } from '#/store/carts';
import { expectCode } from '#/utils/answers';
import { entryWith } from '#/utils/cartView';
import { hasCode } from '#/utils/values';
import { confirmed } from './confirmed';
import { choiceOf, useCart } from './useCart';
import { useTask } from './useTask';

/** The markets' functions, which spell two of them in ways of their own. */
const carts = {
  miniMarket: {
    api: miniMarketApi,
    untick: miniMarketApi.unSelectCartSingleItem,
    untickMerchant: miniMarketApi.unSelectCartMerchantProducts,
  },
  bexaMarket: {
    api: bexaMarketApi,
    untick: bexaMarketApi.unselectCartSingleItem,
    untickMerchant: bexaMarketApi.unselectCartMerchantProducts,
  },
};

/**
 * A person's cart as the market keeps it, and what one does with it: each change is sent there, then the whole
 * is read anew, also after a refusal.
 */
export function useOwnCart(market: Market) {
  const { api, untick, untickMerchant } = carts[market];
  const { swapEntry } = useCart(market);
  const [cart, setCart] = useState<MarketCart>();
  const [failed, setFailed] = useState(false);

  const read = async () => {
    const { message, cartJson = {} } = expectCode(await api.getCart({}), 1426, 1425);
    const found = hasCode(message, 1426) ? cartJson : { checkedOut: cartJson.checkedOut };
    setCart(found);
    showCount(market, found.totalItems ?? 0);
    return found;
  };
  const [load, loading] = useTask(async () => void (await read()), {
    onFailure: 'retry',
    leave: () => setFailed(true),
  });

  /** The requests go out together; `done` are the codes of a success. */
  const [change, changing] = useTask(
    async (send: () => Promise<ApiAnswer>[], ...done: number[]) => {
      const answers = await Promise.allSettled(
        send().map(async (request) => expectCode(await request, ...done)),
      );
      const refused = answers.find((answer) => answer.status === 'rejected');
      if (!refused) return load();
      await read().catch(() => {});
      throw refused.reason;
    },
    { onFailure: 'retry' },
  );

  /** Reads the cart after an entry has made way for another, which takes over its tick. */
  const [follow, following] = useTask(
    async (choice: CartChoice, ticked: boolean) => {
      const entry = entryWith(await read(), choice);
      if (!entry || !ticked || entry.selected) return;
      expectCode(await api.selectCartSingleItem({ itemId: entry._id }), 1943);
      await read();
    },
    { onFailure: 'retry' },
  );
  const [swap, swapping] = useTask(
    async (entry: CartItem, choice: CartChoice, onSwapped?: () => void) => {
      const ticked = !!entry.selected;
      const swapped = await swapEntry(entry, choice).catch(async (failure: unknown) => {
        await follow(choiceOf(entry), ticked);
        throw failure;
      });
      if (!swapped) return;
      onSwapped?.();
      await follow(choice, ticked);
    },
  );

  return {
    /** Undefined until it is known. */
    cart,
    /** Nothing is known of it, and nothing is on its way. */
    missing: failed && !cart && !loading,
    load,
    tick(entries: CartItem[], on: boolean) {
      const send = on ? api.selectCartSingleItem : untick;
      const requests = () => entries.map(({ _id }) => send({ itemId: _id }));
      return on ? change(requests, 1943) : change(requests, 1957, 1998);
    },
    tickMerchant(merchantEmail: string, on: boolean) {
      const send = on ? api.selectCartMerchantProducts : untickMerchant;
      return change(() => [send({ merchantEmail })], 1948);
    },
    /** One more or one less; sent again after a lost answer, it could count twice. */
    count({ _id }: CartItem, by: 1 | -1) {
      const send = by > 0 ? api.cartItemIncreaseQuantity : api.cartItemDecreaseQuantity;
      return change(() => [confirmed(send({ itemId: _id }), () => {})], 1436);
    },
    /** What is gone already (1427) is as it was asked for. */
    remove: (entries: CartItem[]) =>
      change(() => entries.map(({ _id }) => api.removeCartItem({ itemId: _id })), 1961, 1427),
    swap,
    busy: loading || changing || following || swapping,
  };
}

import { useRef } from 'react';

import type { ApiAnswer } from '#/api/client';
import type { CartChoice, CartItem, Market } from '#/api/market';
import { marketApis } from '#/api/markets';
import { miniMarketApi } from '#/api/miniMarketApi';
import { countCart } from '#/store/carts';
import { expectCode, isTurnedDown, orFound, refuse } from '#/utils/answers';
import { addedEntry, entriesOf } from '#/utils/cartView';
import { ask } from '#/utils/dialog';
import { hasCode } from '#/utils/values';
import { confirmed } from './confirmed';
import { useRouter } from './navigation';
import { useOnFocus } from './useOnFocus';
import { useText } from './useText';

const addressForms = {
  miniMarket: 'UserDeliveryAddress',
  bexaMarket: 'BEXAUserDeliveryAddress',
} as const;

type Chosen = Pick<
  CartItem,
  'productId' | 'currencyUnit' | 'quantity' | 'colorId' | 'specificationId'
>;

/** Returns the choice that an entry of a cart, or a line of an order, was made from. */
export const choiceOf = (entry: Chosen): CartChoice => ({
  slug: entry.productId,
  currency: entry.currencyUnit ?? 'MYR',
  quantity: entry.quantity,
  colorSlug: entry.colorId ?? '',
  specificationId: entry.specificationId ?? '',
});

/** An `entry` of a cart that `choice` replaces. `others` are the other entries that the cart had before. */
export interface Swap {
  entry: CartItem;
  choice: CartChoice;
  others: CartItem[];
}

/** The same as `expectCode` for a change of the cart. The market has no plain words for its limit. */
export function expectCart<Answer extends ApiAnswer>(answer: Answer, ...codes: number[]) {
  refuse(answer.message, { 1417: 'NoMoreInCart' });
  return expectCode(answer, ...codes);
}

/**
 * Puts products into a market's cart. `add` and `swapEntry` resolve to true when the products are in the
 * cart. A market refuses a user without an address: the user is asked to add one, and the result is false.
 */
export function useAddToCart(market: Market) {
  const translate = useText();
  const router = useRouter();
  const api = marketApis[market];

  /** The cart before the next addition. Read again on each visit, because other pages change it, too. */
  const known = useRef<ReturnType<typeof countCart>>(undefined);
  const count = () => (known.current = countCart(market));
  useOnFocus(() => void (known.current = undefined));

  const askForAddress = async () => {
    const pressed = await ask({
      kind: 'warning',
      title: translate('PleaseAddDefaultAddress'),
      buttons: [translate('AddAddress'), translate('Back')],
    });
    if (pressed === 0) router.open(addressForms[market], { setDefaultAddress: true });
  };

  const put = (choice: CartChoice, isService: boolean) =>
    isService && market === 'miniMarket'
      ? miniMarketApi.addServiceToCart(choice)
      : api.addProductToCart(choice);

  return {
    /** Shows the number of products in the cart. A page that adds some calls it when it comes to the front. */
    count,

    async add(choice: CartChoice, isService = false) {
      const before = (await known.current) ?? (await count());
      const answer = await orFound(
        () => confirmed(put(choice, isService), count),
        async (): Promise<ApiAnswer | undefined> => {
          const now = await count();
          const isThere = before && now && addedEntry(now, choice, entriesOf(before));
          return isThere && { message: 1420 };
        },
      );
      if (hasCode(answer.message, 1411)) {
        await askForAddress();
        return false;
      }
      expectCart(answer, 1420, 1933);
      void count();
      return true;
    },

    /**
     * Removes the entry and adds a new one, because an entry can't be changed. After a failure the cart may
     * have neither: `putBack` repairs that.
     */
    async swapEntry({ entry, choice }: Swap) {
      const address = await api.getDefaultAddress({});
      if (hasCode(address.message, 1411)) {
        await askForAddress();
        return false;
      }
      // 1427: the entry is gone already, which is what we want.
      expectCode(await api.removeCartItem({ itemId: entry._id }), 1961, 1427);
      expectCart(await put(choice, !!entry.requiresInstallation), 1420, 1933);
      return true;
    },

    /** Puts what a failed `swapEntry` has removed back into the cart. */
    async putBack(choice: CartChoice, isService: boolean) {
      await put(choice, isService).catch((failure) => {
        if (!isTurnedDown(failure)) throw failure;
      });
    },
  };
}

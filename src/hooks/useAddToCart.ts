import type { CartChoice, CartItem, Market, MarketCart } from '#/api/market';
import { marketApis } from '#/api/markets';
import { miniMarketApi } from '#/api/miniMarketApi';
import { countCart } from '#/store/carts';
import { expectCode, isTurnedDown } from '#/utils/answers';
import { entryWith } from '#/utils/cartView';
import { ask } from '#/utils/dialog';
import { hasCode } from '#/utils/values';
import { confirmed } from './confirmed';
import { useRouter } from './navigation';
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

/**
 * An `entry` of a cart that `choice` replaces. `held` is how many of that choice the cart has in another
 * entry.
 */
export interface Swap {
  entry: CartItem;
  choice: CartChoice;
  held: number;
}

/**
 * Puts products into a market's cart. `add` and `swapEntry` resolve to true when the products are in the
 * cart. A market refuses a user without an address: the user is asked to add one, and the result is false.
 */
export function useAddToCart(market: Market) {
  const translate = useText();
  const router = useRouter();
  const api = marketApis[market];
  const recount = () => countCart(market);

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
    async add(choice: CartChoice, isService = false) {
      const answer = await confirmed(put(choice, isService), recount);
      if (hasCode(answer.message, 1411)) {
        await askForAddress();
        return false;
      }
      expectCode(answer, 1420, 1933);
      void recount();
      return true;
    },

    /**
     * Removes the entry and adds a new one, because an entry can't be changed. After a failure the cart may
     * have neither: `settleSwap` repairs that.
     */
    async swapEntry({ entry, choice }: Swap) {
      const address = await api.getDefaultAddress({});
      if (hasCode(address.message, 1411)) {
        await askForAddress();
        return false;
      }
      // 1427: the entry is gone already, which is what we want.
      expectCode(await api.removeCartItem({ itemId: entry._id }), 1961, 1427);
      expectCode(await put(choice, !!entry.requiresInstallation), 1420, 1933);
      return true;
    },

    /**
     * Returns whether the new entry is in the cart; it can be, even after a refusal or a lost answer. When
     * neither entry is there, the old one is put back, as far as it is in stock.
     */
    async settleSwap({ entry, choice, held }: Swap, cart: MarketCart) {
      const found = entryWith(cart, choice);
      if (found && found._id !== entry._id && found.quantity === held + choice.quantity)
        return true;
      const old = choiceOf(entry);
      const quantity = Math.min(entry.quantity, entry.stock);
      if (quantity > 0 && !entryWith(cart, old))
        await put({ ...old, quantity }, !!entry.requiresInstallation).catch((failure) => {
          if (!isTurnedDown(failure)) throw failure;
        });
      return false;
    },
  };
}

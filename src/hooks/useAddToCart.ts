import type { ApiAnswer } from '#/api/client';
import type { CartChoice, CartItem, Market } from '#/api/market';
import { marketApis } from '#/api/markets';
import { miniMarketApi } from '#/api/miniMarketApi';
import { translate } from '#/i18n/i18n';
import { countCart } from '#/store/carts';
import { made, marketNo, Refusal, says } from '#/utils/answers';
import { useRouter } from './navigation';
import { useAsk } from './useAsk';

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

/** How a market refuses more pieces. It has no plain words for the limit of an entry. */
export const cartNo = (answer: ApiAnswer) =>
  says(answer, 1417) ? new Refusal(translate('NoMoreInCart')) : marketNo(answer);

/** The market's code for a user without an address, who can't fill a cart. */
const noAddress = 1411;

/** Puts products into a market's cart. */
export function useAddToCart(market: Market) {
  const router = useRouter();
  const ask = useAsk();
  const api = marketApis[market];

  /** Resolves to true unless the market misses an address. The user is asked to add one then. */
  const hasAddress = async (answer: ApiAnswer) => {
    if (!says(answer, noAddress)) return true;
    const pressed = await ask({
      kind: 'warning',
      title: translate('PleaseAddDefaultAddress'),
      buttons: [translate('AddAddress'), translate('Back')],
    });
    if (pressed === 0) router.open(addressForms[market], { setDefaultAddress: true });
    return false;
  };

  /** Sends the products to the market. */
  const put = (choice: CartChoice, isService = false) =>
    isService && market === 'miniMarket'
      ? miniMarketApi.addServiceToCart(choice)
      : api.addProductToCart(choice);

  return {
    hasAddress,
    put,
    /** Resolves to true when the products are in the cart, and to false when the user must add an address first. */
    async add(choice: CartChoice, isService?: boolean) {
      const isRead = (answer: ApiAnswer) => says(answer, 1420, 1933, noAddress);
      const request = made(put(choice, isService), isRead, cartNo);
      const answer = await request.finally(() => void countCart(market));
      return hasAddress(answer);
    },
  };
}

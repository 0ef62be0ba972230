import { bexaMarketApi } from '#/api/bexaMarketApi';
import type { CartChoice, CartItem, Market } from '#/api/market';
import { miniMarketApi } from '#/api/miniMarketApi';
import { countCart } from '#/store/carts';
import { expectCode, Unconfirmed } from '#/utils/answers';
import { hasCode } from '#/utils/values';
import { confirmed } from './confirmed';
import { ask } from '#/utils/dialog';
import { useRouter } from './navigation';
import { useText } from './useText';

const apis = { miniMarket: miniMarketApi, bexaMarket: bexaMarketApi };
const addressForms = {
  miniMarket: 'UserDeliveryAddress',
  bexaMarket: 'BEXAUserDeliveryAddress',
} as const;

type Chosen = Pick<
  CartItem,
  'productId' | 'currencyUnit' | 'quantity' | 'colorId' | 'specificationId'
>;

/** An entry of a cart or a line of an order, as it was chosen. */
export const choiceOf = (entry: Chosen): CartChoice => ({
  slug: entry.productId,
  currency: entry.currencyUnit ?? 'MYR',
  quantity: entry.quantity,
  colorSlug: entry.colorId ?? '',
  specificationId: entry.specificationId ?? '',
});

/**
 * Puts goods into a market's cart. Both functions resolve to yes once they lie there. A market takes nothing
 * from somebody without an address: they are asked for one, and the answer is no.
 */
export function useCart(market: Market) {
  const translate = useText();
  const router = useRouter();
  const api = apis[market];
  const recount = () => countCart(market);

  const askForAddress = async () => {
    const pressed = await ask({
      status: 4,
      title: translate('PleaseAddDefaultAddress'),
      buttons: [translate('AddAddress'), translate('Back')],
    });
    if (pressed === 0) router.open(addressForms[market], { setDefaultAddress: true });
  };

  const send = async (choice: CartChoice, isService: boolean) => {
    const request =
      isService && market === 'miniMarket'
        ? miniMarketApi.addServiceToCart(choice)
        : api.addProductToCart(choice);
    return confirmed(request, recount);
  };

  return {
    async add(choice: CartChoice, isService = false) {
      const answer = await send(choice, isService);
      if (hasCode(answer.message, 1411)) {
        await askForAddress();
        return false;
      }
      expectCode(answer, 1420, 1933);
      void recount();
      return true;
    },

    /**
     * An entry can't be changed, so another one takes its place. When the market refuses that one, the
     * old entry goes back, as many of it as there are.
     */
    async swapEntry(entry: CartItem, choice: CartChoice) {
      const address = await api.getDefaultAddress({});
      if (hasCode(address.message, 1411)) {
        await askForAddress();
        return false;
      }
      const isService = !!entry.requiresInstallation;
      expectCode(await confirmed(api.removeCartItem({ itemId: entry._id }), recount), 1961);
      try {
        expectCode(await send(choice, isService), 1420, 1933);
      } catch (failure) {
        const quantity = Math.min(entry.quantity, entry.stock);
        if (quantity > 0 && !(failure instanceof Unconfirmed))
          await send({ ...choiceOf(entry), quantity }, isService).catch(() => {});
        void recount();
        throw failure;
      }
      void recount();
      return true;
    },
  };
}

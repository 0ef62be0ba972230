import type { CartItem, Market, MarketCart } from '#/api/market';
import { marketApis } from '#/api/markets';
import { madeAtMarket, says } from '#/utils/answers';
import { cartView } from '#/utils/cartView';
import { useAsk } from './useAsk';
import { useTask } from './useTask';
import { useText } from './useText';

export const pendingPayments = 'You have pending payments, please check';

/** What the user has seen of the ticked products. */
const seen = (entries: CartItem[]) =>
  JSON.stringify(
    entries.map(({ _id, quantity, totalItemPrice }) => [_id, quantity, totalItemPrice]),
  );

interface Cart {
  /** The cart as it was last read. */
  cart?: MarketCart;
  /** Reads the cart again. */
  read: () => Promise<MarketCart>;
  /** The same, and tells the user when it fails. */
  load: () => Promise<void>;
}

/** The way from a cart to its checkout. */
export function useCheckOut(market: Market, { cart, read, load }: Cart) {
  const api = marketApis[market];
  const translate = useText();
  const ask = useAsk();

  /** Offers to open the checkout that waits for its payment. */
  const offerPending = async (openCheckout: () => void) => {
    const buttons: [string, string] = [translate('Payments'), translate('Back')];
    if ((await ask({ kind: 'warning', text: pendingPayments, buttons })) === 0) openCheckout();
  };
  /** Moves the ticked products to the checkout, and opens it. */
  const [checkOut, checkingOut] = useTask(
    async (openCheckout: () => void) => {
      // The market checks out what is ticked there, and another phone may have changed that.
      const { ticked } = cartView(await read());
      if (seen(ticked) !== seen(cartView(cart ?? {}).ticked)) {
        const text = translate('CartHasChanged');
        return void (await ask({ kind: 'warning', text, buttons: ['Ok'] }));
      }
      const request = api.checkoutCartSelectedItems({ selection: 1 });
      const answer = await madeAtMarket(request, 1930, 1424);
      return says(answer, 1424) ? offerPending(openCheckout) : openCheckout();
    },
    { onFailure: 'retryLost', reload: load },
  );

  return { offerPending, checkOut, checkingOut };
}

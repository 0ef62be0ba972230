import type { ApiAnswer } from '#/api/client';
import type { CartItem, Market, MarketCart } from '#/api/market';
import { marketApis } from '#/api/markets';
import { expectCode, orFound } from '#/utils/answers';
import { cartView, entriesOf } from '#/utils/cartView';
import { ask } from '#/utils/dialog';
import { hasCode } from '#/utils/values';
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
      const { message } = await orFound(
        async () => expectCode(await api.checkoutCartSelectedItems({ selection: 1 }), 1930, 1424),
        async (): Promise<ApiAnswer | undefined> => {
          const now = await read();
          const isLeft = entriesOf(now).some(({ _id }) => _id === ticked[0]?._id);
          return now.checkedOut && !isLeft ? { message: 1930 } : undefined;
        },
      );
      return hasCode(message, 1424) ? offerPending(openCheckout) : openCheckout();
    },
    { onFailure: 'retryLost', leave: () => void load() },
  );

  return { offerPending, checkOut, checkingOut };
}

import type { MarketCart } from '#/api/market';
import { miniMarketApi } from '#/api/miniMarketApi';
import { useRouter } from '#/hooks/navigation';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { wasPlaced } from '#/store/placedOrder';
import { madeAtMarket } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { useTellClosed } from './useTellClosed';

/** Leaves the checkout after a question. "Yes" puts its products back into the cart; "Back" keeps the checkout. */
export function useCancelCheckout(
  checkout: MarketCart | undefined,
): [leave: () => Promise<void>, cancelling: boolean] {
  const translate = useText();
  const router = useRouter();
  const succeed = useSuccess();
  const tellClosed = useTellClosed();

  const [cancel, cancelling] = useTask(
    async () => {
      // "Checkout cancelled" would sound as if an order that may be paid had ended.
      const mayBePaid = checkout && (await wasPlaced(checkout));
      await madeAtMarket(miniMarketApi.cancelCheckoutCart({}), 1970);
      if (!mayBePaid) await succeed({ words: 'Checkout cancelled' });
      router.back();
      if (mayBePaid) await tellClosed();
    },
    { onFailure: 'retry', leave: router.back },
  );

  const leave = async () => {
    const pressed = await ask({
      kind: 'warning',
      text: 'Do you want to cancel the checkout !',
      buttons: ['Yes', translate('Back')],
      close: true,
    });
    if (pressed === 0) await cancel();
    if (pressed === 1) router.back();
  };
  return [leave, cancelling];
}

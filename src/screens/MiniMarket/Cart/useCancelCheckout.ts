import { miniMarketApi } from '#/api/miniMarketApi';
import { useRouter } from '#/hooks/navigation';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { closePaidCheckout, readCheckout } from '#/store/placedOrder';
import { Refusal } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { marketRefusal } from '#/utils/messages';
import { hasCode } from '#/utils/values';
import { useOrderNotices } from './useOrderNotices';

/** Leaves the checkout after a question. "Yes" puts its products back into the cart; "Back" keeps the checkout. */
export function useCancelCheckout(): [leave: () => Promise<void>, cancelling: boolean] {
  const translate = useText();
  const router = useRouter();
  const succeed = useSuccess();
  const { tellPaid } = useOrderNotices();

  const [cancel, cancelling] = useTask(
    async () => {
      // The payment of an earlier try may have arrived meanwhile. Then there is an order, which this would not cancel.
      const paid = await closePaidCheckout();
      if (paid) {
        router.back();
        return void (paid === 'news' && (await tellPaid()));
      }
      const answer = await miniMarketApi.cancelCheckoutCart({});
      if (hasCode(answer.message, 1970)) await succeed({ words: 'Checkout cancelled' });
      // When the checkout is gone already, perhaps because it was paid, the page just closes.
      else if (await readCheckout()) throw new Refusal(marketRefusal(answer));
      router.back();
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

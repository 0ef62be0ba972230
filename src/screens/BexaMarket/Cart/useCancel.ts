import { bexaMarketApi } from '#/api/bexaMarketApi';
import { useRouter } from '#/hooks/navigation';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { madeAtMarket, says } from '#/utils/answers';
import { confirm } from '#/utils/dialog';

/**
 * Cancels a dealer's checkout after a question: its products go back into the cart, and the page closes. `reload`
 * reads the checkout again after a failure.
 */
export function useCancel(reload: () => void): [cancel: () => Promise<void>, cancelling: boolean] {
  const translate = useText();
  const router = useRouter();
  const succeed = useSuccess();

  const [cancel, cancelling] = useTask(
    async () => {
      const answer = await madeAtMarket(bexaMarketApi.cancelCheckoutCart({}), 1970, 1425);
      // With 1425 the checkout was gone already, perhaps because it was paid. So nothing was cancelled.
      if (says(answer, 1970)) await succeed({ words: 'Order Cancelled' });
      router.back();
    },
    { onFailure: 'retry', reload },
  );
  const askFirst = async () => {
    const text = translate('AreYouSureToCancelCheckout');
    if (await confirm({ kind: 'warning', text })) await cancel();
  };
  return [askFirst, cancelling];
}

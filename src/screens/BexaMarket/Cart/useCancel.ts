import { bexaMarketApi } from '#/api/bexaMarketApi';
import { useRouter } from '#/hooks/navigation';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { expectCode } from '#/utils/answers';
import { confirm } from '#/utils/dialog';
import { hasCode } from '#/utils/values';

/**
 * Cancels a dealer's checkout after a question: its products go back into the cart, and the page closes. After a
 * failure, `reload` reads the checkout again, because it may be cancelled although the answer was lost.
 */
export function useCancel(reload: () => void): [cancel: () => Promise<void>, cancelling: boolean] {
  const translate = useText();
  const router = useRouter();
  const succeed = useSuccess();

  const [cancel, cancelling] = useTask(
    async () => {
      const answer = await bexaMarketApi.cancelCheckoutCart({});
      // The checkout is gone already, perhaps because it was paid. So the page closes without "Order Cancelled".
      if (!hasCode(answer.message, 1425)) {
        expectCode(answer, 1970);
        await succeed({ words: 'Order Cancelled' });
      }
      router.back();
    },
    { onFailure: 'retry', leave: reload },
  );
  const askFirst = async () => {
    const text = translate('AreYouSureToCancelCheckout');
    if (await confirm({ kind: 'warning', text })) await cancel();
  };
  return [askFirst, cancelling];
}

import { bexaMarketApi } from '#/api/bexaMarketApi';
import { useRouter } from '#/hooks/navigation';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { expectCode } from '#/utils/answers';
import { confirm } from '#/utils/dialog';
import { hasCode } from '#/utils/values';

/**
 * Puts what waits in a dealer's checkout back into the cart, once they are sure, and leads there. `reload`
 * reads the checkout again where it stays: it may be gone, though the answer was lost.
 */
export function useCancel(reload: () => void): [cancel: () => Promise<void>, cancelling: boolean] {
  const translate = useText();
  const router = useRouter();
  const succeed = useSuccess();

  const [cancel, cancelling] = useTask(
    async () => {
      const answer = await bexaMarketApi.cancelCheckoutCart({});
      // Nothing waits any more, perhaps because it was paid: nobody is told that it was cancelled.
      if (!hasCode(answer.message, 1425)) {
        expectCode(answer, 1970);
        await succeed('Order Cancelled');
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

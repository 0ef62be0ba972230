import { useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import { ask } from '#/utils/dialog';
import type { LineView } from '#/utils/lineView';
import { hasWallet } from '#/utils/paymentMethods';

/** Returns a function that opens the e-wallet of a line. Lines that can't pay from an e-wallet have none. */
export function useWallet(line?: LineView) {
  const router = useRouter();
  const translate = useText();
  return async () => {
    if (!line || hasWallet(line)) return router.open('TopUpWallet', { Data: line?.number });
    await ask({ kind: 'warning', title: translate('SorryPlan'), buttons: [translate('Back')] });
  };
}

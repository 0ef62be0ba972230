import { useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import { ask } from '#/utils/dialog';
import type { LineView } from '#/utils/lineView';

/** Returns a function that opens the e-wallet of a line. A line with a partner's plan has no e-wallet. */
export function useWallet(line?: LineView) {
  const router = useRouter();
  const translate = useText();
  return async () => {
    if (!line?.isPartner) return router.open('TopUpWallet', { Data: line?.number });
    await ask({ kind: 'warning', title: translate('SorryPlan'), buttons: [translate('Back')] });
  };
}

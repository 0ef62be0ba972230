import { useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import { ask } from '#/utils/dialog';
import type { LineView } from '#/utils/lineView';

/** Leads to the e-wallet of a line, which a partner's offer does not have. */
export function useWallet(line?: LineView) {
  const router = useRouter();
  const translate = useText();
  return async () => {
    if (!line?.isPartner) return router.open('TopUpWallet', { Data: line?.number });
    await ask({ kind: 'warning', title: translate('SorryPlan'), buttons: [translate('Back')] });
  };
}

import { useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { ask } from '#/utils/dialog';

/** Dialogs about a checkout that has closed while the buyer was elsewhere. Both lead to the orders. */
export function useOrderNotices() {
  const translate = useText();
  const router = useRouter();
  const tell = async (kind: 'success' | 'warning', text: TextKey) => {
    const buttons: [string, string] = ['My Order', translate('Back')];
    if ((await ask({ kind, text: translate(text), buttons })) === 0) router.open('PurchaseHistory');
  };
  return {
    tellPaid: () => tell('success', 'OrderPaymentArrived'),
    tellClosed: () => tell('warning', 'OrderNotOpen'),
  };
}

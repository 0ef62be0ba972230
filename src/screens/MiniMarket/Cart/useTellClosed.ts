import { useText } from '#/hooks/useText';
import { ask } from '#/utils/dialog';
import { NavigationService } from '#/utils/navigationService';

/** Returns a function that tells the buyer that a checkout has closed. It may have been paid, so it leads to the orders. */
export function useTellClosed() {
  const translate = useText();
  return async () => {
    const text = translate('OrderNotOpen');
    const buttons: [string, string] = ['My Order', translate('Back')];
    const pressed = await ask({ kind: 'warning', text, buttons, about: 'app' });
    if (pressed === 0) NavigationService.navigate('PurchaseHistory');
  };
}

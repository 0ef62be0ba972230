import { useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import { ask } from '#/utils/dialog';
import { NavigationService } from '#/utils/navigationService';
import { useActivation } from './useActivation';

/** There is no refund for SIM cards from this system. */
export const isRefundable = (source?: string) => source !== 'ORVIASYS';

/** Returns a function that ends a failed activation: it opens the first screen, and offers a refund. */
export function useGiveUp() {
  const router = useRouter();
  const translate = useText();
  const { sim } = useActivation();
  return async () => {
    router.open('SuperApp');
    const pressed = await ask({
      kind: 'error',
      title: 'Error',
      text: translate('ActivationFail'),
      buttons: isRefundable(sim?.source) ? ['OK', 'Refund'] : ['OK'],
      // The sign-in may open over the first screen.
      about: 'app',
    });
    if (pressed === 1) NavigationService.navigate('RefundForm');
  };
}

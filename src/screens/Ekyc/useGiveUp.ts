import { useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import { ask } from '#/utils/dialog';
import { useActivation } from './useActivation';

/** A SIM card from this system is not taken back. */
export const isRefundable = (source?: string) => source !== 'ORVIASYS';

/** Ends an activation that came to nothing: back to the first screen, with the offer of a refund. */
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
    });
    if (pressed === 1) router.open('RefundForm');
  };
}

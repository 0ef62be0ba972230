import type { PurchaseReward } from '#/api/paymentApi';
import { ask } from '#/utils/dialog';
import { NavigationService } from '#/utils/navigationService';
import { useText } from './useText';

/** Shows the reward that came with a payment. Resolves to true when the user goes to their rewards. */
export function useReward() {
  const translate = useText();

  return async ({ is_voucher, value }: PurchaseReward) => {
    const choice = await ask({
      kind: 'success',
      title: translate('Success'),
      text: is_voucher
        ? translate('RewardSuccess')
        : translate('RewardSuccessNonVoucher', { data: value?.data }),
      buttons: is_voucher ? [translate('Back'), translate('GoToReward')] : [translate('Back')],
      about: 'app',
    });
    if (choice === 1) NavigationService.navigate('Reward');
    return choice === 1;
  };
}

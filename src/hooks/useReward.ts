import type { PurchaseReward } from '#/api/paymentApi';
import { ask } from '#/utils/dialog';
import { useRouter } from './navigation';
import { useText } from './useText';

/** Tells of what a payment has brought with it, and resolves to yes when the person goes to see it. */
export function useReward() {
  const translate = useText();
  const router = useRouter();

  return async ({ is_voucher, value }: PurchaseReward) => {
    const choice = await ask({
      status: 1,
      title: translate('Success'),
      text: is_voucher
        ? translate('RewardSuccess')
        : translate('RewardSuccessNonVoucher', { data: value?.data }),
      buttons: is_voucher ? [translate('Back'), translate('GoToReward')] : [translate('Back')],
    });
    if (choice === 1) router.open('Reward');
    return choice === 1;
  };
}

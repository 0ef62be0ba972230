import type { SubscriberLine } from '#/api/dashboardApi';
import { findLine } from '#/hooks/findLine';
import { useRouter } from '#/hooks/navigation';
import { usePayment } from '#/hooks/payments/usePayment';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { root } from '#/store/actions';
import { currentUser } from '#/store/selectors';
import { ask } from '#/utils/dialog';
import type { LineView } from '#/utils/lineView';
import type { Method } from '#/utils/paymentMethods';
import { isYes } from '#/utils/values';
import { usePlanGate } from '../usePlanGate';
import type { SeasonPassPackage } from './packages';
import { passPayment } from './passPayment';

interface Choice {
  pass: SeasonPassPackage;
  recipient: string;
  /** The user's own line that gets the pass. Undefined for another number, whose line is read first. */
  card?: SubscriberLine;
  method: Method;
  payer?: LineView;
}

/** Buys a season pass, after the user has confirmed and the line's plan allows it. */
export function usePassPurchase(clear: (isPaid: boolean) => void) {
  const translate = useText();
  const router = useRouter();
  const dispatch = useAppDispatch();
  const user = useAppSelector(currentUser);
  const donating = useAppSelector((state) => state.root.buyDataDonate);
  const isUnlimited = useAppSelector((state) => isYes(state.root.unlimitedData?.UnlimitedData));
  const turnAway = usePlanGate('ConfirmUnlimitedSeasonPass', isUnlimited);

  const { pay, paying } = usePayment({
    clear,
    leave() {
      if (!donating) return;
      dispatch(root.updateBuyDataDonate(false));
      router.open('Home');
    },
  });

  const [buy, buying] = useTask(async ({ recipient, card, ...choice }: Choice) => {
    const sure = await ask({
      title: translate('ConfirmPurchase'),
      text: translate('SeasonPassNote2', { msisdn: recipient }),
      buttons: [translate('Confirm'), translate('Cancel')],
    });
    if (sure !== 0) return;
    const line = card ?? (await findLine(recipient, translate('InvalidMobileNumber')));
    if (line.SubscriberInfo?.plan === 'K150_FC') return turnAway();
    const name = card?.SubscriberInfo?.name || choice.payer?.name || '';
    await pay(passPayment({ ...choice, line, name, user }));
  });

  return { buy, buying: buying || paying };
}

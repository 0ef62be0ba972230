import { usePayment } from '#/hooks/payments/usePayment';
import { atGateway } from '#/hooks/payments/ways';
import { useAppSelector } from '#/hooks/useAppStore';
import { useGameOffer } from '#/hooks/useGameOffer';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { currentUser, fullName } from '#/store/selectors';
import { Refusal } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { successText } from '#/utils/messages';
import { type Method, methods } from '#/utils/paymentMethods';
import { gameDataOf } from '#/utils/queries';
import {
  type AddOn,
  fromLine,
  orderFor,
  packText,
  type Purchase,
  successOf,
  withPoints,
} from './addOns';

/**
 * Asks the user to confirm, and buys the chosen pack for a line: `const [buy, buying] = …`. Calls `clear`
 * after a purchase, and when its result is unknown: the user must then choose again.
 */
export function useAddOnPurchase(msisdn: string, isPrepaid: boolean, clear: () => void) {
  const translate = useText();
  const offerGame = useGameOffer();
  const { pay, paying } = usePayment({ clear });
  const userName = fullName(useAppSelector(currentUser));
  const subName = useAppSelector(
    ({ root }) => root.lineNumberProfile[0]?.data?.SubscriberInfo?.name,
  );

  const carryOut = (purchase: Purchase, method: Method) => {
    const success = translate(successOf(purchase));
    const sale = { lines: [msisdn], quotas: true, success, button: 'Back' } as const;
    if (!isPrepaid && method !== methods.airtime) {
      const order = orderFor(purchase, method, userName);
      const by = atGateway(order, { purchase: 'dataAddOn', refused: translate('AddOnFailed') });
      return pay({ ...sale, by });
    }
    if (purchase.addOn.kind === 'points') {
      const by = withPoints(purchase);
      const done = translate('AddOnPrepaidSuccess');
      return pay({ ...sale, by, success: (answer) => successText(answer, done) });
    }
    return pay({
      ...sale,
      by: fromLine(purchase, subName),
      after: ({ data }) => data?.game_url && offerGame(gameDataOf(data.game_url), true),
    });
  };

  const [buy, buying] = useTask(async (addOn: AddOn | undefined, method: Method | undefined) => {
    if (!/^\d+$/.test(msisdn)) throw new Refusal(`• ${translate('InvalidRecipientNumber')}`);
    if (!addOn) throw new Refusal(`• ${translate('EmptyPackage')}`);
    const answer = await ask({
      title: translate('Confirm'),
      text: `${translate('ConfirmAddOnMessage')}\n\n${packText(addOn, translate)}`,
      buttons: [translate('Yes'), translate('No')],
    });
    if (answer !== 0) return;
    if (method === undefined) throw new Refusal(translate('SelectPayment'));
    await carryOut({ addOn, msisdn, isPrepaid }, method);
  });
  return [buy, buying || paying] as const;
}

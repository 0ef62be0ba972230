import { readBalances } from '#/hooks/carriedOut';
import { useAppSelector } from '#/hooks/useAppStore';
import { useGameOffer } from '#/hooks/useGameOffer';
import { useGateway } from '#/hooks/useGateway';
import { usePurchase } from '#/hooks/usePurchase';
import { useSuccess } from '#/hooks/useSuccess';
import { useText } from '#/hooks/useText';
import { refreshLines } from '#/store/lines';
import { currentUser } from '#/store/selectors';
import { storage } from '#/store/storage';
import { Refusal, Unconfirmed } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { type Method, methods } from '#/utils/paymentMethods';
import { gameDataOf } from '#/utils/queries';
import {
  type AddOn,
  buyFromLine,
  orderFor,
  priceText,
  type Purchase,
  redeem,
  successOf,
} from './addOns';

/**
 * Asks the user to confirm, and buys the chosen pack for a line: `const [buy, buying] = …`. Calls `clear`
 * when the outcome of a payment is unknown: the user must then choose again.
 */
export function useAddOnPurchase(msisdn: string, isPrepaid: boolean, clear: () => void) {
  const translate = useText();
  const gateway = useGateway();
  const success = useSuccess();
  const offerGame = useGameOffer();
  const { firstName = '', lastName = '' } = useAppSelector(currentUser) ?? {};
  const subName = useAppSelector(
    ({ root }) => root.lineNumberProfile[0]?.data?.SubscriberInfo?.name,
  );

  const carryOut = async (purchase: Purchase, method: Method) => {
    const { addOn } = purchase;
    if (!isPrepaid && method !== methods.airtime) {
      const order = orderFor(purchase, method, `${firstName} ${lastName}`);
      const { outcome } = await gateway.order(order, {
        purchase: 'dataAddOn',
        refused: translate('AddOnFailed'),
      });
      if (outcome === 'unknown') clear();
      if (outcome !== 'paid') return;
      void refreshLines();
      await success(successOf(purchase), 'Back');
      return;
    }

    if (addOn.kind === 'points') {
      const { message } = await redeem(purchase);
      await storage.write('reloadLines', 'true');
      void refreshLines();
      await success({ words: String(message ?? '') }, 'Back');
      return;
    }

    const { data } = await buyFromLine(purchase, subName);
    if (isPrepaid) await storage.write('reloadLines', 'true');
    void readBalances(msisdn);
    await success(successOf(purchase), 'Back');
    if (data?.game_url) await offerGame(gameDataOf(data.game_url), true);
  };

  return usePurchase(async (addOn: AddOn | undefined, method: Method | undefined) => {
    if (!/^\d+$/.test(msisdn)) throw new Refusal(`• ${translate('InvalidRecipientNumber')}`);
    if (!addOn) throw new Refusal(`• ${translate('EmptyPackage')}`);
    const answer = await ask({
      title: translate('Confirm'),
      text: `${translate('ConfirmAddOnMessage')}\n\n${addOn.label} - ${priceText(addOn, translate)}`,
      buttons: [translate('Yes'), translate('No')],
    });
    if (answer !== 0) return;
    if (method === undefined) throw new Refusal(translate('SelectPayment'));
    await carryOut({ addOn, msisdn, isPrepaid }, method).catch((failure) => {
      if (failure instanceof Unconfirmed) clear();
      throw failure;
    });
  });
}

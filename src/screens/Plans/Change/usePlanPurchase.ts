import type { ApiAnswer } from '#/api/client';
import type { SubscriberLine } from '#/api/dashboardApi';
import { type FamilyAddonPaymentOrder, paymentApi } from '#/api/paymentApi';
import { type FamilyAddonPack, planChangeApi, type PlanChangeOffer } from '#/api/planChangeApi';
import { AppConstants } from '#/config/appConstants';
import { carriedOut, readBalances } from '#/hooks/carriedOut';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useGateway } from '#/hooks/useGateway';
import { usePurchase } from '#/hooks/usePurchase';
import { useSuccess } from '#/hooks/useSuccess';
import { useText } from '#/hooks/useText';
import { currentUser } from '#/store/selectors';
import { accepted, Refusal, Unconfirmed } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { lineView } from '#/utils/lineView';
import { refusalOf, refusalText } from '#/utils/messages';
import { methods } from '#/utils/paymentMethods';
import { isYes } from '#/utils/values';
import { useChangePayment } from './useChangePayment';

const { actionCodes, orderType } = AppConstants;

/**
 * Buys a plan, or data for a family, and then opens the line's account. The requests depend on the line and
 * on the payment method. For a postpaid line that pays at the gateway, a quotation opens first.
 */
export function usePlanPurchase(line: SubscriberLine) {
  const router = useRouter();
  const translate = useText();
  const succeed = useSuccess();
  const gateway = useGateway();
  const person = useAppSelector(currentUser);
  const { pay, paying, order, leave, clear, method, setMethod } = useChangePayment(line);
  const { msisdn, orderFrom, paymentMethod } = order;
  const { isPrepaid } = lineView(line);
  const byAirtime = method === methods.airtime;

  const finish = async (words: unknown) => {
    void readBalances(msisdn);
    await succeed({ words: String(words ?? '') }, 'Back');
    if (router.isInFront()) leave();
  };

  const warn = async (answer: ApiAnswer) => {
    const text = refusalText(answer);
    await ask({ title: translate('Warning'), text, buttons: [translate('OK')] });
  };

  const changeByAirtime = async ({ PlanInfo, Price }: PlanChangeOffer) => {
    const change = { isPrepaid, msisdn, plan: PlanInfo, amount: Price };
    if (isPrepaid) {
      accepted(await planChangeApi.COBUpgradeDowngradePlan(change));
      const { data } = await carriedOut(
        msisdn,
        () => planChangeApi.COBconfirmUpgradeDowngradePlan(change),
        (answer) => isYes(answer.data?.status),
      );
      return finish(data?.message);
    }
    accepted(await planChangeApi.requestUpgradeDowngradePlan(change));
    const { message } = await carriedOut(
      msisdn,
      () => planChangeApi.confirmUpgradeDowngradePlan(change),
      ({ status }) => isYes(status),
    );
    return finish(message);
  };

  const leavePrepaid = ({ PlanInfo }: PlanChangeOffer) =>
    pay({
      purchase: 'premiumPlan',
      by: {
        ...order,
        actionKey: actionCodes.cobpToKestrel,
        description: `${line.userType} - COBP to Kestrel ${PlanInfo} Purchase (${msisdn})`,
        planCode: PlanInfo,
      },
      words: { refused: 'Change Plan failed' },
    });

  const quote = async (plan: PlanChangeOffer) => {
    const answer = await planChangeApi.upgradeDowngradePlanImeChangePlanQuotation({
      msisdn,
      planCode: plan.PlanInfo,
    });
    if (!isYes(answer.status) || !answer.data) return warn(answer);
    router.open('UpgradeDowngradePlanTotalPayment', {
      accountData: line,
      selectedPlan: plan,
      selectedPayment: method,
      ipay88Payload: { changePlanQuotation: answer.data },
    });
  };

  const buyPack = async ({ name, code, price }: FamilyAddonPack) => {
    const addon = {
      ProfileId: person?.profileId,
      GroupId: line.SubscriberInfo?.group_id,
      msisdn,
      Amount: price,
    };
    const request = {
      ...addon,
      DataPack: code,
      Method: byAirtime ? 1 : 2,
      OrderFrom: 'KESTREL APP',
      // The service expects this text, also for a real purchase.
      Remarks: 'Test buy Data',
    } as const;
    const send = () => planChangeApi.upgradeDowngradePlanFam(request);
    // An order for the gateway costs nothing until it is paid, so it may be sent again.
    const answer = await (byAirtime
      ? carriedOut(msisdn, send, (said) => isYes(said.status) || !!refusalOf(said))
      : send());
    if (!isYes(answer.status)) return warn(answer);
    const { Error: refused, Status } = answer.data?.FpCreateOrderAddonResult ?? {};
    if (refused) throw new Refusal([refused, Status].filter(Boolean).join('\n\n'));
    if (byAirtime) return finish(Status);

    const { outcome } = await gateway.order<FamilyAddonPaymentOrder>(
      {
        ...addon,
        DataPack: name,
        Method: 2,
        OrderFrom: orderFrom,
        Remarks: `Data Add-on ${name}`,
        actionKey: actionCodes.FamPlanData,
        OrderType: orderType.payBill,
        paymentMethod,
        gstAmount: 0,
      },
      { send: paymentApi.ePaymentCreateOrderAddon },
    );
    if (outcome === 'unknown') clear();
    if (outcome === 'paid') await finish('Payment Successful');
  };

  const [purchase, purchasing] = usePurchase(
    async (choice: PlanChangeOffer | FamilyAddonPack) => {
      try {
        if ('code' in choice) await buyPack(choice);
        else if (byAirtime) await changeByAirtime(choice);
        else await (isPrepaid ? leavePrepaid(choice) : quote(choice));
      } catch (failure) {
        if (failure instanceof Unconfirmed) clear();
        throw failure;
      }
    },
    { onFailure: 'retry', exit: translate('Cancel') },
  );

  return { purchase, purchasing: purchasing || paying, method, setMethod };
}

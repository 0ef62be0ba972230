import type { ApiAnswer } from '#/api/client';
import type { SubscriberLine } from '#/api/dashboardApi';
import { paymentApi } from '#/api/paymentApi';
import { type FamilyAddonPack, planChangeApi, type PlanChangeOffer } from '#/api/planChangeApi';
import { AppConstants } from '#/config/appConstants';
import { useRouter } from '#/hooks/navigation';
import { tellCancelled } from '#/hooks/payments/tellCancelled';
import { atGateway, directly, type Steps } from '#/hooks/payments/ways';
import { useAppSelector } from '#/hooks/useAppStore';
import { useAsk } from '#/hooks/useAsk';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { currentUser } from '#/store/selectors';
import { accepted, Refusal } from '#/utils/answers';
import type { Question } from '#/utils/dialog';
import { lineView } from '#/utils/lineView';
import { refusalOf, refusalText, successText } from '#/utils/messages';
import { methods } from '#/utils/paymentMethods';
import { isYes } from '#/utils/values';
import { useChangePayment } from './useChangePayment';

const { actionCodes, orderType } = AppConstants;

/**
 * Buys a plan, or data for a family. The requests depend on the line and on the payment method. For a postpaid
 * line that pays at the gateway, a quotation opens first.
 */
export function usePlanPurchase(line: SubscriberLine) {
  const router = useRouter();
  const translate = useText();
  const ask = useAsk();
  const person = useAppSelector(currentUser);
  const { pay, paying, order, leave, method, setMethod } = useChangePayment(line);
  const { msisdn, orderFrom, paymentMethod } = order;
  const { isPrepaid, isFamily } = lineView(line);
  const byAirtime = method === methods.airtime;

  const warn = (answer: ApiAnswer, about?: Question['about']): undefined => {
    const text = refusalText(answer);
    void ask({ title: translate('Warning'), text, buttons: [translate('OK')], about });
  };
  const done = { lines: [msisdn], button: 'Back', after: leave } as const;
  const thanks = translate('RequestAccepted');

  /** A change has two steps. Only the second one carries it out. */
  const changeByAirtime = ({ PlanInfo, Price }: PlanChangeOffer) => {
    const change = { isPrepaid, msisdn, plan: PlanInfo, amount: Price };
    const confirm = isPrepaid
      ? directly(() => planChangeApi.COBconfirmUpgradeDowngradePlan(change), {
          isPaid: ({ data }) => isYes(data?.status),
        })
      : directly(() => planChangeApi.confirmUpgradeDowngradePlan(change));
    const by = async (steps: Steps) => {
      accepted(
        await (isPrepaid
          ? planChangeApi.COBUpgradeDowngradePlan(change)
          : planChangeApi.requestUpgradeDowngradePlan(change)),
      );
      return confirm(steps);
    };
    return pay({ ...done, by, success: (answer) => successText(answer, thanks) });
  };

  const leavePrepaid = ({ PlanInfo }: PlanChangeOffer) => {
    const purchase = {
      ...order,
      actionKey: actionCodes.cobpToKestrel,
      description: `${line.userType} - COBP to Kestrel ${PlanInfo} Purchase (${msisdn})`,
      planCode: PlanInfo,
    };
    const by = atGateway(purchase, { purchase: 'premiumPlan', refused: 'Change Plan failed' });
    return pay({ by, lines: [msisdn], unpaid: tellCancelled });
  };

  const [quote, quoting] = useTask(
    async (plan: PlanChangeOffer) => {
      const request = { msisdn, planCode: plan.PlanInfo };
      const answer = await planChangeApi.upgradeDowngradePlanImeChangePlanQuotation(request);
      if (!isYes(answer.status) || !answer.data) return warn(answer);
      router.open('UpgradeDowngradePlanTotalPayment', {
        accountData: line,
        selectedPlan: plan,
        selectedPayment: method,
        ipay88Payload: { changePlanQuotation: answer.data },
      });
    },
    { reads: true, onFailure: 'retry', exit: translate('Cancel') },
  );

  const buyPack = ({ name, code, price }: FamilyAddonPack) => {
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
    /** Resolves to the family service's own answer, or to undefined after a warning. */
    const send = async (steps: Steps) => {
      const sent = () => planChangeApi.upgradeDowngradePlanFam(request);
      const isAnswer = (said: ApiAnswer) => isYes(said.status) || !!refusalOf(said);
      // An order for the gateway costs nothing until it is paid, so it may be sent again.
      const answer = await (byAirtime ? directly(sent, { isPaid: isAnswer })(steps) : sent());
      if (!isYes(answer?.status)) return warn(answer ?? {}, 'app');
      const { Error: refused, Status } = answer?.data?.FpCreateOrderAddonResult ?? {};
      if (refused) throw new Refusal([refused, Status].filter(Boolean).join('\n\n'));
      return { message: Status };
    };
    if (byAirtime) {
      return pay({ ...done, by: send, success: (answer) => successText(answer, thanks) });
    }

    const payment = {
      ...addon,
      DataPack: name,
      Method: 2,
      OrderFrom: orderFrom,
      Remarks: `Data Add-on ${name}`,
      actionKey: actionCodes.FamPlanData,
      OrderType: orderType.payBill,
      paymentMethod,
      gstAmount: 0,
    } as const;
    const toGateway = atGateway(payment, { send: paymentApi.ePaymentCreateOrderAddon });
    const by = async (steps: Steps) => (await send(steps)) && toGateway(steps);
    return pay({ by, lines: [msisdn], unpaid: tellCancelled });
  };

  const purchase = (choice: PlanChangeOffer | FamilyAddonPack) => {
    if (isFamily) return buyPack(choice as FamilyAddonPack);
    const plan = choice as PlanChangeOffer;
    if (byAirtime) return changeByAirtime(plan);
    return isPrepaid ? leavePrepaid(plan) : quote(plan);
  };

  return { purchase, purchasing: quoting || paying, method, setMethod };
}

/*
 * Answers the app's requests to list, quote and carry out plan changes, and sells data packs to
 * family lines. A change passes a check for obstacles on the caller's own line, then a check of
 * the plan, then any payment, and is written to the shared state last, so a refusal at an earlier
 * step leaves the line as it was. The two confirming methods share one implementation and differ
 * just in the envelope of their answer. Family packs skip the obstacle check, since they add quota
 * and leave the plan alone.
 */
import type { PlanChangeOrder, PlanChangeService } from '#/api/planChangeApi';
import { AppConstants } from '#/config/appConstants';
import { familyPacks, postpaidPlans, prepaidPlans } from '../data/plans';
import { addQuota, payFromAirtime } from '../lines/balances';
import { planObstacle, quotation } from '../sales/purchases';
import type { Call, Implementation } from '../service';

const refuse = (message: string) => ({ status: 0, message });
const { upgradeDowngradePlan, FamPlanData } = AppConstants.actionCodes;

/**
 * Gives a text that says why the line can't change its plan, or a falsy value when nothing stands
 * in the way. The line is fetched with ownLine, so a number of another account is rejected before
 * its state is examined.
 */
const obstacle = (call: Call, msisdn: string) => planObstacle(call.state, call.ownLine(msisdn));

/**
 * Matches the plan code exactly and searches the postpaid list alone, so the name of a prepaid
 * plan isn't found here.
 */
const findPlan = ({ plan }: PlanChangeOrder) =>
  postpaidPlans.find(({ PlanInfo }) => PlanInfo === plan);

/** The first step only checks the change. The second step changes the plan and charges the line. */
function request(call: Call, order: PlanChangeOrder) {
  // The obstacle goes first: a line that is already changing gets that reason even if the order
  // names an unknown plan.
  const problem = obstacle(call, order.msisdn);
  if (problem) return refuse(problem);
  return findPlan(order) ? { status: 1 } : refuse('This plan is not available.');
}

/**
 * Returns an error text, or undefined when the change is done. Both confirming methods turn that
 * into their own answer.
 */
function change(call: Call, order: PlanChangeOrder): string | undefined {
  // The check runs again because the confirmation is a separate request: the line may have changed
  // since the first step, or that step may never have been made.
  const asked = request(call, order);
  if ('message' in asked) return asked.message;
  // The price is read from the plan list; the amount in the order isn't used. The plan is sure to
  // exist here, as the check above has just found it.
  const price = Number(findPlan(order)!.Price);
  // Payment comes before the change is noted. If the airtime doesn't cover it, the returned text
  // ends the method and the line keeps its plan.
  const problem = payFromAirtime(call.ownLine(order.msisdn), price);
  if (problem) return problem;
  call.state.notePlanChange(order.msisdn, order.plan);
  call.state.note({
    person: call.person,
    action: upgradeDowngradePlan,
    msisdn: order.msisdn,
    amount: price,
    description: `Change to ${order.plan}`,
  });
  return undefined;
}

const promised = (plan: string) => `Your plan will change to ${plan} within 1 hour.`;

export const planChangeService: Implementation<PlanChangeService> = {
  upgradeDowngradePlanList: () => ({ status: 1, data: { List: postpaidPlans } }),
  upgradeDowngradeFamilyPlanList: () => ({ status: 1, data: { DataList: familyPacks } }),
  luloPlanList: () => ({ status: 1, data: prepaidPlans }),
  luloPrepaidPlanList: () => ({ status: 1, data: prepaidPlans }),

  // Moves a prepaid line to another prepaid plan. No money is taken here, and a request that names
  // no plan means Orvia.
  luloChangePlanRequest(call, { msisdn, planInfo }) {
    const plan = planInfo || 'Orvia';
    const problem = obstacle(call, msisdn);
    if (problem) return refuse(problem);
    // A postpaid line must first pay what it owes, with another request.
    const isPrepaid = call.ownLine(msisdn).userType === 'PREPAID';
    // Both reasons give the same message. The name must equal one in the prepaid list, and that
    // goes for the default name as well.
    if (!isPrepaid || !prepaidPlans.some(({ name }) => name === plan)) {
      return refuse('This plan is not available.');
    }
    call.state.notePlanChange(msisdn, plan);
    return { status: 1, message: promised(plan) };
  },

  // Calculates a quote without changing the line. No quotation for the plan code means that the
  // plan can't be offered.
  upgradeDowngradePlanImeChangePlanQuotation(call, { msisdn, planCode }) {
    const problem = obstacle(call, msisdn);
    if (problem) return refuse(problem);
    const data = quotation(call.ownLine(msisdn), planCode);
    return data ? { status: 1, data } : refuse('This plan is not available.');
  },

  requestUpgradeDowngradePlan: request,
  confirmUpgradeDowngradePlan(call, order) {
    const problem = change(call, order);
    return problem ? refuse(problem) : { status: 1, message: promised(order.plan) };
  },
  COBUpgradeDowngradePlan: request,
  // Here the status sits inside data, unlike in the method above, so a caller has to look one
  // level deeper to notice a refusal.
  COBconfirmUpgradeDowngradePlan(call, order) {
    const message = change(call, order);
    return {
      data: message ? { status: 0, message } : { status: 1, message: promised(order.plan) },
    };
  },

  upgradeDowngradePlanFam(call, { msisdn, DataPack, Method }) {
    // A refusal still has the outer status 1. The app can tell it from a success by the Error
    // field, with the reason in Status.
    const refused = (Status: string) => ({
      status: 1,
      data: { FpCreateOrderAddonResult: { Error: 'Order refused', Status } },
    });
    const line = call.ownLine(msisdn);
    const pack = familyPacks.find(({ code }) => code === DataPack);
    if (!line.SubscriberInfo?.group_id) return refused('This line belongs to no family.');
    if (!pack) return refused('This pack is not available.');
    // The gateway delivers the data after the payment.
    if (Method === 2)
      return { status: 1, data: { FpCreateOrderAddonResult: { Status: 'Waiting' } } };
    // The pack is paid from the airtime of the line before the quota is added, so a failed payment
    // gives no data. Price and volume are converted with Number, and the volume goes to addQuota
    // without scaling.
    const problem = payFromAirtime(line, Number(pack.price));
    if (problem) return refused(problem);
    addQuota(line, { data: Number(pack.volume) });
    call.state.note({
      person: call.person,
      action: FamPlanData,
      msisdn,
      amount: Number(pack.price),
      description: pack.name,
    });
    return {
      status: 1,
      data: { FpCreateOrderAddonResult: { Status: `${pack.name} is on ${msisdn}.` } },
    };
  },

  downgradeToPrepaidQuotation(call, { msisdn }) {
    const problem = obstacle(call, msisdn);
    if (problem) return refuse(problem);
    // A negative balance is quoted as nothing owed: an amount due of 45 gives 45, while -5 gives
    // 0. A line without subscriber details counts as owing 0.
    const owed = Math.max(0, call.ownLine(msisdn).SubscriberInfo?.amountDue ?? 0);
    return { status: 1, data: { OutstandingAmount: owed, ActualOutstandingAmount: owed } };
  },

  // Notes the change without collecting money, so a bill has to be settled beforehand. With 45 due
  // the order is refused and the plan stays.
  downgradeToPrepaidCreateOrder(call, { msisdn, planInfo = 'Orvia' }) {
    const problem = obstacle(call, msisdn);
    if (problem) return refuse(problem);
    if ((call.ownLine(msisdn).SubscriberInfo?.amountDue ?? 0) >= 1) {
      return refuse('Please pay the amount due first.');
    }
    call.state.notePlanChange(msisdn, planInfo);
    return { status: 1, message: promised(planInfo) };
  },
};

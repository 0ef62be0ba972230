/*
 * Runs the plan change service together with the payment service and the payment gateway page
 * against a fresh in-memory state. The cases follow one rule from several sides: whichever entry
 * point is used, a line that may not change gets a refusal. Paid changes begin as an order in the
 * payment service, pass through the gateway by URL, and must then be visible to the plan change
 * service through the shared state.
 */
import { AppConstants } from '#/config/appConstants';
import { gateway } from '../pages/gateway';
import { Call } from '../service';
import { BackendState } from '../state';
import { paymentService } from './payment';
import { planChangeService } from './planchange';

const { upgradeDowngradePlan, downgradeToPrepaid } = AppConstants.actionCodes;
const free = '60198887777'; // owes RM 45
const bound = '60123456789';

/**
 * Each call builds its own state, so a bill paid or a change noted in one test can't reach the
 * next. The state is handed back too, because the gateway and the checks on lines need the same
 * object that the call works on.
 */
function signIn(msisdn: string) {
  const state = new BackendState();
  const { token } = state.openSession(state.personByNumber(msisdn)!);
  return { state, call: new Call(state, token, 'http://localhost:4000') };
}

const order = (msisdn: string, actionKey: number, planCode?: string) => ({
  actionKey,
  planCode,
  msisdn,
  orderFrom: 'KESTRELAPP',
  description: '',
  paymentMethod: 2 as const,
  returnUrl: 'http://localhost:8081/payment-return.html',
});

test.each([
  ['another plan', upgradeDowngradePlan, 'K129', 'RM 196.25'],
  ['prepaid', downgradeToPrepaid, undefined, 'RM 45.00'],
])(
  'a change to %s costs what was quoted, settles the bill, and is the only one',
  async (...row) => {
    // The first cell serves only as the test title. The prepaid row has no plan code, which is why
    // the last message falls back to Orvia.
    const [, action, plan, price] = row;
    const { state, call } = signIn(free);
    const { url } = await paymentService.ePaymentCreateOrder(call, order(free, action, plan));
    // Without a body the gateway only shows its page, so the quoted price can be read before
    // anything is paid. The same URL is then used again with a form body to pay.
    expect((await gateway(state, new URL(url!))).body).toContain(price);
    await gateway(state, new URL(url!), async () => Buffer.from('choice=pay&source=0'));

    expect(state.lines.get(free)!.SubscriberInfo!.amountDue).toBe(0);
    // K150_FC differs from the plan just bought, so the refusal must come from the change that is
    // already noted and not from the choice of plan.
    const change = { isPrepaid: false, msisdn: free, plan: 'K150_FC', amount: 1 };
    expect(await planChangeService.confirmUpgradeDowngradePlan(call, change)).toEqual({
      status: 0,
      message: `This line is changing to ${plan ?? 'Orvia'} already.`,
    });
  },
);

test('a line under contract keeps its plan, whichever way is tried', async () => {
  const { call } = signIn(bound);
  const change = { isPrepaid: false, msisdn: bound, plan: 'K129', amount: 129 };
  // The obstacle has to be found before the plan name is looked at. If a method checked the plan
  // first, its answer could be about an unavailable plan and the contract text would be missing.
  const answers = await Promise.all([
    paymentService.ePaymentCreateOrder(call, order(bound, upgradeDowngradePlan, 'K129')),
    planChangeService.confirmUpgradeDowngradePlan(call, change),
    planChangeService.downgradeToPrepaidQuotation(call, { msisdn: bound }),
    planChangeService.luloChangePlanRequest(call, { msisdn: bound, planInfo: 'LULO' }),
  ]);
  // The answers differ in shape between the two services, so the text is searched in the
  // serialized answer instead of in one field.
  for (const answer of answers) expect(JSON.stringify(answer)).toContain('bound to a contract');
});

test('nobody leaves a bill behind by a change to prepaid', async () => {
  const { call } = signIn(free);
  // Only the shared fields are picked from the order; the action key is set again below, beside
  // the order type.
  const { description, orderFrom, msisdn, paymentMethod } = order(free, downgradeToPrepaid);
  const unpaid = {
    description,
    orderFrom,
    msisdn,
    paymentMethod,
    userName: '',
    gstAmount: 0,
  } as const;
  expect(
    await planChangeService.downgradeToPrepaidCreateOrder(call, {
      ...unpaid,
      actionKey: downgradeToPrepaid,
      orderType: AppConstants.orderType.downgradeToPrepaid,
    }),
  ).toMatchObject({ status: 0 });
  expect(
    await planChangeService.luloChangePlanRequest(call, { msisdn, planInfo: '' }),
  ).toMatchObject({
    status: 0,
  });
});

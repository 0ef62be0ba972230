/*
 * Tests orders at the payment gateway and payments from an e-wallet against a fresh `BackendState`
 * for each case. Gateway tests create an order, send the form of its page and read the status from
 * the address that the page leads to. Wallet tests put the time of a TAC straight into the session
 * instead of requesting a code. Both then compare the balances of three lines with the expected
 * ones, so money that reaches a wrong line shows up too.
 */
import type { PaymentOrder } from '#/api/paymentApi';
import { AppConstants } from '#/config/appConstants';
import { gateway } from '../pages/gateway';
import { Call } from '../service';
import { BackendState } from '../state';
import { paymentService } from './payment';

const { payBill, topUpPrepaid, autoDebit } = AppConstants.actionCodes;
const bill = '60123456789'; // owes RM 128.50 and holds RM 150 in its e-wallet
const prepaid = '60139876543'; // RM 15 of credit and RM 35.60 in its e-wallet
const stranger = '60112223344'; // prepaid, RM 12.50
const returnUrl = 'http://localhost:8081/payment-return.html';

/**
 * Signs in as the person with the number `bill`. `info` and `balances` look the lines up at each
 * call, so they show the state after a payment.
 */
function signIn() {
  const state = new BackendState();
  const session = state.openSession(state.personByNumber(bill)!);
  const call = new Call(state, session.token, 'http://localhost:4000');
  const info = (msisdn: string) => state.lines.get(msisdn)!.SubscriberInfo!;
  const balances = () => [info(bill).amountDue, info(prepaid).MA, info(stranger).MA];
  return { state, session, call, info, balances };
}

/**
 * The order is that of `balances`: the bill due, then the credit of the prepaid line and of the
 * stranger.
 */
const before = [128.5, 15, 12.5];

describe('an order at the gateway', () => {
  // A valid bill payment by card, in which each test replaces just the fields it is about.
  const order = (changes: Partial<PaymentOrder & { returnUrl: string }>) => ({
    actionKey: payBill,
    msisdn: bill,
    amount: 100.1,
    orderFrom: 'KESTRELAPP',
    description: 'A bill',
    paymentMethod: 2 as const,
    returnUrl,
    ...changes,
  });
  const topUp = { actionKey: topUpPrepaid, amount: 10 };
  // Submits the form of the gateway page. The result is the `paymentStatus` in the address to
  // which the page redirects.
  const send = async (state: BackendState, url: string, form: string) => {
    const page = await gateway(state, new URL(url), async () => Buffer.from(form));
    return new URL(page.headers!.Location!).searchParams.get('paymentStatus');
  };

  // The last column holds the balances afterwards. Paying 100.10 of 128.50 leaves 28.40 due, and
  // paying 200 leaves -71.50, which is a credit on the bill. A bound card reports '1' instead of
  // 'true' and moves no money.
  test.each([
    ['pays a bill', {}, 'choice=pay&source=0', 'true', [28.4, 15, 12.5]],
    ['pays more than is due', { amount: 200 }, 'choice=pay&source=0', 'true', [-71.5, 15, 12.5]],
    ['tops up', { ...topUp, msisdn: prepaid }, 'choice=pay&source=0', 'true', [128.5, 25, 12.5]],
    [
      'tops up a stranger',
      { ...topUp, msisdn: stranger },
      'choice=pay&source=0',
      'true',
      [128.5, 15, 22.5],
    ],
    ['binds a card', { actionKey: autoDebit, autoDebit: true }, 'choice=pay&source=0', '1', before],
    ['is cancelled', {}, 'choice=cancel&source=0', 'cancelled', before],
    ['is refused', {}, 'choice=pay&source=1', 'false', before],
  ])('%s, once', async (_, changes, form, status, after) => {
    const { state, call, balances } = signIn();
    const { message, url } = await paymentService.ePaymentCreateOrder(call, order(changes));
    expect(message).toBe(1051);
    // A second press changes nothing, because the order is already decided.
    expect(await send(state, url!, form)).toBe(status);
    // This press asks to pay even where the first one cancelled or failed, so it would move money
    // if an order could be decided twice.
    expect(await send(state, url!, 'choice=pay&source=0')).toBe(status);
    expect(balances()).toEqual(after);
    // A payment or a bound card leaves one record despite the two presses, and an undecided or
    // failed payment leaves none.
    expect(state.activity).toHaveLength(status === 'true' || status === '1' ? 1 : 0);
  });

  // The amounts lie just outside the limits: 9.99 and 1000.01 are one cent off, and 10.005 is
  // 1000.5 cents. A missing amount is read as 0. The top-up case keeps the number `bill`, whose
  // line is not prepaid.
  test.each([
    ['too little', { amount: 9.99 }],
    ['too much', { amount: 1000.01 }],
    ['a fraction of a cent', { amount: 10.005 }],
    ['a negative amount', { amount: -50 }],
    ['no amount', { amount: undefined }],
    ['a top-up of a postpaid line', { actionKey: topUpPrepaid }],
    ['a number that is no line', { msisdn: '60100000000' }],
    ['a purchase that is not known', { actionKey: 999 }],
    ['another site to lead to', { returnUrl: 'http://elsewhere.example/payment-return.html' }],
    ['a script to lead to', { returnUrl: 'javascript:alert(1)//localhost' }],
  ])('is not taken for %s', async (_, changes) => {
    const { state, call } = signIn();
    const answer = await paymentService.ePaymentCreateOrder(call, order(changes));
    expect(answer).toMatchObject({ message: 1052, data: { message: expect.any(String) } });
    // A refusal must come before an order is stored, or its page could still be paid.
    expect(state.orders.size).toBe(0);
  });

  test('waits no longer once its bill is being paid in another way', async () => {
    const { state, session, call, info } = signIn();
    // Each callback runs up to its `await` at once, so both orders are opened here, in this
    // sequence, before the first address is awaited.
    const [first, second] = [order({ amount: 128.5 }), order({ amount: 128.5 })].map(
      async (each) => (await paymentService.ePaymentCreateOrder(call, each)).url!,
    );
    // Opening the second order for the same bill has called off the first.
    expect(await send(state, await first!, 'choice=pay&source=0')).toBe('cancelled');

    session.walletTacs.set(bill, Date.now());
    const wallet = { msisdn: bill, amount: 128.5, currency: 'MYR', description: '' } as const;
    // The wallet pays the whole RM 128.50, which calls off the second order as well. Its page must
    // not pay the bill again, so the amount due stays 0.
    await paymentService.WalletToOWn(call, { ...wallet, isPrepaid: false });
    expect(await send(state, await second!, 'choice=pay&source=0')).toBe('cancelled');
    expect(info(bill).amountDue).toBe(0);
  });
});

// The order claims RM 0.01 for the pass, but the page must ask for the listed RM 35.00. After
// payment the line holds the contents of the pass.
test('a product costs what the list says, and brings what it holds', async () => {
  const { state, call } = signIn();
  const order = {
    actionKey: AppConstants.actionCodes.purchaseSeasonPassPrepaid,
    idProduct: 'SP-30',
    amount: 0.01,
    msisdn: prepaid,
    orderFrom: 'KESTRELAPP',
    description: '',
    paymentMethod: 2 as const,
    returnUrl,
  };
  const { url } = await paymentService.ePaymentCreateOrder(call, order);
  const page = await gateway(state, new URL(url!));
  expect(page.body).toContain('RM 35.00');
  await gateway(state, new URL(url!), async () => Buffer.from('choice=pay&source=0'));
  expect(state.lines.get(prepaid)!.SeasonPass).toEqual({
    data: '42.5 GB',
    minutes: '480',
    SMS: '140',
  });
});

describe('an e-wallet payment', () => {
  // `msisdn` is the line that pays and `tmsisdn` the one that receives. It isn't async, so an
  // error thrown by the service reaches the caller directly and `toThrow` can catch it.
  const pay = (call: Call, msisdn: string, amount: number, tmsisdn: string, isPrepaid: boolean) => {
    const request = {
      msisdn,
      amount,
      tmsisdn,
      isPrepaid,
      currency: 'MYR',
      description: '',
    } as const;
    return paymentService.WalletToOther(call, request);
  };

  // The first try has no TAC and the third finds it used up, so just the second one counts: 150.00
  // - 30.10 = 119.90 in the wallet and 15 + 30.10 = 45.10 of credit.
  test('moves the money once for each TAC of the paying line', async () => {
    const { call, session, info, balances } = signIn();
    expect(await pay(call, bill, 30.1, prepaid, true)).not.toMatchObject({ message: 8013 });

    session.walletTacs.set(bill, Date.now());
    expect(await pay(call, bill, 30.1, prepaid, true)).toMatchObject({ message: 8013 });
    expect(await pay(call, bill, 30.1, prepaid, true)).not.toMatchObject({ message: 8013 });
    expect(info(bill).wallet).toBe('119.90');
    expect(balances()).toEqual([128.5, 45.1, 12.5]);
  });

  // The first amount is one cent above the RM 35.60 in the wallet. The second case asks for a bill
  // payment on a prepaid line.
  test.each([
    ['more than the wallet holds', prepaid, 35.61, stranger, true],
    ['a prepaid line as a bill', bill, 10, stranger, false],
    ['nothing', bill, 0, stranger, true],
  ])('never pays %s', async (_, payer, amount, payee, isPrepaid) => {
    const { call, session, info, balances } = signIn();
    // With a fresh TAC in place, the refusal must come from the payment itself.
    session.walletTacs.set(payer, Date.now());
    expect(await pay(call, payer, amount, payee, isPrepaid)).toMatchObject({
      message_extra: { message: expect.any(String) },
    });
    expect(balances()).toEqual(before);
    expect([info(bill).wallet, info(prepaid).wallet]).toEqual(['150.00', '35.60']);
  });

  // The stranger's line has a fresh TAC, so ownership alone stops the first payment. The second
  // line is the user's own, but its TAC is an hour old.
  test("never pays from somebody else's wallet, nor with an old TAC", async () => {
    const { call, session, balances } = signIn();
    session.walletTacs.set(stranger, Date.now());
    expect(() => pay(call, stranger, 5, prepaid, true)).toThrow('does not belong');
    session.walletTacs.set(bill, Date.now() - 3_600_000);
    expect(await pay(call, bill, 5, prepaid, true)).not.toMatchObject({ message: 8013 });
    expect(balances()).toEqual(before);
  });
});

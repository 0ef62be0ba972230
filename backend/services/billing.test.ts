/*
 * Checks that payments and invoices reach only the person they belong to, and that the address of
 * a bill stops working after a while. Each test sets the clock first and then builds its own
 * BackendState, so that dates are predictable and no data is shared.
 */
import { AppConstants } from '#/config/appConstants';
import { readDocument } from '../pages/documents';
import { Call } from '../service';
import { BackendState } from '../state';
import { billingService } from './billing';
import { selfcareService } from './selfcare';

const aisyah = '60123456789';
const farid = '60198887777';

/**
 * Opens the session directly, without a password or code. The number must belong to a person in
 * the new state.
 */
function signIn(state: BackendState, number: string) {
  const { token } = state.openSession(state.personByNumber(number)!);
  return new Call(state, token, 'http://localhost:4000');
}

// Restores the real clock even after a failed test, so a fixed date cannot leak into the next one.
afterEach(() => void jest.useRealTimers());

test('a payment and its invoice are shown to the person who paid, and to nobody else', async () => {
  // Months count from zero, so this is 20 March 2024.
  jest.useFakeTimers({ now: new Date(2024, 2, 20) });
  const state = new BackendState();
  const payment = { action: AppConstants.actionCodes.payBill, msisdn: aisyah, amount: 28.5 };
  state.note({ person: state.personByNumber(aisyah)!, description: '', ...payment });
  const [call, stranger] = [signIn(state, aisyah), signIn(state, farid)];

  const march = { month: '3', year: '2024', msisdn: aisyah };
  const { data } = await billingService.getBillPaymentByQuery(call, march);
  // The service sends one payment as an object and several as a list; flat makes a list of both.
  // The payment just noted is expected first.
  const [paid, earlier] = [data?.payment ?? []].flat();
  expect(paid).toMatchObject({ amount: 28.5, buyerID: aisyah });
  expect(earlier?.paymentDate).toBe('2024-03-06 09:30');
  // The refusal is thrown at once and not through a promise, so the call is wrapped in a function.
  expect(() => billingService.getBillPaymentByQuery(stranger, march)).toThrow('does not belong');

  for (const orderid of [paid!.paymentID!, earlier!.paymentID!]) {
    expect(await selfcareService.getSelfcareGSTInvoice(call, { orderid })).toMatchObject({
      code: 24078,
    });
    // This service answers a stranger instead of throwing, so the test looks for a missing
    // address.
    const refused = await selfcareService.getSelfcareGSTInvoice(stranger, { orderid });
    expect(refused.data?.data?.url).toBeUndefined();
  }
});

test("a bill's address opens without a session, for a few minutes", async () => {
  jest.useFakeTimers({ now: new Date(2024, 2, 20) });
  const state = new BackendState();
  const call = signIn(state, aisyah);
  const [latest] = (await billingService.invoiceList(call, { msisdn: aisyah })).data!.list!;
  const { invmonth: month, invyear: year, billingCycle: billCycleDay } = latest!;
  const asked = { month, year, billCycleDay, msisdn: aisyah };
  const id = (await billingService.getBillPayment(call, asked)).data!.url!.split('/').pop()!;

  expect(readDocument(state, id).body).toContain('Bill of 15 March 2024');
  // One hour later the same id must give 404. readDocument gets only the state and the id, no
  // session.
  jest.setSystemTime(new Date(2024, 2, 20, 1));
  expect(readDocument(state, id)).toMatchObject({ status: 404 });
});

/*
 * Exercises reloads and saved accounts by calling the service functions directly, with the calls
 * of two signed-in people. Both tests share one BackendState, and each step builds on the orders
 * and accounts that earlier steps left there, so the order of the steps matters.
 */
import type { ReloadRequest } from '#/api/lifestyleApi';
import { Call } from '../service';
import { BackendState } from '../state';
import { lifestyleService } from './lifestyle';

const state = new BackendState();
const [aisyah, daniel] = state.people.map(
  (person) => new Call(state, state.openSession(person).token, 'http://localhost:4000'),
) as [Call, Call];

const reload = (request: Partial<ReloadRequest> = {}): ReloadRequest => ({
  category: 'MobilePIN',
  method: 'SoftPin',
  reloadType: 'Prepaid',
  operator: 'Selara',
  amount: 5.5,
  phoneNumber: '60112223344',
  ...request,
});

const all = { categories: null, status: null, limit: 100, page: 1 };
const listOf = async (call: Call) => (await lifestyleService.getReload(call, all)).data!.items!;

test('a reload costs what its biller sells, is paid once, and brings its PIN to whoever has paid', async () => {
  expect(() => lifestyleService.reloadPrepaid(daniel, reload({ amount: 0.01 }))).toThrow(
    'cannot be paid',
  );
  const { data: order } = await lifestyleService.reloadPrepaid(daniel, reload());
  // An unpaid order stays out of the list until a payment has succeeded or failed.
  expect(await listOf(daniel)).toEqual([]);

  const request = {
    ID: order!.ID,
    callbackURL: 'http://localhost:8081/back.html',
    paymentType: 'Fpx' as const,
  };
  expect(() => lifestyleService.postCheckout(aisyah, request)).toThrow('no such order');
  expect(() => lifestyleService.getSingleReload(aisyah, request)).toThrow('no such order');
  await lifestyleService.postCheckout(daniel, request);
  // The same order is checked out twice, as from two open payment pages, which leaves two entries
  // in state.orders.
  await lifestyleService.postCheckout(daniel, request);
  const [page, other] = [...state.orders.values()];

  // A failed payment can be repeated, a successful one can't.
  page!.fail!();
  expect(await listOf(daniel)).toMatchObject([{ status: 'Payment Failed' }]);
  expect(page!.refuse!()).toBeUndefined();
  page!.pay();
  // This failure comes after the other page's success and must not undo it. Neither page can be
  // used to pay again.
  other!.fail!();
  expect(other!.refuse!()).toBeTruthy();
  expect(() => lifestyleService.postCheckout(daniel, request)).toThrow('has been paid');

  expect(await listOf(daniel)).toMatchObject([{ status: 'Processing', amount: 5.5 }]);
  // Reading the list moves the order on: the first read after the payment shows Processing, the
  // next one Completed with its PIN.
  const [done] = await listOf(daniel);
  expect(done).toMatchObject({ status: 'Completed' });
  expect(done!.successResponse!.data!.pin_data!.pin).toMatch(/^\d{16}$/);
});

test('accounts are kept for their owner, and one of them is the default', async () => {
  const accounts = async (call: Call) =>
    (await lifestyleService.getAccounts(call, { categories: '', limit: 50 })).data!.items!;
  const [first] = await accounts(aisyah);
  const entry = { operator: 'Kilat Fibre', category: 'Broadband' as const, number: 'KF-1001' };
  await lifestyleService.saveAccount(aisyah, { ...entry, isDefault: true });

  // toMatchObject also compares the length of an array, so this fails if an earlier default
  // account keeps its mark.
  expect((await accounts(aisyah)).filter(({ isDefault }) => isDefault)).toMatchObject([
    { number: 'KF-1001' },
  ]);
  expect(await accounts(daniel)).toEqual([]);
  // Knowing the ID of another person's account is not enough to delete or overwrite it.
  expect(() => lifestyleService.deleteFavouriteAccount(daniel, { ID: first!.ID })).toThrow(
    'no such',
  );
  expect(() => lifestyleService.saveAccount(daniel, { ...entry, ID: first!.ID })).toThrow(
    'no such',
  );
});

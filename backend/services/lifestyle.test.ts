import type { ReloadRequest } from '#/api/lifestyleApi';
import { Call } from '../service';
import { State } from '../state';
import { lifestyle } from './lifestyle';

const state = new State();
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
const listOf = async (call: Call) => (await lifestyle.getReload(call, all)).data!.items!;

test('a reload costs what its biller sells, is paid once, and brings its PIN to whoever has paid', async () => {
  expect(() => lifestyle.reloadPrepaid(daniel, reload({ amount: 0.01 }))).toThrow('cannot be paid');
  const { data: order } = await lifestyle.reloadPrepaid(daniel, reload());
  expect(await listOf(daniel)).toEqual([]);

  const request = {
    ID: order!.ID,
    callbackURL: 'http://localhost:8081/back.html',
    paymentType: 'Fpx' as const,
  };
  expect(() => lifestyle.postCheckout(aisyah, request)).toThrow('no such order');
  expect(() => lifestyle.getSingleReload(aisyah, request)).toThrow('no such order');
  await lifestyle.postCheckout(daniel, request);
  await lifestyle.postCheckout(daniel, request);
  const [page, other] = [...state.orders.values()];

  // A payment that fails can be made again; one that was made can't.
  page!.fail!();
  expect(await listOf(daniel)).toMatchObject([{ status: 'Payment Failed' }]);
  expect(page!.refuse!()).toBeUndefined();
  page!.pay();
  other!.fail!();
  expect(other!.refuse!()).toBeTruthy();
  expect(() => lifestyle.postCheckout(daniel, request)).toThrow('has been paid');

  expect(await listOf(daniel)).toMatchObject([{ status: 'Processing', amount: 5.5 }]);
  const [done] = await listOf(daniel);
  expect(done).toMatchObject({ status: 'Completed' });
  expect(done!.successResponse!.data!.pin_data!.pin).toMatch(/^\d{16}$/);
});

test('accounts are kept for their owner, and one of them is the default', async () => {
  const accounts = async (call: Call) =>
    (await lifestyle.getAccounts(call, { categories: '', limit: 50 })).data!.items!;
  const [first] = await accounts(aisyah);
  const entry = { operator: 'Kilat Fibre', category: 'Broadband' as const, number: 'KF-1001' };
  await lifestyle.saveAccount(aisyah, { ...entry, isDefault: true });

  expect((await accounts(aisyah)).filter(({ isDefault }) => isDefault)).toMatchObject([
    { number: 'KF-1001' },
  ]);
  expect(await accounts(daniel)).toEqual([]);
  expect(() => lifestyle.deleteFavouriteAccount(daniel, { ID: first!.ID })).toThrow('no such');
  expect(() => lifestyle.saveAccount(daniel, { ...entry, ID: first!.ID })).toThrow('no such');
});

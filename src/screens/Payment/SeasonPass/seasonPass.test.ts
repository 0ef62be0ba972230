import { post } from '#/api/client';
import type { SubscriberLine } from '#/api/dashboardApi';
import type { SeasonPassProduct } from '#/api/seasonPassApi';
import { payingLine } from '#/utils/paymentMethods';
import { packagesFor } from './packages';
import { passPayment } from './passPayment';

jest.mock('#/api/client', () => {
  const post = jest.fn();
  const service = (group: string) =>
    new Proxy({}, { get: (_, name) => (body: object) => post(`${group}/${String(name)}`, body) });
  return { post, service };
});

const product = (idproduct: string, more: Partial<SeasonPassProduct> = {}): SeasonPassProduct => ({
  allowplan: 0,
  amount: 10,
  idproduct,
  prodcode: `${idproduct}-code`,
  proddesc: `Pass ${idproduct}`,
  ...more,
});

test('a plan has the passes for all lines first, then its own', () => {
  const products = [
    product('postpaid', { allowplan: 2 }),
    product('prepaid', { allowplan: 1 }),
    product('all'),
  ];
  const seen = (plan: string) => packagesFor(plan, products).map(({ idproduct }) => idproduct);
  expect(seen('PREPAID')).toEqual(['all', 'prepaid']);
  expect(seen('POSTPAID')).toEqual(['all', 'postpaid']);
});

test('a package holds whole counters, whether they come as one record, as a list or not at all', () => {
  const [some, none] = packagesFor('PREPAID', [
    product('a', {
      counter: { spcounterdesc: 'Data', counterval: '6.90' },
      gift: { description: 'Tea' },
      groupof: 'Happy',
    }),
    product('b'),
  ]);
  expect(some).toMatchObject({ Data: '6 GB', Mins: '', extra: '0 SMS', ptype: 'H' });
  expect(some!.gift).toEqual([{ description: 'Tea' }]);
  expect(none).toMatchObject({ Data: '0 GB', addon: [], gift: [], ptype: '' });
});

const [pass] = packagesFor('PREPAID', product('HH'), true);
const own: SubscriberLine = {
  msisdn: '60123456789',
  userType: 'POSTPAID',
  SubscriberInfo: { name: 'AISYAH', wallet: '50.00', city: '' },
};
const friend: SubscriberLine = { msisdn: '60112223344', userType: 'PREPAID' };
const buy = (line: SubscriberLine, method: 0 | 1 | 2 | 3) =>
  passPayment({ pass: pass!, line, method, payer: payingLine([own], own.msisdn), name: 'AISYAH' })
    .by;

test('a card pays by an order for the line that gets the package', () => {
  expect(buy(friend, 0)).toEqual({
    actionKey: 47,
    amount: 10,
    orderFrom: 'KESTRELAPP',
    msisdn: '60112223344',
    description: 'PREPAID - Season Pass Pass HH Purchase (60112223344)',
    paymentMethod: 2,
    quantity: 1,
    idProduct: 'HH',
    userName: 'AISYAH',
    isHappyHour: 1,
  });
});

test.each([
  ['for its own line', own, {}],
  ['for a friend', friend, { others: 1, destMsisdn: '60112223344' }],
])('an e-wallet pays %s', async (_, line, receiver) => {
  const road = buy(line, 1);
  if (!('payer' in road) || 'order' in road) throw new Error('This is not an e-wallet.');
  await road.send();
  const [request, body] = jest.mocked(post).mock.lastCall!;
  expect(request).toBe('seasonpass/seasonPassEwallet');
  expect(body).toMatchObject({ msisdn: '60123456789', idProduct: 'HH', ...receiver });
  expect('destMsisdn' in (body as object)).toBe('destMsisdn' in receiver);
});

test('the line pays with its own airtime, and the PIN is sent along', async () => {
  const road = buy(own, 3);
  if (!('order' in road)) throw new Error('This asks for no PIN.');
  await road.send({ ...road.order, pin: '246810' });
  expect(post).toHaveBeenLastCalledWith(
    'seasonpass/seasonPassAirTime',
    expect.objectContaining({
      msisdn: '60123456789',
      paymentMethod: 1,
      city: 'null',
      pin: '246810',
    }),
  );
});

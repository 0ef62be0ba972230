import { post } from '#/api/client';
import type { SubscriberLine } from '#/api/dashboardApi';
import type { SeasonPassProduct } from '#/api/seasonPassApi';
import type { Steps } from '#/hooks/payments/ways';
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
const steps = {
  open: jest.fn(async (page, { payload }) =>
    page === 'PIN' ? { ...payload, pin: '246810' } : { verified: true },
  ),
  visit: jest.fn(async () => ({ paymentStatus: 'true' })),
} as unknown as Steps;
const buy = async (line: SubscriberLine, method: 0 | 1 | 3, answer: object) => {
  jest.mocked(post).mockResolvedValue(answer);
  const payer = payingLine([own], own.msisdn);
  await passPayment({ pass: pass!, line, method, payer, name: 'AISYAH' }).by(steps);
  return jest.mocked(post).mock.lastCall!;
};

test('a card pays by an order for the line that gets the package', async () => {
  const [, order] = await buy(friend, 0, { message: 1051, url: 'https://pay.example/1' });
  expect(order).toEqual({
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
    returnUrl: expect.any(String),
  });
});

test.each([
  ['for its own line', own, {}],
  ['for a friend', friend, { others: 1, destMsisdn: '60112223344' }],
])('an e-wallet pays %s', async (_, line, receiver) => {
  const [request, body] = await buy(line, 1, { code: 8003 });
  expect(request).toBe('seasonpass/seasonPassEwallet');
  expect(body).toMatchObject({ msisdn: '60123456789', idProduct: 'HH', ...receiver });
  expect('destMsisdn' in (body as object)).toBe('destMsisdn' in receiver);
});

test('the line pays with its own airtime, and the PIN is sent along', async () => {
  const [request, body] = await buy(own, 3, { message: 8002 });
  expect(request).toBe('seasonpass/seasonPassAirTime');
  expect(body).toMatchObject({
    msisdn: '60123456789',
    paymentMethod: 1,
    city: 'null',
    pin: '246810',
  });
});

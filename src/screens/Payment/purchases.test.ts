import { post } from '#/api/client';
import type { SubscriberLine } from '#/api/dashboardApi';
import type { Steps } from '#/hooks/payments/ways';
import { translate } from '#/i18n/i18n';
import type { TextKey } from '#/i18n/types';
import { hasWallet, type Method, payingLine } from '#/utils/paymentMethods';
import { type PurchaseChoice, problems, saleOf } from './purchases';

jest.mock('#/api/client', () => {
  const post = jest.fn();
  const service = (group: string) =>
    new Proxy({}, { get: (_, name) => (body: object) => post(`${group}/${String(name)}`, body) });
  return { post, service };
});

const line = (msisdn: string, more: Partial<SubscriberLine> = {}): SubscriberLine => ({
  msisdn,
  userType: 'POSTPAID',
  SubscriberInfo: { wallet: '50.00' },
  ...more,
});
const own = line('60123456789');
const [card, eWallet, banking] = [0, 1, 2] as const;

const choose = (more: Partial<PurchaseChoice>): PurchaseChoice => ({
  purchase: 'payBill',
  msisdn: '60123456789',
  amount: 20,
  method: card,
  payer: payingLine([own], own.msisdn),
  ...more,
});

test.each<[number, Method | undefined, TextKey | undefined]>([
  [10, card, undefined],
  [9.99, banking, 'TheAmountMustBeMoreThanRM10'],
  [9.99, undefined, 'TheAmountMustBeMoreThanRM10'],
  [1000, card, undefined],
  [1000.01, eWallet, 'TheAmountMustBeLessThanRM1000'],
  [0.01, eWallet, undefined],
  [0, eWallet, 'TheAmountMustBeMoreThanRM001'],
  [50, eWallet, undefined],
  [50.01, eWallet, 'WalletTooLow'],
])('RM %p by method %p', (amount, method, text) =>
  expect(problems(choose({ amount, method }), translate).amount).toBe(text && translate(text)),
);

test('a number must be whole, and a method chosen', () => {
  const wrong = problems(choose({ msisdn: '6012345', method: undefined }), translate);
  expect(Object.keys(wrong)).toEqual(['msisdn', 'method']);
});

test('the line selected on the dashboard pays, else the first, unless its plan has no e-wallet', () => {
  const family = line('60165550006', { isFamily: true });
  const partner = line('60165550003', { SubscriberInfo: { offerCode: 'Zimmo Offer' } });
  const lines = [own, family, partner];
  expect(payingLine(lines, 0)?.number).toBe(own.msisdn);
  expect(lines.map(({ msisdn }) => hasWallet(payingLine(lines, msisdn)))).toEqual([
    true,
    false,
    false,
  ]);
});

/** The pages that a payment opens, as used by a user who enters the right code and pays. */
const steps = {
  open: jest.fn(async () => ({ verified: true })),
  visit: jest.fn(async () => ({ paymentStatus: 'true' })),
} as unknown as Steps;
const pay = (more: Partial<PurchaseChoice>) => saleOf(choose(more), 'AISYAH', translate).by(steps);

test('a card or a bank pays by an order, at the page that the service names', async () => {
  jest.mocked(post).mockResolvedValue({ message: 1051, url: 'https://pay.example/1' });
  await pay({ amount: 128.5, method: banking });
  expect(post).toHaveBeenLastCalledWith('payment/ePaymentCreateOrder', {
    actionKey: 1,
    orderType: 400,
    amount: 128.5,
    gstAmount: 0,
    orderFrom: 'KESTRELAPP',
    msisdn: '60123456789',
    description: 'POSTPAID - Kestrel Bill Payment (60123456789)\nAmount = RM128.50',
    paymentMethod: 999,
    userName: 'AISYAH',
    returnUrl: expect.any(String),
  });
  expect(steps.visit).toHaveBeenCalledWith(
    expect.objectContaining({ url: 'https://pay.example/1' }),
  );
});

test.each([
  ["the payer's own bill", 'payBill', '60123456789', 'payment/WalletToOWn', { isPrepaid: false }],
  [
    'the bill of another line',
    'payBill',
    '60112223344',
    'payment/WalletToOther',
    { isPrepaid: false, tmsisdn: '60112223344' },
  ],
] as const)('an e-wallet pays for %s', async (_, purchase, msisdn, request, body) => {
  jest.mocked(post).mockResolvedValue({ message: 8015 });
  await pay({ purchase, msisdn, method: eWallet });
  expect(post).toHaveBeenLastCalledWith(
    request,
    expect.objectContaining({ msisdn: '60123456789', amount: 20, ...body }),
  );
});

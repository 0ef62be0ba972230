/*
 * Checks the rules for happy-hour passes without any network: which product a line is offered,
 * whether a line can take a pass, and what the order contains. The two builders below make
 * products that differ only in `allowplan` and lines that differ only in plan, so each case shows
 * the effect of that one value.
 */
import type { SubscriberLine } from '#/api/dashboardApi';
import type { SeasonPassProduct } from '#/api/seasonPassApi';
import { AppConstants } from '#/config/appConstants';
import { happyHourOffer, happyHourOrder, takesPass } from './happyHour';

/**
 * `prodcode` repeats the `allowplan`, which lets a test tell which of several products with the
 * same id was picked.
 */
const product = (allowplan: number): SeasonPassProduct => ({
  allowplan,
  amount: '3.00',
  idproduct: '42',
  prodcode: `for ${allowplan}`,
  proddesc: 'Happy Hour',
});
const line = (plan: string): SubscriberLine => ({
  msisdn: '60123456789',
  userType: 'PREPAID',
  addInfo: { plan },
  SubscriberInfo: { name: 'AISYAH', city: '' },
});

// For PREPAID, 0 wins over 1, 1 over 2, and 2 alone gives no offer. POSTPAID and an empty plan get
// 2 ahead of 1.
test.each([
  ['PREPAID', [1, 0], 'for 0'],
  ['PREPAID', [2, 1], 'for 1'],
  ['PREPAID', [2], undefined],
  ['POSTPAID', [1, 2], 'for 2'],
  ['', [1, 2], 'for 2'],
])('a line with the plan "%s" gets the offer for it among %j', (plan, kinds, prodcode) => {
  const found = happyHourOffer({ product_code: 42 }, line(plan), kinds.map(product));
  expect(found?.prodcode).toBe(prodcode);
  // The id must match as a whole number: 4 doesn't find '42', though the text begins with it.
  expect(happyHourOffer({ product_code: 4 }, line(plan), kinds.map(product))).toBeUndefined();
});

test('the order and the choice read either form of a line', () => {
  // Drops the nested `SubscriberInfo`, so name and address can only come from the flat fields.
  const { SubscriberInfo: _, ...rest } = line('PREPAID');
  const place = { postalAddress: '1 Jalan Satu', postalCode: '05000', City: 'Alor Setar' };
  const older = { ...rest, customerName: 'AISYAH', ...place };
  const order = happyHourOrder(happyHourOffer({ product_code: 42 }, older, [product(0)])!, older);
  expect(order).toMatchObject({
    subsname: 'AISYAH',
    postalAddr: '1 Jalan Satu',
    city: 'Alor Setar',
  });
  // Empty, null and zero counters still count, because only the presence of the keys matters. The
  // last case has `Data` alone, so neither set of three is complete.
  expect(takesPass({ ...older, Data: '', OffNetSms: null, OffNetCalls: 0 })).toBe(true);
  expect(takesPass({ ...older, SeasonPass: { data: '', minutes: '0', SMS: '0' } })).toBe(true);
  expect(takesPass({ ...older, Data: '6 GB' })).toBe(false);
});

test('the line that gets a pass pays for it', () => {
  const pass = happyHourOffer({ product_code: 42 }, line('POSTPAID'), [product(0)])!;
  const order = happyHourOrder(pass, line('POSTPAID'), { id: '1001', email: 'a@example.com' });
  // The line has an empty city and no address, so all three address fields become the text 'null'.
  // The GST values are not in the product built above; they come with the package that
  // `happyHourOffer` returns.
  expect(order).toEqual({
    action: AppConstants.actionCodes.purchaseSeasonPassKestrel,
    amount: '3.00',
    city: 'null',
    currency: 'MYR',
    description: 'POSTPAID - Season Pass Happy Hour Purchase (60123456789)',
    email: 'a@example.com',
    gst: '0',
    gstCharge: '0.00',
    idproduct: '42',
    is_happy_hour: true,
    msisdn: '60123456789',
    postalAddr: 'null',
    postCode: 'null',
    prodcode: 'for 0',
    qty: 1,
    subscriptionId: undefined,
    subsname: 'AISYAH',
    user_id: '1001',
  });
});

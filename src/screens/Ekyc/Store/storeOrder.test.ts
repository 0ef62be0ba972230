import { emptyForm, deliveryProblems } from './delivery';
import { type OnlineStoreOrder, payloadOf, totalOf } from './storeOrder';

const order: OnlineStoreOrder = {
  packageType: 'prepaid',
  plan: { proddesc: 'Orvia 15GB', amount: '9.90' },
  reload: { proddesc: 'Reload RM10', amount: 10 },
  msisdn: { msisdn: '60112640185' },
  fullname: 'Aisyah Rahman',
  contactnum: '0123456789',
  email: 'aisyah@example.com',
  address: '12 Jalan SS 2/24',
  postcode: '47300',
  city: 'Petaling Jaya',
  states: 'SGR',
  preferrredLang: 'MLY',
  paymentMethod: 0,
};
const kestrel = {
  ...order,
  type: 'e-sim',
  packageType: 'kestrel',
  reload: undefined,
  plan: { proddesc: 'Kestrel 99', amount: 99 },
  paymentMethod: 2,
} as const;

test('a prepaid order pays for the pack, the plan and the reload, to the sen', () => {
  expect(totalOf(order)).toBe(29.9);
  expect(payloadOf(order)).toMatchObject({
    action: 39,
    desc: 'Purchase of Prepaid Plan \nMsisdn: 60112640185\nPlan: Orvia 15GB - RM9.90\nRecharge: Reload RM10\n',
    payment_method: 2,
    is_esim: false,
    order: { state_code: 'SGR', language: 'MLY', msisdn: '60112640185' },
    recharge: [order.reload],
  });
});

test('a Kestrel order pays for the plan alone', () => {
  expect(totalOf(kestrel)).toBe(99);
  const payload = payloadOf(kestrel);
  expect(payload).toMatchObject({
    action: 37,
    desc: 'Purchase of Kestrel E-sim Plan \nMsisdn: 60112640185\nPlan: Kestrel 99(RM99)\n',
    payment_method: 999,
    is_esim: true,
    msisdn_list: [order.msisdn],
  });
  expect(payload).not.toHaveProperty('recharge');
});

test.each([
  [{}, undefined],
  [{ fullname: '  ', states: undefined }, 'Please enter your full name'],
  [{ states: undefined, email: '' }, 'Please select the states'],
  [{ email: 'aisyah@example.com ' }, 'Email not valid. Please Try again'],
  [{ email: 'ais\\yah@example.com' }, 'Email not valid. Please Try again'],
  [{ email: 'aisyah@example.c' }, 'Email not valid. Please Try again'],
  [{ email: 'aisyah@[10.0.0.1]', cemail: 'aisyah@[10.0.0.1]' }, undefined],
  [{ cemail: 'Aisyah@example.com' }, 'Email not same. Please Try again'],
])('the first problem of a delivery form with %j is: %s', (changes, expected) => {
  const form = { ...emptyForm, ...order, cemail: order.email, ...changes };
  expect(Object.values(deliveryProblems(form)).find(Boolean)).toBe(expected);
});

import { amountProblem, guestOrder } from './guestOrder';

test.each([
  ['', undefined],
  ['10', undefined],
  ['1000', undefined],
  ['9', 'Amount must be at least RM 10'],
  ['10.5', 'No decimals are allowed'],
  ['10,50', 'No decimals are allowed'],
])('the amount "%s" has the problem: %s', (amount, problem) => {
  expect(amountProblem(amount)).toBe(problem);
});

test.each([
  ['a bill by card', 'PostpaidPayment', 0, { actionKey: 40, paymentMethod: 2 }],
  ['a top-up by bank', 'PrepaidTopUp', 1, { actionKey: 42, paymentMethod: 999 }],
] as const)('%s is ordered as such', (_, userprodcode, selectedPayment, expected) => {
  const choice = { amount: '50', emailText: 'me@example.com', userNumber: '123456789' };
  expect(guestOrder({ ...choice, userprodcode, selectedPayment })).toMatchObject({
    ...expected,
    amount: 50,
    msisdn: '60123456789',
    description: 'TARVO Fast Payment of 50RM for 60123456789 from KESTRELAPP',
  });
});

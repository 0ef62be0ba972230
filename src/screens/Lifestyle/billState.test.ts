/*
 * Checks with tables of orders how `outcomeOf` judges a payment from the order after and before
 * it, and which orders `isSettled` closes to payment.
 */
import type { ReloadOrder } from '#/api/lifestyleApi';
import { isSettled, outcomeOf } from './billState';

const order = (status?: string, reference?: string) => ({ status, reference }) as ReloadOrder;
const fresh = order('Processing');

// Rows with the same order on both sides give "unknown": a reference or a refusal that was there
// before says nothing about this payment.
test.each([
  ['paid', order('Completed'), fresh],
  ['paid', order('Processing', 'T1'), fresh],
  ['unknown', order('Processing', 'T1'), order('Processing', 'T1')],
  ['unknown', order('Processing', 'T1'), undefined],
  ['over', order('Refunded', 'T1'), fresh],
  ['over', order('Process Failed', 'T1'), undefined],
  ['refused', order('Payment Failed'), fresh],
  ['unknown', order('Payment Failed'), order('Payment Failed')],
  ['unknown', order('Pending'), order('Pending')],
])('%s: %j after %j', (outcome, now, before) => {
  expect(outcomeOf(now, before)).toBe(outcome);
});

test.each([
  [true, order('Processing', 'T1')],
  [true, order('Refunded')],
  [false, fresh],
  [false, order('Payment Failed', 'T1')],
  [false, order('Pending')],
  [false, order()],
])('settled: %s for %j', (settled, one) => {
  expect(isSettled(one)).toBe(settled);
});

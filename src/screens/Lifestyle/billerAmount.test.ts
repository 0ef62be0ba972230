/*
 * Checks `readAmount` with a table of texts against a biller with limits, one that also takes sen,
 * and one with fixed amounts.
 */
import type { BillerOperator } from '#/api/lifestyleApi';
import { readAmount } from './billerAmount';

const free: BillerOperator = {
  name: 'Free',
  ReloadAmountConstraint: [{ minimumReloadAmountInCents: 500, maximumReloadAmountInCents: 10000 }],
};
const exact = { ...free, isPaymentIncludeCents: true };
/**
 * Keeps the limits of `free`, RM 5 to RM 100, so the row with 20 shows that fixed amounts come
 * first: 20 is within the limits but is not sold.
 */
const fixed: BillerOperator = {
  ...free,
  AllowedPinReloadAmount: [{ amountInCents: 1000 }, { amountInCents: 550 }],
};

test.each<[string, BillerOperator, string, number | string | undefined]>([
  ['nothing yet', free, '', undefined],
  ['the least', free, '5', 5],
  ['the most', free, '100', 100],
  ['too little', free, '4', 'Reload amount must be at least RM 5'],
  ['too much', free, '101', 'Reload amount cannot be more than RM 100'],
  ['no number', free, '1,000', 'Only number input is allowed'],
  ['sen where none are taken', free, '12.5', 'Please enter amount in whole number ringgit only'],
  ['sen, to the last one', exact, '12.50', 12.5],
  ['too much by some sen', exact, '100.99', 'Reload amount cannot be more than RM 100'],
  ['parts of a sen', exact, '12.505', 'Please enter two decimals at most'],
  ['one that is sold', fixed, '5.5', 5.5],
  ['one that only another biller sells', fixed, '20', undefined],
  ['a biller that sells nothing', { name: 'None' }, '20', undefined],
])('an amount is read as it stands: %s', (_, biller, text, expected) => {
  const { amount, problem } = readAmount(biller, text);
  // One column holds both results: a number is the amount, a string is the problem, and undefined
  // means that neither was returned.
  expect(amount ?? problem).toBe(expected);
});

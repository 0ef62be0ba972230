import { gatewayOutcome } from './paymentOutcome';

// After "refused" a user pays again, after "paid" they don't. So a wrong outcome costs money.
test.each([
  ['paid, as a top-up counts it', { paymentStatus: '1' }, 'topUp', 'paid'],
  ['a yes that a data add-on does not count', { paymentStatus: '1' }, 'dataAddOn', 'unknown'],
  ['a refusal', { paymentStatus: 'false' }, 'topUp', 'refused'],
  ['a payment that was called off', { paymentStatus: 'cancelled' }, 'topUp', 'cancelled'],
  ['that the bank still checks', { paymentStatus: 'pending' }, 'topUp', 'unknown'],
  ['only some words', { message: 'Transaction Approved' }, 'topUp', 'unknown'],
  ['nothing, since the page was left', undefined, 'topUp', 'unknown'],
] as const)('the gateway says %s', (_, result, purchase, outcome) => {
  expect(gatewayOutcome(result, purchase)).toBe(outcome);
});

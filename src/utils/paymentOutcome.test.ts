import { answerOutcome, gatewayOutcome } from './paymentOutcome';

// After "refused" a user pays again, after "paid" they don't. So a wrong outcome costs money.

test.each([
  ['paid, as a top-up counts it', { paymentStatus: '1' }, 'topUp', 'paid'],
  ['a yes that a data add-on does not count', { paymentStatus: '1' }, 'dataAddOn', 'unknown'],
  ['a refusal', { paymentStatus: 'false' }, 'topUp', 'refused'],
  ['a payment that was called off', { paymentStatus: 'cancelled' }, 'topUp', 'cancelled'],
  ['nothing', {}, 'topUp', 'unknown'],
  ['nothing, since the page was left', undefined, 'topUp', 'unknown'],
] as const)('the gateway says %s', (_, result, purchase, outcome) => {
  expect(gatewayOutcome(result, purchase)).toBe(outcome);
});

test.each([
  ['paid', { message: 8015 }, 'paid'],
  ['paid, in digits under another name', { message: 'success', code: '8003' }, 'paid'],
  ['paid, for another purchase', { message: 8007 }, 'unknown'],
  ['failed', { message: 8016 }, 'refused'],
  ['why not', { message: 9999, message_extra: { message: 'Not enough' } }, 'refused'],
  ['why not, in its message', { message: 'Your e-wallet is blocked.' }, 'refused'],
  ['why not, in its data', { message: 8057, data: { message: 'Used already.' } }, 'refused'],
  ['no', { status: 0 }, 'refused'],
  ['a code that nobody knows', { message: 9999, status: true }, 'unknown'],
  ['something odd', { message: { odd: true } }, 'unknown'],
])('a service says %s', (_, answer, outcome) => {
  expect(answerOutcome(answer as never, [8003, 8013, 8015])).toBe(outcome);
});

test('where only one code means yes, any other is a no, but silence is not', () => {
  const outcomes = [{ message: 8007 }, { message: 8008 }, {}].map((answer) =>
    answerOutcome(answer, [8007], true),
  );
  expect(outcomes).toEqual(['paid', 'refused', 'unknown']);
});

/*
 * Checks which text the user gets for failed requests and for refused answers. The inputs are
 * plain objects shaped like failures or service answers. Many expected texts come from the
 * translations and the tables of result codes, so a new wording there breaks rows here.
 */
import {
  BEXAResponseMessage,
  ecommerceResponseMessage,
  extractExceptionMessage,
  failedResponseMessage,
  marketRefusal,
  refusalText,
  zunoFailedResponseMessage,
} from './messages';

/**
 * The message is the fallback when the body cannot be read.
 */
const answered = (status: number, data?: unknown) => ({
  message: `Request failed with status code ${status}`,
  response: { status, data },
});
/**
 * The general text, `Error500` in the translations.
 */
const server = 'Oops! Looks like we have encountered a problem.\nPlease try again.';

// Keeps the output quiet and records the calls, which the test of the log reads afterwards.
beforeEach(() => jest.spyOn(console, 'debug').mockImplementation());

// With `pin: null`, taking the first text throws, and the failure's own message is used. An empty
// `error` record gives no text at all, and an empty message is returned as it is.
test.each([
  [{ message: 'Network Error' }, 'A network error has occurred. Please try again later.'],
  [answered(400, { message: 'Number is barred' }), 'Number is barred'],
  [answered(500, { message: '' }), ''],
  [
    answered(422, { error: { pin: ['Too short', 'Not digits'], tac: ['Missing'] } }),
    '• Too short\n• Missing\n',
  ],
  [answered(422, { error: {} }), undefined],
  [answered(422, { error: { pin: 'Too short', tac: [] } }), '• Too short\n'],
  [answered(401, { error: 'Unauthorized' }), 'Unauthorized'],
  [answered(422, { error: { pin: null } }), 'Request failed with status code 422'],
  [answered(408, {}), 'Request time out'],
  [{ message: 'timeout of 30000ms exceeded', code: 'ECONNABORTED' }, 'Request time out'],
  [answered(502), server],
  [new Error('Plain'), 'Plain'],
  [undefined, undefined],
])('%j reads %j', (failure, text) => {
  expect(extractExceptionMessage(failure)).toBe(text);
});

test('what the person typed never reaches the log', () => {
  extractExceptionMessage(answered(401, { message: 'Wrong', password: 'Secret123' }));
  expect(JSON.stringify(jest.mocked(console.debug).mock.calls)).not.toContain('Secret123');
});

test('a refusal shows its detail before its payload and its own message', () => {
  expect(
    failedResponseMessage({ message_extra: { message: 'a' }, data: { message: 'b' }, message: 1 }),
  ).toBe('a');
  // An empty `data` record still counts as data, so its missing message hides the 1.
  expect(failedResponseMessage({ data: {}, message: 1 })).toBeUndefined();
  const errors = { one: ['a', 'b'], two: ['c'] };
  // Field errors come before the detail "d". An empty `errors` record yields a text without words,
  // so the detail is used.
  expect(refusalText({ message_extra: { message: 'd', errors } })).toBe('• a\nb\n• c');
  expect(refusalText({ message_extra: { message: 'd', errors: {} } })).toBe('d');
});

// Code 1130 has an empty text, which is kept because `??` passes over only null and undefined.
// Code 7203 has no text and shows as it is.
test.each([
  [1426, 'Get cartItem Success message'],
  ['1426', 'Get cartItem Success message'],
  ['1130', ''],
  ['7203', '7203'],
  [{ message: 'Network Error' }, 'Network Error'],
  [undefined, undefined],
])('the mini market says of %j: %j', (value, text) => {
  expect(ecommerceResponseMessage(value)).toBe(text);
});

// The second error is tried before the first, so 1387 supplies the text and 7000 is not reached.
test.each([
  [{ message: '7204' }, `${server} (7204)`],
  [{ message: { errors: [{ msg: 7000 }, { msg: 1387 }] } }, 'Please login to add item to cart'],
  [undefined, server],
])('a market that refuses with %j says: %s', (answer, text) =>
  expect(marketRefusal(answer as never)).toBe(text),
);

test('the Bexa market and the points engine have rules of their own', () => {
  expect(['1000', '1426'].map(BEXAResponseMessage)).toEqual(['login successful', '1426']);
  const message_extra = { message: 'b' };
  // An `id` in the data wins over the message. Data without one gives the message, even when there
  // is a `message_extra`.
  expect(zunoFailedResponseMessage({ data: { id: 7 }, message: 'a' })).toBe(7);
  expect(zunoFailedResponseMessage({ data: {}, message: 'a', message_extra })).toBe('a');
  // Without data the whole `message_extra` record comes back, not its text, so `toBe` compares the
  // same object.
  expect(zunoFailedResponseMessage({ message: 'a', message_extra })).toBe(message_extra);
});

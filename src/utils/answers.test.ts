/*
 * Checks how `made` and its helpers sort the outcome of a request into a yes, a refusal or an
 * unknown. The table goes through `settle`, which turns each outcome into one text; the later
 * tests await the promises themselves, because there the class of the error counts, or whether a
 * record is looked up.
 */
import type { ApiAnswer } from '#/api/client';
import { once } from '#/api/once';
import {
  made,
  marketNo,
  noByCode,
  noWith,
  orRecorded,
  Refusal,
  Unconfirmed,
  Unsaved,
} from './answers';
import { hasCode } from './values';

const isDone = ({ message }: { message?: number | string }) => hasCode(message, 8015);
/**
 * An `Unconfirmed` has a message of its own, so its class is checked before the message is read.
 */
const settle = (answer: unknown, no = noWith('Failed')) =>
  made(Promise.resolve(answer as object), isDone, no).then(
    () => 'yes',
    (failure: Error) => (failure instanceof Unconfirmed ? 'unknown' : failure.message),
  );

// Words count as a no only without a good status: the blocked e-wallet has no status and is
// refused, while "being processed" beside status 1 stays unknown.
test.each([
  ['yes', { message: '8015' }],
  ['Not enough', { message: 9999, message_extra: { message: 'Not enough' } }],
  ['Your e-wallet is blocked.', { message: 'Your e-wallet is blocked.' }],
  ['Failed', { message: 8016 }],
  ['Failed', { status: 0 }],
  ['Used already.', { status: 1, data: { status: 0, message: 'Used already.' } }],
  ['unknown', { message: 9999, status: true }],
  ['unknown', { message: 'Your request is being processed.', status: 1 }],
  ['unknown', { message: { odd: true } }],
  ['unknown', {}],
  ['unknown', '<html>Sign in to the wifi</html>'],
])('%s: %j', async (outcome, answer) => {
  expect(await settle(answer)).toBe(outcome);
});

test('where all codes are known, any other one is a no, but silence is not', async () => {
  expect(await settle({ message: 8012 }, noByCode('Failed'))).toBe('Failed');
  // An object without keys counts as no answer, so `noByCode` is not even called.
  expect(await settle({}, noByCode('Failed'))).toBe('unknown');
  expect(await settle({ message: '1411' }, marketNo)).toMatch(/location/);
});

test('an HTTP status of 4xx is a no like any other', async () => {
  const refusal = { response: { status: 400, data: { message: 'Not enough' } } };
  const refused = made(Promise.reject(refusal), isDone);
  await expect(refused).rejects.toEqual(new Refusal('Not enough'));
  // `toEqual` ignores the class of an error, so this needs its own check.
  await expect(refused).rejects.toBeInstanceOf(Refusal);
});

test('a lost answer is unknown, and only the record itself makes a yes of it', async () => {
  // A function, so that each expectation handles a fresh rejection.
  const lost = () => made(Promise.reject({ message: 'Network Error' }), isDone);
  await expect(lost()).rejects.toBeInstanceOf(Unconfirmed);
  await expect(orRecorded(lost(), async () => 'redeemed')).resolves.toBe('redeemed');
  // The failure of the lookup is dropped, and the first one is thrown again.
  await expect(orRecorded(lost(), () => Promise.reject())).rejects.toBeInstanceOf(Unconfirmed);

  const find = jest.fn();
  const refused = made(Promise.resolve<ApiAnswer>({ status: 0 }), isDone);
  await expect(orRecorded(refused, find)).rejects.toBeInstanceOf(Refusal);
  expect(find).not.toHaveBeenCalled();
});

test('the user is told to send a form once more only while no answer has come to it', async () => {
  const lost = () => Promise.reject({ message: 'Network Error' });
  // Each call of `send` takes the next entry, so the order here is that of the expected results.
  const answers = [lost, async () => ({}), async () => ({ odd: true })];
  const send = Object.assign(async () => answers.shift()!(), { address: '/save' });
  const isUnsaved = () => made(once(send, {})).catch((failure) => failure instanceof Unsaved);
  expect([await isUnsaved(), await isUnsaved(), await isUnsaved()]).toEqual([true, true, false]);
});

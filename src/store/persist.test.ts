import { Refusal, Unconfirmed } from '#/utils/answers';
import { persist } from './persist';

const lost = () => Promise.reject({ message: 'Network Error' });
const untouched = () => Promise.reject({ message: 'Network Error', isUntouched: true });
const refused = () => Promise.reject(new Refusal('Active already.'));
const done = async () => 'done';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['the second try is answered', [lost, done], 'done'],
  ['the first try is refused', [refused, done], 'Active already.'],
  // The first try may have been carried out, and the second one refused for just that.
  ['a refusal follows a lost answer', [lost, refused], 'unknown'],
  ['no answer comes', [lost, lost, lost, done], 'unknown'],
  [
    'a refusal follows a request that was never carried out',
    [untouched, refused],
    'Active already.',
  ],
  ['no request is carried out', [untouched, untouched, untouched, done], 'Network Error'],
])('%s', async (_, tries, expected) => {
  const outcome = persist(() => tries.shift()!()).catch((failure: Error) =>
    failure instanceof Unconfirmed ? 'unknown' : failure.message,
  );
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await outcome).toBe(expected);
});

/*
 * Drives `once` with a fake service function that records each key and plays back scripted
 * answers.
 */
import { once } from './once';

test('a form has the same key until an answer comes, and only with the same contents', async () => {
  const keys: string[] = [];
  const lost = () => Promise.reject({ message: 'Network Error' });
  // Taken in call order: the empty third answer keeps the key, the fourth ends it.
  const answers = [lost, lost, async () => ({}), async () => ({ message: 7037 }), lost];
  const send = Object.assign(
    async (_: object, key?: string) => {
      keys.push(key!);
      return answers.shift()!();
    },
    { address: '/save' },
  );
  await once(send, { account: 1 }).catch(() => {});
  await once(send, { account: 2 }).catch(() => {});
  await once(send, { account: 1 });
  await once(send, { account: 1 });
  await once(send, { account: 1 }).catch(() => {});
  expect([keys[2], keys[3]]).toEqual([keys[0], keys[0]]);
  // Calls 1, 3 and 4 share one key; account 2 and the fifth call have their own.
  expect(new Set(keys).size).toBe(3);
});

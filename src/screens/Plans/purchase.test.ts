import { refreshLines } from '#/store/lines';
import { Refusal, Unconfirmed } from '#/utils/answers';
import { hasCode } from '#/utils/values';
import { carriedOut } from './purchase';

jest.mock('#/store/lines', () => ({ refreshLines: jest.fn() }));

const isDone = ({ message }: { message?: number | string }) => hasCode(message, 8661);

beforeEach(jest.clearAllMocks);

test.each([[8661], ['8661']])('%p means bought', async (message) => {
  expect(await carriedOut(Promise.resolve({ message }), isDone)).toEqual({ message });
  expect(refreshLines).not.toHaveBeenCalled();
});

test('a refusal is told in its own words', async () => {
  const refused = carriedOut(
    Promise.resolve({ message: 8660, data: { message: 'Not enough credit.' } }),
    isDone,
  );
  await expect(refused).rejects.toEqual(new Refusal('Not enough credit.'));
});

test.each([
  ['says neither yes nor no', Promise.resolve({ message: 8999 })],
  ['is empty', Promise.resolve({})],
  ['is lost', Promise.reject({ message: 'Network Error' })],
])(
  'an answer that %s leaves the purchase open, and the lines are read again',
  async (_, answer) => {
    await expect(carriedOut(answer, isDone)).rejects.toBeInstanceOf(Unconfirmed);
    expect(refreshLines).toHaveBeenCalledTimes(1);
  },
);

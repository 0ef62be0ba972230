import { forgetAmounts, readUncertainLines } from '#/store/lines';
import { Refusal } from '#/utils/answers';
import { hasCode } from '#/utils/values';
import { carriedOut } from './carriedOut';

jest.mock('#/store/lines', () => ({ forgetAmounts: jest.fn(), readUncertainLines: jest.fn() }));

const isDone = ({ message }: { message?: number | string }) => hasCode(message, 8661);

beforeEach(jest.clearAllMocks);

test.each([[8661], ['8661']])('%p means bought', async (message) => {
  expect(await carriedOut('601', async () => ({ message }), isDone)).toEqual({ message });
  expect(forgetAmounts).not.toHaveBeenCalled();
});

test('a refusal shows the words of the service', async () => {
  const refused = carriedOut(
    '601',
    async () => ({ message: 8660, data: { message: 'Not enough credit.' } }),
    isDone,
  );
  await expect(refused).rejects.toEqual(new Refusal('Not enough credit.'));
});

test('a refusal without words shows the text of the screen', async () => {
  const refused = carriedOut(
    '601',
    async () => ({ message: 8012, status: false }),
    isDone,
    'Failed',
  );
  await expect(refused).rejects.toEqual(new Refusal('Failed'));
});

test.each([
  ['says neither yes nor no', async () => ({ message: 8999 })],
  ['is empty', async () => ({})],
  ['is lost', () => Promise.reject({ message: 'Network Error' })],
])('after an answer that %s the balance is unknown, and read again', async (_, send) => {
  await expect(carriedOut('601', send, isDone)).rejects.toMatchObject({
    readAgain: readUncertainLines,
  });
  expect(forgetAmounts).toHaveBeenCalledWith(['601']);
});

test('while one purchase is running, the next is refused', async () => {
  let answer = (_: object) => {};
  const first = carriedOut(
    '601',
    () => new Promise<object>((resolve) => (answer = resolve)),
    isDone,
  );
  const second = jest.fn();
  await expect(carriedOut('602', second, isDone)).rejects.toBeInstanceOf(Refusal);
  expect(second).not.toHaveBeenCalled();
  answer({ message: 8661 });
  await first;
});

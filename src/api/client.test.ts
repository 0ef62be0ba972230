import { authorizeWith, post, withoutNulls } from './client';
import { once } from './once';

const mockPost = jest.fn();
jest.mock('axios', () => {
  const isAxiosError = (failure: { response?: object }) => !!failure?.response;
  const create = () => ({ post: (...sent: unknown[]) => mockPost(...sent) });
  return { __esModule: true, default: { create }, isAxiosError };
});

beforeEach(() => mockPost.mockReset());

test('after a renewal, the new token is in the body, too', async () => {
  authorizeWith('session', { read: () => 'old', renew: () => 'new' });
  mockPost.mockRejectedValueOnce({ response: { status: 401 } }).mockResolvedValueOnce({ data: {} });
  await post('pay', { access_token: 'old', pin: '246810' });
  const [, body, { headers }] = mockPost.mock.lastCall;
  expect(body).toEqual({ access_token: 'new', pin: '246810' });
  expect(headers.Authorization).toBe('Bearer new');
});

test('the page of a proxy is no answer', async () => {
  mockPost.mockResolvedValue({ data: '\n<html>Sign in to the wifi</html>' });
  await expect(post('lines', {})).rejects.toEqual({ message: 'Network Error' });
});

test('what is missing is left out, but a text that says something by being empty stays', () => {
  const answer = {
    ContractEnd: {},
    wallet: null,
    list: [null, { name: null }],
    next: { page: 2, filter: null },
  };
  expect(withoutNulls(['ContractEnd'])({ data: answer })).toEqual({
    data: { ContractEnd: '', list: [{}], next: { page: 2, filter: null } },
  });
});

test('a form has the same key until an answer comes, and only with the same contents', async () => {
  const keys: string[] = [];
  const lost = () => Promise.reject({ message: 'Network Error' });
  const answers = [lost, lost, async () => ({}), async () => ({})];
  const send = (async (_: object, key: string) => {
    keys.push(key);
    return answers.shift()!();
  }) as (form: object) => Promise<object>;
  await once(send, { account: 1 }).catch(() => {});
  await once(send, { account: 2 }).catch(() => {});
  await once(send, { account: 1 });
  await once(send, { account: 1 });
  expect(keys[2]).toBe(keys[0]);
  expect(new Set(keys).size).toBe(3);
});

/*
 * Checks how `post` deals with refused tokens and foreign answers, with axios replaced by a mock.
 * Each test registers the session's token source if it needs one, queues answers in `mockPost`,
 * then looks at the result or the last call.
 */
import { made } from '#/utils/answers';
import { type ApiAnswer, authorizeWith, post } from './client';

const mockPost = jest.fn();
jest.mock('axios', () => {
  const isAxiosError = (failure: { response?: object }) => !!failure?.response;
  // The client calls `create` while it is being imported, before `mockPost` has its value. The
  // wrapper reads it only when a request is sent.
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

// The failed renewal's error replaces the 401.
test('a request whose token was refused has changed nothing, also when no new token comes', async () => {
  const renew = () => Promise.reject(new Error('Network Error'));
  authorizeWith('session', { read: () => 'old', renew });
  mockPost.mockRejectedValue({ response: { status: 401 } });
  await expect(made(post<ApiAnswer>('pay', {}))).rejects.toMatchObject({
    message: 'Network Error',
  });
});

import { AxiosError, type AxiosResponse } from 'axios';

import { loginSuccess } from './actions';
import { createAppStore } from './store';
import { refreshTokenStep } from './tokens';

const mockRenew = jest.fn();
const mockGetUser = jest.fn();
jest.mock('#/api/sessionApi', () => ({
  sessionOf: () => ({ refreshToken: (request: object) => mockRenew(request) }),
}));
jest.mock('#/api/authApi', () => ({ accountOf: () => ({ getUser: () => mockGetUser() }) }));

createAppStore().dispatch(loginSuccess({ token: 'T', user: { userId: '1', msisdn: '601' } }));

const failed = (status?: number) => async () => {
  const response = status ? ({ status } as AxiosResponse) : undefined;
  throw new AxiosError('', undefined, undefined, undefined, response);
};

test.each([
  ['a clear no', async () => ({ status: false }), false],
  ['a 401', failed(401), false],
  ['another refusal, which says nothing', failed(403), 'asks on'],
  ['an empty answer', async () => '', 'asks on'],
  ['a service that breaks down', failed(502), 'unknown'],
  ['no answer', failed(), 'unknown'],
])('a session after %s', async (_, renew, outcome) => {
  mockRenew.mockImplementation(renew);
  const now = () => refreshTokenStep().catch(() => 'unknown');
  mockGetUser.mockImplementation(async () => ({}));
  expect(await now()).toBe(outcome === 'asks on' ? true : outcome);
  mockGetUser.mockImplementation(failed(401));
  expect(await now()).toBe(outcome === 'asks on' ? false : outcome);
});

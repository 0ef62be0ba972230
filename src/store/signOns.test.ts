/*
 * Runs the points API against a faked axios `post` to check how a refused token is replaced. The
 * sign-in puts a session in the store, and `watchSignOns` gives the API client the functions that
 * read and renew the token. The fake logs each address with its authorization header, and the log
 * is compared at the end.
 */
import { AxiosError, type AxiosResponse } from 'axios';

import { zunoPointApi } from '#/api/zunoPointApi';
import { loginSuccess } from './actions';
import { watchSignOns } from './signOns';
import { createAppStore } from './store';

const mockPost = jest.fn();
jest.mock('axios', () => ({
  ...jest.requireActual('axios'),
  // Jest hoists the mock above the imports, so `mockPost` may have no value yet when `create`
  // runs. The arrow function looks it up only when something is posted.
  create: () => ({ post: (...request: unknown[]) => mockPost(...request) }),
}));
jest.mock('#/config/appConfig', () => {
  process.env.EXPO_PUBLIC_ZUNO_URL = 'https://points.example';
  return jest.requireActual('#/config/appConfig');
});

test('the points engine knows a member by its own token, also after it has forgotten the first', async () => {
  createAppStore().dispatch(loginSuccess({ token: 'S', user: { userId: '1', msisdn: '601' } }));
  watchSignOns();

  const asked: string[] = [];
  let given = 0;
  mockPost.mockImplementation(async (address: string, _: unknown, { headers }) => {
    asked.push(`${address} ${headers.Authorization}`);
    if (address.endsWith('Engine')) {
      // The token comes in one of two places.
      const answer = { accessToken: `P${++given}` };
      // P1 lies at the top of its answer, P2 under `data`.
      return { data: given === 1 ? answer : { data: answer } };
    }
    if (headers.Authorization === 'Bearer P2') return { data: { pointAmount: 340 } };
    throw new AxiosError('', '', undefined, null, { status: 401 } as AxiosResponse);
  });

  expect(await zunoPointApi.getMemberPointsBalance()).toEqual({ pointAmount: 340 });
  // Finds P2 already stored, so it adds one request and no sign-on.
  await zunoPointApi.redeemPoints({} as never);
  expect(asked).toEqual([
    'https://points.example/signon/loginZunoPointEngine Bearer S',
    'https://points.example/zunopoint/getMemberPointsBalance Bearer P1',
    'https://points.example/signon/loginZunoPointEngine Bearer S',
    'https://points.example/zunopoint/getMemberPointsBalance Bearer P2',
    'https://points.example/zunopoint/redeemPoints Bearer P2',
  ]);
});

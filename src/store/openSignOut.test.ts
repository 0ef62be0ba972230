import { loginSuccess } from './actions';
import { finishSignOut, keepSignOut } from './openSignOut';
import { storage } from './storage';
import { createAppStore } from './store';

const mockLogout = jest.fn();
jest.mock('#/api/authApi', () => ({ accountOf: () => ({ logoutSuperApp: () => mockLogout() }) }));

createAppStore().dispatch(loginSuccess({ token: 'T', user: { userId: '1', msisdn: '601' } }));

test.each([
  [401, true],
  [403, true],
  [404, true],
  [429, false],
  [408, false],
  [502, false],
  [undefined, false],
])('after the status %s, the next user gets push messages: %s', async (status, isFree) => {
  await keepSignOut();
  mockLogout.mockRejectedValue({ response: status && { status } });
  expect(await finishSignOut()).toBe(isFree);
  expect((await storage.readJson('openSignOut')) === null).toBe(isFree);
});

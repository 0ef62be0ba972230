/*
 * Reads the saved dealer session, main session and ZUNO credentials in that order, and dispatches
 * a success action for each that is complete. The main session gates the last: without its user
 * and token, the ZUNO credentials are not looked at.
 */
import { Platform } from 'react-native';

import type { LoginSession } from '#/api/authApi';
import { bexaMarketLoginSuccess, getZunoLoginSuccess, loginSuccess, root } from './actions';
import { storage } from './storage';
import type { AppDispatch } from './store';

/** Restores the sign-ins that are saved on the device, without any request. */
export async function restoreSession(dispatch: AppDispatch) {
  if (Platform.OS === 'ios') await storage.removeEarlierSecrets();
  await storage.moveEarlierSecrets();

  const bexaToken = await storage.read('bexaToken');
  const bexaEmail = await storage.read('bexaEmail');
  // Comes before the check of the main session, so a saved dealer is restored even when no user
  // session can be.
  if (bexaToken && bexaEmail) dispatch(bexaMarketLoginSuccess(bexaToken, bexaEmail));

  const session = await storage.readJson<LoginSession>('superUser');
  const token = await storage.readJson<string>('superToken');
  if (!session?.user || typeof token !== 'string' || !token) return;

  await storage.write('token', token);
  if (session.user.userId) await storage.write('userId', String(session.user.userId));
  // An earlier version has not saved whose dealer's session this is.
  if (bexaToken && !(await storage.read('bexaOwner'))) {
    await storage.write('bexaOwner', String(session.user.userId ?? ''));
  }
  // The token saved under its own key wins over one inside the session record.
  const restored = { ...session, token };
  dispatch(root.addUserInfo(restored));
  dispatch(loginSuccess(restored));

  const email = await storage.readJson<{ email: string }>('ZUNOEmail');
  const password = await storage.readJson<{ password: string }>('ZUNOPassword');
  if (email?.email && password?.password) {
    dispatch(getZunoLoginSuccess({ email: email.email, password: password.password }));
  }
}

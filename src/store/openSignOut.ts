import { accountOf } from '#/api/authApi';
import type { RequestFailure } from '#/api/client';
import { sessionOf } from '#/api/sessionApi';
import { AppConstants } from '#/config/appConstants';
import { storage } from './storage';
import { getStore } from './store';

/** What a sign-out without a network leaves open: the session lives on, and so do its push messages. */
interface OpenSignOut {
  token: string;
  pushToken: string | null;
}

/** Keeps what the server must still be told of the session that ends here. */
export async function keepSignOut() {
  const token = getStore()!.getState().auth.token?.accessToken;
  const pushToken = await storage.readJson<string>(AppConstants.keyChain.firebase);
  if (token) await storage.writeJson('openSignOut', { token, pushToken });
}

/** Tells the server of a sign-out that it has not heard of. Resolves to whether nothing is left to tell. */
export async function finishSignOut() {
  const open = await storage.readJson<OpenSignOut>('openSignOut');
  if (!open) return true;
  const { token, pushToken } = open;
  const itself = { read: () => token };
  try {
    if (pushToken) await sessionOf(itself).removeDeviceToken({ device_token: pushToken });
    await accountOf(itself).logoutSuperApp();
  } catch (failure) {
    // A refusal is final: the session has ended by itself.
    if (!(failure as RequestFailure).response) return false;
  }
  await storage.remove('openSignOut');
  return true;
}

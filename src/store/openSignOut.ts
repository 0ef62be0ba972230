import { accountOf } from '#/api/authApi';
import { sessionOf } from '#/api/sessionApi';
import { AppConstants } from '#/config/appConstants';
import { isFinal } from '#/utils/answers';
import { storage } from './storage';
import { sessionToken } from './store';

/** A sign-out without a network. The server still has the session and still sends its push messages. */
interface OpenSignOut {
  token: string;
  pushToken: string | null;
}

/** Saves what the server must still learn about the session that ends here. */
export async function keepSignOut() {
  const token = sessionToken();
  const pushToken = await storage.readJson<string>(AppConstants.keyChain.firebase);
  if (token) await storage.writeJson('openSignOut', { token, pushToken });
}

/** Tells the server about a sign-out that it has missed. Resolves to false if this must be tried again. */
export async function finishSignOut() {
  const open = await storage.readJson<OpenSignOut>('openSignOut');
  if (!open) return true;
  const { token, pushToken } = open;
  const ownToken = { read: () => token };
  const isHeard = (request: Promise<unknown>) => request.then(() => true, isFinal);
  const removal = () => sessionOf(ownToken).removeDeviceToken({ device_token: pushToken! });
  if (pushToken && !(await isHeard(removal()))) return false;
  if (!(await isHeard(accountOf(ownToken).logoutSuperApp()))) return false;
  await storage.remove('openSignOut');
  return true;
}

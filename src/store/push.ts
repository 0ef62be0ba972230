import { sessionApi } from '#/api/sessionApi';
import { AppConfig } from '#/config/appConfig';
import { AppConstants } from '#/config/appConstants';
import { osType } from '#/platform/device';
import { subscribeToPush } from '#/platform/push';
import { finishSignOut } from './openSignOut';
import { storage } from './storage';

const topics = AppConfig.devMode ? ['all', 'dev'] : ['all'];

/**
 * After a sign-in: the person's messages come to this device, if they want any. Nobody waits for it,
 * and a phone that has no push service goes without.
 */
export async function checkPermission() {
  try {
    // The phone's address must not go to one person while it still counts as another's.
    if (!(await finishSignOut())) return;
    const device_token = await subscribeToPush(topics);
    if (!device_token) return;
    await storage.write('superAppFirebaseToken', device_token);
    await storage.writeJson(AppConstants.keyChain.firebase, device_token);
    await sessionApi.addDeviceToken({ device_token, platform: osType });
  } catch {
    // The next sign-in tries again.
  }
}

import { sessionApi } from '#/api/sessionApi';
import { AppConfig } from '#/config/appConfig';
import { AppConstants } from '#/config/appConstants';
import { subscribeToPush } from '#/platform/push';
import { finishSignOut } from './openSignOut';
import { storage } from './storage';
import { getStore } from './store';

const topics = AppConfig.devMode ? ['all', 'dev'] : ['all'];

/**
 * Runs after a sign-in: registers this device for the user's push messages, if they want any. Nothing waits
 * for it, and a phone without a push service is left out.
 */
export async function checkPermission() {
  try {
    // Don't register the phone for this user while the server still has it for the last one.
    if (!(await finishSignOut())) return;
    const device_token = await subscribeToPush(topics);
    if (!device_token) return;
    await storage.write('superAppFirebaseToken', device_token);
    await storage.writeJson(AppConstants.keyChain.firebase, device_token);
    // Right after a sign-in the session has the number; the profile comes later.
    const { login } = getStore()!.getState().auth;
    if (login?.user.msisdn) {
      await sessionApi.setDeviceToken({ msisdn: String(login.user.msisdn), device_token });
    }
  } catch {
    // The next sign-in tries again.
  }
}

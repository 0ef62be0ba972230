import { randomUUID } from 'node:crypto';

import type { SessionService } from '#/api/sessionApi';
import type { Implementation } from '../service';

export const sessionService: Implementation<SessionService> = {
  Maintenance: () => ({ message: 9063 }),
  checkVersion: () => ({ messages: 8332 }),
  getVersionInfo: () => ({ code: 1000, status: 1 }),

  addDeviceToken({ state, person }, { device_token }) {
    const messages = state.devices.get(device_token)?.messages ?? [];
    state.devices.set(device_token, { person, messages });
    return { status: 1 };
  },
  removeDeviceToken({ state }, { device_token }) {
    state.devices.delete(device_token);
    return { status: 1 };
  },

  refreshToken: (call) => call.isSignedIn,
  sendPageTrack: () => null,
  newcreateSession: () => ({ code: 19079, data: { session_id: randomUUID() } }),
  updateSession: () => ({ status: 1 }),
  getSpecialEvents: () => ({ data: { status: false } }),
};

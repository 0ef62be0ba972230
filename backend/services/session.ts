import type { SessionService } from '#/api/sessionApi';
import type { Implementation } from '../service';

export const session: Implementation<SessionService> = {
  Maintenance: () => ({ message: 9063 }),
  checkVersion: () => ({ messages: 8332 }),
  getVersionInfo: () => ({ code: 1000, status: 1 }),
  removeDeviceToken: () => ({ status: 1 }),
};

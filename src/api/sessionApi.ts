import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

export interface MaintenanceNotice {
  message: string;
  /** Object-storage key of the picture shown with it. */
  image: string;
}

export interface AppUpdate {
  /** 1 = the update is offered on that platform. */
  android: number;
  ios: number;
  changeLog?: string;
  androidDownlink?: string;
  iosDownlink?: string;
  forceUpdate?: boolean | number;
}

interface SessionService {
  /** 9062 = the service is in maintenance, 9063 = it is not. */
  Maintenance(): Promise<ApiAnswer & { data?: MaintenanceNotice }>;
  /** `messages` (plural) 8339 = a newer version exists, 8332 = this one is current. */
  checkVersion(request: { version: string }): Promise<{ messages: number; data?: AppUpdate }>;
  /** 1004 or 1005 = an update is due. */
  getVersionInfo(request: { version: string; platform: string }): Promise<ApiAnswer>;
  removeDeviceToken(request: { device_token: string }): Promise<ApiAnswer>;
}

export type { SessionService };
export const sessionApi = service<SessionService>('session', AppConfig.apiUrl);

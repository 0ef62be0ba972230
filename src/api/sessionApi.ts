import { AppConfig } from '#/config/appConfig';
import type { SuperAppUser } from './authApi';
import { type ApiAnswer, service, type TokenSource } from './client';
import type { SubscriberLine } from './dashboardApi';

export interface MaintenanceRecord {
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

/** A newer version, in the form of the older service. */
export interface EarlierUpdate {
  force_update?: boolean;
  change_log?: string;
  android_download_link?: string;
  ios_download_link?: string;
}

/** The user's account with the operator, as the start of the first generation reads it. */
export interface KestrelAccount {
  number?: { msisdn: string; profile_id?: string };
  unplay_game?: number;
  /** How many gifts wait for the user. */
  rezarazo?: number;
}

/** Free data for everybody, for a day. */
export interface SpecialEvent {
  /** Megabytes. */
  dataValue: string;
  startDate: string;
  endDate: string;
  /** If `status` is true, this text is shown in place of the end date. */
  overwriteTimeEnd?: { status: boolean; text: string };
  /** The daily window, as "HH:mm". */
  validTimeStart?: string;
  validTimeEnd?: string;
}

/** The tokens of a session, as requests carry them. */
export interface TokenSet {
  accessToken: string;
  tokenType: string;
  refreshToken?: string;
}

export interface RefreshAnswer {
  status?: boolean | number;
  data?: { status?: boolean | number; data?: TokenSet };
}

export interface SessionService {
  /** 9062 = the service is in maintenance, 9063 = it is not. */
  Maintenance(): Promise<ApiAnswer & { data?: MaintenanceRecord }>;
  /** `messages` (plural) 8339 = a newer version exists, 8332 = this one is current. */
  checkVersion(request: { version: string }): Promise<{ messages: number; data?: AppUpdate }>;
  /** 1004 or 1005 = an update is due. */
  getVersionInfo(request: {
    version: string;
    platform: string;
  }): Promise<ApiAnswer & { data?: { latest_version?: EarlierUpdate } }>;
  /** Sends the push messages for this main line to this device, until it is removed. */
  setDeviceToken(request: { msisdn: string; device_token: string }): Promise<ApiAnswer>;
  removeDeviceToken(request: { device_token: string }): Promise<ApiAnswer>;
  /**
   * Checks the session and renews its token. Some services answer with a record that has the new token,
   * others only say whether the session is valid; null = unknown.
   */
  refreshToken(request: {
    access_token?: string;
    refresh_token?: string;
  }): Promise<RefreshAnswer | boolean | number | string | null>;
  /** The page numbers of the current and the previous screen. */
  sendPageTrack(request: { current: string; previous: string }): Promise<unknown>;
  getSpecialEvents(request: object): Promise<{ data?: { status: boolean; data?: SpecialEvent } }>;
  /** 19079 = a new app session, with its id. */
  newcreateSession(): Promise<ApiAnswer & { data?: { session_id: string } }>;
  updateSession(request: { session_id: string }): Promise<ApiAnswer>;

  // The start of the first generation
  /** A false `status` = an update is due. */
  getVersion(request: {
    version: string;
    platform: string;
  }): Promise<ApiAnswer & { data?: { latest_version?: EarlierUpdate } }>;
  /** A true `status` with `data` = the service is in maintenance. */
  getMaintenance(request: null): Promise<ApiAnswer & { data?: { message: { plain: string } } }>;
  getProfile(request: {
    access_token: string;
  }): Promise<ApiAnswer & { data?: { user: SuperAppUser; kestrel: KestrelAccount } }>;
  /** The inner `status` is false for a number that is no line. */
  subscriberProfile(request: {
    msisdn: string;
  }): Promise<ApiAnswer & { data?: ApiAnswer & { data?: SubscriberLine } }>;
}

export const sessionApi = service<SessionService>('session', AppConfig.apiUrl);

/** The same functions for a session other than the open one. */
export const sessionOf = (source: TokenSource) =>
  service<SessionService>('session', AppConfig.apiUrl, source);

import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

export interface TacOrder {
  type?: string;
  msisdn?: string;
  tacData?: Record<string, unknown>;
  registrationData?: Record<string, unknown>;
}

/** To replace a forgotten PIN, a code (TAC) is needed. The first PIN needs none. */
export interface NewPin {
  newPinCode: string;
  msisdn?: string;
  tac?: string;
}

export interface ChangedPin {
  newPinCode: string;
  oldPinCode: string;
  hash: string;
}

export interface PinService {
  /** 4038 = accepted, 4037 = refused. */
  validatePin(request: { pinCode: string }): Promise<ApiAnswer>;
  /** 4039 = the user may choose a new PIN, 4037 = refused. */
  resetPIN(): Promise<ApiAnswer>;
  /** 7072 = accepted, 7039 = wrong. */
  pinverifyTAC(request: { hash?: string; otp: string }): Promise<ApiAnswer>;

  /** 7031 or a true `status` = sent. `hashOf` finds the hash of the TAC. */
  requestTac(
    request: TacOrder,
  ): Promise<ApiAnswer & { accessToken?: string; hash?: string; token?: string }>;

  // A true `status` = done. `message` is the text for the user, or a code.
  createPin(request: NewPin): Promise<ApiAnswer>;
  updatePin(request: ChangedPin): Promise<ApiAnswer>;
  registerSelfcare(request: Record<string, unknown>): Promise<ApiAnswer>;
  /** 7072 = done, too. */
  verifySublineTac(request: {
    verificationData: { msisdn: string; tac: string };
    registrationData: Record<string, unknown>;
  }): Promise<ApiAnswer>;
}

export const pinApi = service<PinService>('pin', AppConfig.authUrl);

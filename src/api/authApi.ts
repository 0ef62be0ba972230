import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

/** The answer of every sign-in, kept as the session. */
export interface LoginSession extends ApiAnswer {
  /** False = the account must renew its password first. */
  resetPassword?: boolean;
  token: string;
  refreshToken?: string;
  user: SessionUser;
  kestrel?: Record<string, never>;
  /** The temporary password that the person signed in with; it never leaves the memory. */
  tempPassword?: string;
}

export interface SessionUser {
  userId: string;
  msisdn: string;
  email?: string;
  /** 4 = signed in with a temporary password. */
  status?: number;
  has_pin?: boolean;
}

/** The signed-in person's profile. */
export interface SuperAppUser {
  MSISDN: string;
  email?: string;
  /** 0 = verified, 1 = not yet. */
  emailVerified?: number;
  /** False = the person does not want to be asked to verify the address. */
  emailVerificationPopup?: boolean;
  firstName?: string;
  lastName?: string;
  /** Object-storage key; empty or absent = no picture. */
  profileImage?: string;
  dob?: string;
  ageGroup?: string;
  gender?: string;
  maritalStatus?: string;
  educationLevel?: string;
  race?: string;
  /** The person has a Tarvo line. */
  isTarvoUser?: boolean;
  /** The transaction PIN must be set. */
  pinReset?: boolean;
  referralCode?: string;
  /** `MSISDN` is a generated number. */
  randomMsisdn?: boolean;
  id?: string;
  _id?: string;
  userId?: string;
  profileId?: string;
}

export interface OtpRequest {
  MSISDN: string;
  type?: 'LOGIN_MOBILE';
  call?: boolean;
  redirect?: boolean;
  without_login?: boolean;
  OSType?: string;
  registrationType?: number;
}

export interface OtpAnswer extends ApiAnswer {
  /** The hash that the code is checked against. */
  token?: string;
  user?: { email?: string; phone?: string };
}

/** Where the person came from; the screen after the sign-in follows from it. */
export interface ReturnMarkers {
  kestrel?: unknown;
  cartScreen?: unknown;
  ChatList?: unknown;
  history?: unknown;
  wishList?: unknown;
  ProductDetail?: unknown;
}

export interface EmailSignIn extends ReturnMarkers {
  email: string;
  password: string;
  OSType?: string;
  registrationType?: number;
}

export interface MobileSignIn extends ReturnMarkers {
  hash?: string;
  otp?: string;
  msisdn?: string;
  tac?: string;
}

interface AuthService {
  /** Three forms: an e-mail sign-in, the first code for a number, and a resend of that code. */
  login(request: EmailSignIn | OtpRequest): Promise<LoginSession | OtpAnswer>;
  loginMobile(request: MobileSignIn): Promise<LoginSession>;
  logoutSuperApp(): Promise<ApiAnswer>;
  getUser(): Promise<ApiAnswer & { result?: SuperAppUser[] }>;
}

export type { AuthService };
export const authApi = service<AuthService>('account', AppConfig.authUrl);

import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service, type TokenSource } from './client';

/** The answer of every sign-in. It is saved as the session. */
export interface LoginSession extends ApiAnswer {
  /** False = the account must renew its password first. */
  resetPassword?: boolean;
  token: string;
  refreshToken?: string;
  user: SessionUser;
  kestrel?: Record<string, never>;
  /** The temporary password that the user signed in with. It is only kept in memory. */
  tempPassword?: string;
}

/** The answer to a sign-in. With 7051 it has the session, otherwise only the reason of the refusal. */
export type SignInAnswer = ApiAnswer & Partial<LoginSession>;

export interface SessionUser {
  userId: string;
  msisdn: string;
  email?: string;
  /** 4 = signed in with a temporary password. */
  status?: number;
  has_pin?: boolean;
  /** Only in sessions of the first generation: whether the user takes part in the referral programme. */
  referral_program?: boolean;
  /** No sign-in answers these two. They are copied from the profile, so that the next start knows them at once. */
  isTarvoUser?: boolean;
  randomMsisdn?: boolean;
}

/** An entry of the earlier profile's address list; type 1 is the billing address. */
export interface ProfileAddress {
  address_type_id: number;
  street?: string;
  city_id?: number;
  state_id?: number;
  country_id?: number;
  postal_code?: string;
}

/** The signed-in user's profile. */
export interface SuperAppUser {
  MSISDN: string;
  email?: string;
  /** 0 = verified, 1 = not yet. */
  emailVerified?: number;
  /** False = the user does not want to be asked to verify the address. */
  emailVerificationPopup?: boolean;
  firstName?: string;
  lastName?: string;
  /** Both names. Only the app itself adds them, after a change. */
  full_name?: string;
  /** Object-storage key; empty or absent = no picture. */
  profileImage?: string;
  dob?: string;
  ageGroup?: number | null;
  gender?: number | null;
  maritalStatus?: number | null;
  educationLevel?: number | null;
  race?: number | null;
  /** The user has a Tarvo line. */
  isTarvoUser?: boolean;
  /** The transaction PIN must be set. */
  pinReset?: boolean;
  /** 2 = the registered number is not shown. */
  status?: number;
  /** The street, or the address list of the earlier profile. */
  address?: string | ProfileAddress[];
  city?: string;
  postalCode?: string;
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

/** Where the user came from. This decides which screen follows the sign-in. */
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

export interface GoogleIdentity {
  /** The ID token of the account that the user chose. */
  access_token: string;
  OSType: string;
}

export interface AppleIdentity {
  /** The identity token. */
  access_token: string;
  /** The authorisation code. */
  code: string;
  notificationKey: string;
  notificationStatus: number;
  role: number;
}

export interface FacebookIdentity {
  email: string;
  accessToken: string;
}

export interface RegistrationRequest {
  email: string;
  password: string;
  MSISDN: string;
  OSType: string;
  registrationType: number;
}

/** A typed one-time code, and the hash of the request that sent it. */
export interface TypedCode {
  hash?: string;
  otp: string;
}

/** `detail` may have the reason why a change failed. */
type ChangeAnswer = ApiAnswer & { detail?: { Message?: string } };

/** The account service. `message` is the result code; non-empty `errors` mean a refusal. */
export interface AuthService {
  /** Three forms: an e-mail sign-in, the first code for a number, and a resend of that code. */
  login(request: EmailSignIn | OtpRequest): Promise<SignInAnswer | OtpAnswer>;
  loginMobile(request: MobileSignIn): Promise<SignInAnswer>;
  googleLogin(request: GoogleIdentity): Promise<SignInAnswer>;
  appleLogin(request: AppleIdentity): Promise<SignInAnswer>;
  facebookLogin(request: FacebookIdentity): Promise<SignInAnswer>;
  /** 7105 or 5006 = signed out. */
  logoutSuperApp(request?: { access_token?: string }): Promise<ApiAnswer>;
  /** 7079 = found. The profile is the first entry of `result`. */
  getUser(): Promise<ApiAnswer & { result?: SuperAppUser[] }>;

  /** 7031 = a code was sent to the number. */
  sendRegisterOtp(request: { MSISDN: string }): Promise<OtpAnswer>;
  /** 7058 = the number belongs to the user. */
  verifyRegisterOTP(request: TypedCode): Promise<ApiAnswer>;
  /** 7007 = the account exists. */
  registerData(request: RegistrationRequest): Promise<ApiAnswer>;

  /** 7031 or 7066 = a reset code was sent. */
  forgetPassword(request: { email: string }): Promise<OtpAnswer>;
  /** 7072 = the reset code is right. It must be sent again with the new password. */
  verifyOtp(request: TypedCode): Promise<ApiAnswer>;
  /** 7037 = the forgotten password is replaced. */
  changePassword(request: TypedCode & { password: string }): Promise<ApiAnswer>;
  /** 7037 = the signed-in user's password is changed. */
  resetUserPassword(request: { oldPassword: string; newPassword: string }): Promise<ApiAnswer>;
  /** A true `status` in `data` = a reset mail was sent; `message` is then the text to show. */
  resetPassword(request: {
    email: string;
  }): Promise<ApiAnswer & { data?: { status?: number | boolean; message?: string } }>;

  /** 7084 = the password is right. */
  verifyPassword(request: { password: string }): Promise<ApiAnswer>;
  /** 7031 = a code was sent to the account's registered number, whatever number the request names. */
  editNumber(request?: { MSISDN?: string }): Promise<OtpAnswer & { data?: { token?: string } }>;
  /** 7072 = the code is right. */
  verifyTransactionTac(request: TypedCode): Promise<ApiAnswer>;
  /** 7061 = a code was sent to the new number. */
  editNewNumber(request: { newMSISDN: string }): Promise<OtpAnswer & { otp?: { token?: string } }>;
  /** 7062 = changed, 7011 = changed and the user must sign in again. */
  verifyChangeMSISDN(request: TypedCode): Promise<ChangeAnswer>;
  /** 7064 = a code was sent to the new address. */
  changeEmail(request: {
    newEmail: string;
  }): Promise<ApiAnswer & { otpHash?: string; emailtoken?: string }>;
  /** 7065 = changed, 7011 = changed and the user must sign in again. */
  verifyChangeEmail(request: TypedCode | { code: string }): Promise<ChangeAnswer>;

  /** 24137 = `data` has a token for one registration. */
  getTARVOIDRegistrationToken(
    request: object,
  ): Promise<ApiAnswer & { data?: { access_token: string } }>;
  /** 24147 = the TARVO ID exists. */
  TARVOIDRegistration(request: Record<string, string>): Promise<ApiAnswer>;
}

export const authApi = service<AuthService>('account', AppConfig.authUrl);

/** The same functions for a session other than the open one. */
export const accountOf = (source: TokenSource) =>
  service<AuthService>('account', AppConfig.authUrl, source);

import { AppConfig } from '#/config/appConfig';
import type { SuperAppUser } from './authApi';
import { type ApiAnswer, service } from './client';

/** What the user has chosen in the profile's pickers: whole numbers, or null. */
export interface ProfileAnswerRecord {
  ageGroup?: number | null;
  gender?: number | null;
  maritalStatus?: number | null;
  educationLevel?: number | null;
  race?: number | null;
}

type ProfileAnswer = ApiAnswer & { user?: SuperAppUser };

export interface ProfileService {
  /** 7076 = saved; `errors` = the names are not acceptable. */
  userUpdateProfile(
    request: { firstName: string; lastName: string; userId?: string } & ProfileAnswerRecord,
  ): Promise<ProfileAnswer>;
  /** 7091 = the picture is set. */
  userUpdateProfileImage(request: { profileImage: string }): Promise<ProfileAnswer>;
  /** 7092 = the picture is removed. */
  removeProfileImage(): Promise<ProfileAnswer>;

  /** 7073 = a mail with a link was sent to the account's address, 7000 = no such account. */
  emailVerificationRequest(request: object): Promise<ApiAnswer>;
  /** The user does not want to be asked again. */
  updateEmailVerification(): Promise<ApiAnswer>;
}

export const profileApi = service<ProfileService>('profile', AppConfig.authUrl);

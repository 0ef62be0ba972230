import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

export interface Place {
  id: number;
  name: string;
}

type Places = ApiAnswer & { data?: Place[] };

/** The five answers in the older profile. */
export interface EarlierAnswers {
  age_group?: number | null;
  education_level?: number | null;
  gender?: number | null;
  marital_status?: number | null;
  race?: number | null;
}

/** The older profile service. Success means the `code` of the function and a true `status`. */
export interface SelfcareProfileService {
  /** 3017 */
  getCity(request: {
    id?: number;
  }): Promise<
    ApiAnswer & { data?: { name: string; state: { name: string }; country: { name: string } } }
  >;
  /** 3007 */
  getCountryInformation(request: { id?: number }): Promise<ApiAnswer & { data?: Place }>;
  /** 3005 */
  getCountries(request: object): Promise<Places>;
  /** 3013 */
  getStatesByCountry(request: { id?: number }): Promise<Places>;
  /** 3019 */
  getCitiesByCountryOrState(request: { id?: number; searchBy: 'state' }): Promise<Places>;
  /** 18017 = saved; `message` is the text to show. */
  updateProfile(
    request: EarlierAnswers & { user_id?: string },
  ): Promise<ApiAnswer & { data?: object }>;
  /** The answer is ignored. */
  logout(request: { access_token?: string }): Promise<ApiAnswer>;
}

export const selfcareProfileApi = service<SelfcareProfileService>(
  'selfcareprofile',
  AppConfig.authUrl,
);

import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

export interface MarketSignOn {
  accessToken: string;
  /** 1 = mini market, 4 = Bexa market. */
  role: 1 | 4;
  notificationStatus: 0;
  notificationKey: string;
  userId?: string;
}

export interface SignOnService {
  /** With a text in `token` the user is signed on. Otherwise `message` has a result code of the market. */
  tarvoByPassLogin(request: MarketSignOn): Promise<ApiAnswer & { token?: string | null }>;
  tarvoByPassBEXALogin(
    request: MarketSignOn,
  ): Promise<ApiAnswer & { token?: string | null; email?: string }>;
  /** 27001 with the inner code 1807, `email` and `Hash` = signed in to the points programme. */
  loginZuno(request: {
    access_token: string;
  }): Promise<
    ApiAnswer & { data?: { code: number; response?: { email?: string; Hash?: string } } }
  >;
  /** The token of the points engine, in `data` or beside it. */
  loginZunoPointEngine(request: {
    userId: string;
    msisdn: string;
    email?: string;
  }): Promise<ApiAnswer & { accessToken?: string; data?: { accessToken?: string } }>;
}

const at = (address: string) => service<SignOnService>('signon', address);

/** Each back end has its own sign-on. All of them use the session. */
export const signOnApi: SignOnService = {
  tarvoByPassLogin: at(AppConfig.authUrl).tarvoByPassLogin,
  tarvoByPassBEXALogin: at(AppConfig.authUrl).tarvoByPassBEXALogin,
  loginZuno: at(AppConfig.zunoUrl).loginZuno,
  loginZunoPointEngine: at(AppConfig.zunoPoint).loginZunoPointEngine,
};

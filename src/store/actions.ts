import type {
  AppleIdentity,
  EmailSignIn,
  FacebookIdentity,
  GoogleIdentity,
  LoginSession,
  MobileSignIn,
  SuperAppUser,
} from '#/api/authApi';
import type { LineProfileEntry, NewsItem, SubscriberInfo } from '#/api/dashboardApi';
import type { SimSerialRecord } from '#/api/ekycApi';
import type { FavouriteNumber } from '#/api/lineApi';
import type { MarketCategory } from '#/api/miniMarketApi';
import type { SavedCard } from '#/api/paymentApi';
import type { ChangedPin, NewPin } from '#/api/pinApi';
import type { FnfChange } from '#/api/selfcareApi';
import type { KestrelAccount, MaintenanceRecord, SpecialEvent, TokenSet } from '#/api/sessionApi';
import { NavigationService, type Route } from '#/utils/navigationService';
import type { ActivationRecord } from './activation';

/**
 * All changes of the shared state. Each field of the `root` slice is one row in the first table.
 * Everything else is a family of action types: they are made from one base name, with a creator
 * for each verb. The names are agreed with the operator, also where nothing uses them yet.
 */
export interface Action {
  type: string;
  [payload: string]: any;
}

// ——— The fields of the root slice ———

export interface RootField<Name extends string, Value> {
  (value: Value): Action;
  field: Name;
  type: string;
  payload: string;
  initial: Value;
}

function field<Name extends string, Value>(
  name: Name,
  type: string,
  payload: string,
  initial: Value,
): RootField<Name, Value> {
  const creator = (value: Value) => ({ type, [payload]: value });
  return Object.assign(creator, { field: name, type, payload, initial });
}

/**
 * Has one of three forms, depending on what was stored last: the sign-in answer, the list
 * from `getUser`, or one profile.
 */
export type UserInfo = LoginSession | SuperAppUser[] | SuperAppUser | null;

/** A push message that was opened before the home screen could show it. */
export interface PendingPush {
  title?: string;
  body?: string;
  action?: string;
  id?: string;
}

/** The second icon that floats over the screens: what it shows and where it leads. */
export interface FloatingEventData {
  image?: string;
  text?: string;
  showText?: boolean;
  /** Returns the page to open, or tells the user why there is none. */
  onPress?: () => Promise<Route | undefined>;
  route?: RouteName;
  /** The number that the event is for. */
  msisdn?: string;
}

type Open = Record<string, unknown>;

/** Without an argument the value is true. */
const trueByDefault = <Name extends string>(row: RootField<Name, boolean>) =>
  Object.assign((value = true) => row(value), row);

// prettier-ignore
export const root = {
  // The user
  addUserInfo: field('userInfo', 'ADD_USER_INFO', 'info', null as UserInfo),
  updateUserAvatar: field('userProfileAvatar', 'UPDATE_USER_AVATAR', 'data', null as string | null),
  updateTARVOIDUserInfo: field('tarvoUserInfo', 'UPDATE_TARVOID_USER_INFO', 'info', null as Open | null),
  updateKestrelAccountInfo: field('kestrelAccountInfo', 'UPDATE_KESTREL_ACCOUNT_INFO', 'info', null as KestrelAccount | null),
  updateMainAccount: field('mainAccount', 'UPDATE_MAIN_ACCOUNT', 'info', null as LineProfileEntry['data']),
  MaintenceInfo: field('maintenanceInfo', 'MAINTENANCE_INFO', 'info', null as MaintenanceRecord | null),

  // The lines
  updateLineNumbers: field('lineNumbers', 'UPDATE_LINE_NUMBERS', 'info', null as string[] | null),
  updateMSIDNSOnly: field('msisdnsOnly', 'UPDATE_MSIDNS_ONLY', 'data', [] as string[]),
  updateLineNumbersProfile: field('lineNumberProfile', 'UPDATE_LINE_NUMBERS_PROFILE', 'info', [] as LineProfileEntry[]),
  updateLoadingProfiles: field('loadingProfiles', 'UPDATE_LOADING_PROFILES', 'data', false),
  updateSelectedMsisdn: field('selectedMsisdn', 'UPDATE_SELECTED_MSISDN', 'msisdn', 0 as string | number | undefined),
  updateSelectedMsisdnWithAccountData: field('selectedMsisdnWithAccountData', 'UPDATE_SELECTED_MSISDN_WITH_ACCOUNT_DATA', 'data', {} as Partial<LineProfileEntry> | undefined),
  updateNewSubscriberProfile: field('subscriberProfileNew', 'UPDATE_SUB_PROFILES', 'info', [] as (LineProfileEntry | Open)[]),
  updateFavouriteNumbers: field('favouriteNumbers', 'UPDATE_FAVOURITE_NUMBERS', 'data', [] as FavouriteNumber[]),
  setHavePostpaidInLineManagement: field('havePostpaidInLineManagement', 'SET_HAVE_POSTPAID_IN_LINEMANAGEMENT', 'data', false),
  setHavePrepaidInLineManagement: field('havePrepaidInLineManagement', 'SET_HAVE_PREPAID_IN_LINEMANAGEMENT', 'data', false),
  UnlimitedData: field('unlimitedData', 'UNLIMITED_DATA', 'data', null as SubscriberInfo | null | undefined),

  // Language and look
  updateLanguage: field('locale', 'UPDATE_LANGUAGE', 'lang', 'en'),
  setAppColors: field('appColors', 'SET_APP_COLORS', 'colors', null as Open | null),
  setAppTheme: field('appTheme', 'SET_APP_THEME', 'theme', null as Open | null),

  // The app's frame, and what floats over the screens
  updateLoading: field('globalLoader', 'UPDATE_LOADING', 'visible', false),
  updateFullyLoadedApp: trueByDefault(field('fullyLoadedApp', 'UPDATE_FULLY_LOADED_APP', 'info', false)),
  updateNavigation: field('navigationRedux', 'UPDATE_NAVIGATION', 'nav', null as unknown),
  updatePendingNotification: field('pendingPushNotification', 'UPDATE_PENDING_NOTIFICATION', 'info', false as PendingPush | false | null),
  updateMessageCounters: field('messageCounter', 'UPDATE_MESSAGE_COUNTERS', 'data', 0),
  updatePopUpPromoNews: field('popUpPromoNews', 'UPDATE_POP_UP_PROMO_NEWS', 'info', false),
  updatePopUpPromoNewsData: field('popUpPromoNewsData', 'UPDATE_POP_UP_PROMO_NEWS_DATA', 'info', [{}] as NewsItem[]),
  updateSpecialEvent: field('specialEvent', 'UPDATE_SPECIAL_EVENT', 'specialEvent', null as SpecialEvent | null | undefined),
  updateEventsData: field('eventsData', 'UPDATE_EVENTS_DATA', 'data', null as FloatingEventData | null),
  updateIsFloatingEventIconShowGlobal: field('isFloatingEventIconShowGlobal', 'UPDATE_IS_FLOATING_EVENT_ICON_SHOW_GLOBAL', 'visible', false),
  updateIsFloatingEventIconShowApi: field('isFloatingEventIconShowApi', 'UPDATE_IS_FLOATING_EVENT_ICON_SHOW_API', 'visible', false),
  updateIsFloatingEventIconShowRes: field('isFloatingEventIconShowRes', 'UPDATE_IS_FLOATING_EVENT_ICON_SHOW_RES', 'data', false),
  updateIsLiveChatShowGlobal: field('isLiveChatShowGlobal', 'UPDATE_IS_LIVE_CHAT_SHOW_GLOBAL', 'visible', false),
  updateUnplayedGameNot: field('unplayedGameSnack', 'UPDATE_UNPLAYEDGAME_NOTIFICATION', 'data', false),
  updateUnplayedGameCount: field('unplayedGameCount', 'UPDATE_UNPLAYEDGAME_COUNT', 'data', 0),

  // Markets and programmes. The two cart counters are undefined until the cart has been counted
  updateMiniMarketCartCounters: field('miniMarketCartCounter', 'UPDATE_MINIMARKET_CART_COUNTERS', 'data', undefined as number | undefined),
  updateBEXACartCounters: field('bexaCartCounter', 'UPDATE_BEXA_CART_COUNTERS', 'data', undefined as number | undefined),
  updateMiniFeaturedCategories: field('miniMarketFeaturedCategories', 'UPDATE_MINIMARKET_FEATURED_CATEGORIES', 'data', null as MarketCategory[] | null),
  updateMiniFeaturedCategoriesSelected: field('miniMarketFeaturedCategoriesSelected', 'UPDATE_MINIMARKET_FEATURED_CATEGORIES_SELECTED', 'data', null as string | null),
  updateIsCheckTncAgreement: field('isCheckTncAgreement', 'UPDATE_CHECK_TNC_AGREEMENT', 'data', false),
  updateIsCheckBNPLTncAgreement: field('isCheckBNPLTncAgreement', 'UPDATE_CHECK_BNPL_TNC_AGREEMENT', 'data', false),
  updateBuyDataDonate: field('buyDataDonate', 'UPDATE_BUY_DATA_DONATE', 'data', false),
};

// ——— Families ———

const verbs = [
  'REQUEST',
  'LOAD',
  'SUCCESS',
  'FAILED',
  'CREATE',
  'READ',
  'UPDATE',
  'DELETE',
  'RESET',
] as const;
export type Verb = (typeof verbs)[number];

/** Returns the action types of a family by verb: LOGIN_REQUEST, LOGIN_LOAD and so on for LOGIN. */
export const makeActionTypes = <Base extends string>(base: Base) =>
  Object.fromEntries(verbs.map((verb) => [verb, `${base}_${verb}`])) as {
    [V in Verb]: `${Base}_${V}`;
  };

const isSet = (value: unknown) => Boolean(value);

const plain = (type: string) => (): Action => ({ type });
const carry =
  <Value>(type: string, payload = 'data') =>
  (value: Value): Action => ({ type, [payload]: value });
/** Adds the payload only if it is truthy: page number 0 is left out. */
const mayCarry =
  <Value>(type: string) =>
  (value?: Value): Action =>
    isSet(value) ? { type, data: value } : { type };
/** The reason of a failure may be missing. */
const fail =
  (type: string, payload = 'error') =>
  (error: unknown = null): Action => ({ type, [payload]: error });

// Session and account

export const LOGIN = makeActionTypes('LOGIN');
export const loginRequest = carry<EmailSignIn | MobileSignIn>(LOGIN.REQUEST);
export const loginSuccess = carry<LoginSession>(LOGIN.SUCCESS, 'login');
export const loginFail = plain(LOGIN.FAILED);
export const loginReset = plain(LOGIN.RESET);

export const FBLOGIN = makeActionTypes('FBLOGIN');
export const fbLoginRequest = carry<FacebookIdentity>(FBLOGIN.REQUEST);
export const fbLoginSuccess = carry<LoginSession>(FBLOGIN.SUCCESS, 'login');
export const fbLoginFail = plain(FBLOGIN.FAILED);

export const GOOGLELOGIN = makeActionTypes('GOOGLELOGIN');
export const googleLoginRequest = carry<GoogleIdentity>(GOOGLELOGIN.REQUEST);
export const googleLoginSuccess = carry<LoginSession>(GOOGLELOGIN.SUCCESS, 'login');
export const googleLoginFail = plain(GOOGLELOGIN.FAILED);

export const APPLELOGIN = makeActionTypes('APPLELOGIN');
export const appleLoginRequest = carry<AppleIdentity>(APPLELOGIN.REQUEST);
export const appleLoginSuccess = carry<LoginSession>(APPLELOGIN.SUCCESS, 'login');
export const appleLoginFail = plain(APPLELOGIN.FAILED);

export const LOGOUT = makeActionTypes('LOGOUT');
export const logoutRequest = plain(LOGOUT.REQUEST);
export const logoutSuccess = plain(LOGOUT.SUCCESS);
export const logoutFail = plain(LOGOUT.FAILED);

export const REFRESH_TOKEN = makeActionTypes('REFRESH_TOKEN');
export const refreshTokenRequest = plain(REFRESH_TOKEN.REQUEST);
export const refreshTokenSuccess = carry<TokenSet>(REFRESH_TOKEN.SUCCESS, 'token');
export const refreshTokenFail = fail(REFRESH_TOKEN.FAILED);

export const RESET_PASSWORD = makeActionTypes('RESET_PASSWORD');
export const resetPasswordRequest = carry<{ email: string }>(RESET_PASSWORD.REQUEST);
export const resetPasswordSuccess = plain(RESET_PASSWORD.SUCCESS);
export const resetPasswordFail = fail(RESET_PASSWORD.FAILED);

export const AUTHENTICATOR = makeActionTypes('AUTHENTICATOR');
export const authenticatorLoad = mayCarry<{ skipVersion?: boolean }>(AUTHENTICATOR.LOAD);
export const authenticatorSuccess = carry<{ token: TokenSet; login: LoginSession }>(
  AUTHENTICATOR.SUCCESS,
);
export const authenticatorFail = fail(AUTHENTICATOR.FAILED);

export const AUTHENTICATOR_PROGRESS = makeActionTypes('AUTHENTICATOR_PROGRESS');
export const setProgress = carry<string | null>(AUTHENTICATOR_PROGRESS.CREATE);
export const APP_VERSION = makeActionTypes('APP_VERSION');
export const setAppVersion = carry<unknown>(APP_VERSION.CREATE);

/** The busy flag of the effects, with the key of the screen for which they work. Usually it is the one in front. */
export const LOADING = makeActionTypes('LOADING');
export const loadingLoad = (from = NavigationService.getCurrentRoute()?.key): Action => ({
  type: LOADING.LOAD,
  from,
});
export const loadingReset = plain(LOADING.RESET);

export const MINIMARKET_AUTH = makeActionTypes('MINIMARKET_AUTH');
export const minimarketLoginRequest = carry<unknown>(MINIMARKET_AUTH.REQUEST);
export const minimarketLoginSuccess = carry<string | null>(MINIMARKET_AUTH.SUCCESS, 'token');
export const minimarketLoginFail = fail(MINIMARKET_AUTH.FAILED);

export const BEXA_AUTH = makeActionTypes('BEXA_AUTH');
export const bexaMarketLoginRequest = carry<unknown>(BEXA_AUTH.REQUEST);
export const bexaMarketLoginSuccess = (
  token: string | null,
  email: string | null = null,
): Action => ({
  type: BEXA_AUTH.SUCCESS,
  token,
  email,
});
export const bexaMarketLoginFail = fail(BEXA_AUTH.FAILED);

/** A plain request for a code by SMS (TAC). The PIN screens wrap it to get the hash. */
export interface TacRequest {
  msisdn?: string;
  type?: string;
  tacData?: Record<string, unknown>;
  registrationData?: Record<string, unknown>;
  redirect?: boolean;
  /** Called when the code was accepted and its action is done. */
  onSelect?: () => void;
}
export interface WrappedTacRequest {
  payload: TacRequest;
  onResponse?: (hash: string) => void;
  /** Called when no answer came. */
  onLost?: () => void;
}

export const REQUEST_TAC = makeActionTypes('REQUEST_TAC');
export const requestTacRequest = carry<TacRequest | WrappedTacRequest>(REQUEST_TAC.REQUEST);
export const requestTacSuccess = carry<unknown>(REQUEST_TAC.SUCCESS);
export const requestTacFail = fail(REQUEST_TAC.FAILED);

export const REGISTRATION = makeActionTypes('REGISTRATION');
export const registrationRequest = carry<Record<string, unknown>>(REGISTRATION.REQUEST);
export const registrationSuccess = plain(REGISTRATION.SUCCESS);
export const registrationFail = fail(REGISTRATION.FAILED);

export const PIN = makeActionTypes('PIN');
export const pinCreate = carry<NewPin>(PIN.CREATE);
export const pinUpdate = carry<ChangedPin>(PIN.UPDATE);
export const pinReset = carry<unknown>(PIN.RESET);
export const pinSuccess = carry<unknown>(PIN.SUCCESS, 'success');
export const pinFailed = fail(PIN.FAILED);

export interface ChangedPassword {
  access_token?: string;
  old_password: string;
  new_password: string;
  profile_id?: string;
}

export const CHANGE_PASSWORD = makeActionTypes('CHANGE_PASSWORD');
export const changePasswordRequest = carry<ChangedPassword>(CHANGE_PASSWORD.REQUEST);
export const changePasswordSuccess = carry<unknown>(CHANGE_PASSWORD.SUCCESS);
export const changePasswordFail = fail(CHANGE_PASSWORD.FAILED);

// Alerts: the one pending error, success and warning

export const ALERT_ERROR = makeActionTypes('ALERT_ERROR');
export const ALERT_ERROR_CODE = makeActionTypes('ALERT_ERROR_CODE');
export const ALERT_SUCCESS = makeActionTypes('ALERT_SUCCESS');
export const ALERT_WARNING = makeActionTypes('ALERT_WARNING');

type AlertText = string | null | undefined;
export const setError = carry<AlertText>(ALERT_ERROR.CREATE, 'error');
/** Dispatch it after `setError`, which clears the code. */
export const setErrorCode = carry<number>(ALERT_ERROR_CODE.CREATE, 'code');
export const setSuccess = carry<AlertText>(ALERT_SUCCESS.CREATE, 'success');
export const setWarning = (warning: AlertText): Action => {
  console.debug('warning:', warning);
  return { type: ALERT_WARNING.CREATE, warning };
};
/** Closes the dialog. The text stays on it while it closes, unless `clear` is true. */
export const unsetError = (clear?: unknown): Action => ({ type: ALERT_ERROR.RESET, data: clear });
export const unsetSuccess = (clear?: unknown): Action => ({
  type: ALERT_SUCCESS.RESET,
  data: clear,
});
export const unsetWarning = (clear?: unknown): Action => ({
  type: ALERT_WARNING.RESET,
  data: clear,
});

// SIM activation and student plan

export const EKYC_ACTIVATION_DATA = makeActionTypes('EKYC_ACTIVATION_DATA');
export const activationDataCreate = carry<ActivationRecord>(EKYC_ACTIVATION_DATA.CREATE);
export const activationDataUpdate = carry<ActivationRecord>(EKYC_ACTIVATION_DATA.UPDATE);
export const activationDataReset = plain(EKYC_ACTIVATION_DATA.RESET);

export const ID_ACTIVATION_LECTRA = makeActionTypes('ID_ACTIVATION_LECTRA');
export const activationIDLectraCreate = carry<Open>(ID_ACTIVATION_LECTRA.CREATE);
export const activationIDLectraUpdate = carry<Open>(ID_ACTIVATION_LECTRA.UPDATE);
export const activationIDLectraReset = plain(ID_ACTIVATION_LECTRA.RESET);

export const EKYC_COUNTRY = makeActionTypes('EKYC_COUNTRY');
export const countryRequest = (data: unknown = null): Action => ({
  type: EKYC_COUNTRY.REQUEST,
  data,
});
export const countrySuccess = carry<unknown>(EKYC_COUNTRY.SUCCESS);
export const countryFail = fail(EKYC_COUNTRY.FAILED);
export const countryReset = plain(EKYC_COUNTRY.RESET);

export const EKYC_CREATE_PROFILE = makeActionTypes('EKYC_CREATE_PROFILE');
export const createProfileRequest = carry<unknown>(EKYC_CREATE_PROFILE.REQUEST);
export const createProfileSuccess = carry<unknown>(EKYC_CREATE_PROFILE.SUCCESS);
export const createProfileFail = fail(EKYC_CREATE_PROFILE.FAILED);
export const createProfileReset = plain(EKYC_CREATE_PROFILE.RESET);

export const EKYC_PLAN_SETTING = makeActionTypes('EKYC_PLAN_SETTING');
export const planSettingRequest = carry<unknown>(EKYC_PLAN_SETTING.REQUEST);
export const planSettingSuccess = carry<unknown>(EKYC_PLAN_SETTING.SUCCESS);
export const planSettingFail = fail(EKYC_PLAN_SETTING.FAILED);
export const planSettingReset = plain(EKYC_PLAN_SETTING.RESET);

export const EKYC_REFUND_FORM = makeActionTypes('EKYC_REFUND_FORM');
export const refundFormRequest = carry<unknown>(EKYC_REFUND_FORM.REQUEST);
export const refundFormSuccess = carry<unknown>(EKYC_REFUND_FORM.SUCCESS);
export const refundFormFail = fail(EKYC_REFUND_FORM.FAILED);
export const refundFormReset = plain(EKYC_REFUND_FORM.RESET);

export const EKYC_SIM_SERIAL_VALIDATE = makeActionTypes('EKYC_SIM_SERIAL_VALIDATE');
export const simSerialValidateRequest = carry<unknown>(EKYC_SIM_SERIAL_VALIDATE.REQUEST);
export const simSerialValidateSuccess = carry<SimSerialRecord>(EKYC_SIM_SERIAL_VALIDATE.SUCCESS);
export const simSerialValidateFail = fail(EKYC_SIM_SERIAL_VALIDATE.FAILED);

export const EKYC_STORE_LOG = makeActionTypes('EKYC_STORE_LOG');
export const storeLogRequest = carry<unknown>(EKYC_STORE_LOG.REQUEST);
export const storeLogSuccess = carry<unknown>(EKYC_STORE_LOG.SUCCESS);
export const storeLogFail = fail(EKYC_STORE_LOG.FAILED);

export const EKYC_STORE_SDK_LOG = makeActionTypes('EKYC_STORE_SDK_LOG');
export const storeSdkLogRequest = carry<unknown>(EKYC_STORE_SDK_LOG.REQUEST);
export const storeSdkLogSuccess = carry<unknown>(EKYC_STORE_SDK_LOG.SUCCESS);
export const storeSdkLogFail = fail(EKYC_STORE_SDK_LOG.FAILED);

export const EKYC_VALIDATE_ID_WITH_PLAN = makeActionTypes('EKYC_VALIDATE_ID_WITH_PLAN');
export const validateIdWithPlanRequest = carry<unknown>(EKYC_VALIDATE_ID_WITH_PLAN.REQUEST);
export const validateIdWithPlanSuccess = carry<unknown>(EKYC_VALIDATE_ID_WITH_PLAN.SUCCESS);
export const validateIdWithPlanFail = fail(EKYC_VALIDATE_ID_WITH_PLAN.FAILED);

export const LECTRA_ACTIVATE_SIM = makeActionTypes('LECTRA_ACTIVATE_SIM');
export const lectraActivateSIMRequest = carry<unknown>(LECTRA_ACTIVATE_SIM.REQUEST);
export const lectraActivateSIMSuccess = carry<unknown>(LECTRA_ACTIVATE_SIM.SUCCESS);
export const lectraActivateSIMFail = fail(LECTRA_ACTIVATE_SIM.FAILED);
export const lectraActivateSIMReset = plain(LECTRA_ACTIVATE_SIM.RESET);

export const LECTRA_VALIDATE_ID_WITH_PLAN = makeActionTypes('LECTRA_VALIDATE_ID_WITH_PLAN');
export const lectraValidateIdWithPlanRequest = carry<unknown>(LECTRA_VALIDATE_ID_WITH_PLAN.REQUEST);
export const lectraValidateIdWithPlanSuccess = carry<unknown>(LECTRA_VALIDATE_ID_WITH_PLAN.SUCCESS);
export const lectraValidateIdWithPlanFail = fail(LECTRA_VALIDATE_ID_WITH_PLAN.FAILED);

export const LECTRA_STATE = makeActionTypes('LECTRA_STATE');
export const stateRequest = (data: unknown = null): Action => ({
  type: LECTRA_STATE.REQUEST,
  data,
});
export const stateSuccess = carry<unknown>(LECTRA_STATE.SUCCESS);
export const stateFail = fail(LECTRA_STATE.FAILED);
export const stateReset = plain(LECTRA_STATE.RESET);

export const LECTRA_UNIV = makeActionTypes('LECTRA_UNIV');
export const univRequest = carry<unknown>(LECTRA_UNIV.REQUEST);
export const univSuccess = carry<unknown>(LECTRA_UNIV.SUCCESS);
export const univFail = fail(LECTRA_UNIV.FAILED);
export const univReset = plain(LECTRA_UNIV.RESET);

// Zuno programme

export interface ZunoSignIn {
  /** Base64 texts. */
  email: string;
  password: string;
}

export const ZUNO_LOGIN = makeActionTypes('ZUNO_LOGIN');
export const getZunoLoginRequest = mayCarry<unknown>(ZUNO_LOGIN.REQUEST);
export const getZunoLoginSuccess = carry<ZunoSignIn>(ZUNO_LOGIN.SUCCESS);
export const getZunoLoginFail = fail(ZUNO_LOGIN.FAILED);

export const ZUNO_GETADSLIST = makeActionTypes('ZUNO_GETADSLIST');
export const getAdsListRequest = mayCarry<unknown>(ZUNO_GETADSLIST.REQUEST);
export const getAdsListSuccess = carry<{ page: number }>(ZUNO_GETADSLIST.SUCCESS);
export const getAdsListFail = fail(ZUNO_GETADSLIST.FAILED);

export const ZUNO_GET_LANDING_URL = makeActionTypes('ZUNO_GET_LANDING_URL');
export const getLandingUrlListRequest = mayCarry<unknown>(ZUNO_GET_LANDING_URL.REQUEST);
export const getLandingUrlListSuccess = carry<unknown>(ZUNO_GET_LANDING_URL.SUCCESS);
export const getLandingUrlListFail = fail(ZUNO_GET_LANDING_URL.FAILED);

export const ZUNO_GET_LOYALTY_POINTS = makeActionTypes('ZUNO_GET_LOYALTY_POINTS');
export const getLoyaltyPointsRequest = mayCarry<unknown>(ZUNO_GET_LOYALTY_POINTS.REQUEST);
export const getLoyaltyPointsSuccess = carry<{ data: number }>(ZUNO_GET_LOYALTY_POINTS.SUCCESS);
export const getLoyaltyPointsFail = fail(ZUNO_GET_LOYALTY_POINTS.FAILED);

export const ZUNO_PROCESS_POINTS = makeActionTypes('ZUNO_PROCESS_POINTS');
export const processPointsRequest = mayCarry<unknown>(ZUNO_PROCESS_POINTS.REQUEST);
export const processPointsSuccess = carry<unknown>(ZUNO_PROCESS_POINTS.SUCCESS);
export const processPointsFail = fail(ZUNO_PROCESS_POINTS.FAILED);
export const processPointsReset = fail(ZUNO_PROCESS_POINTS.RESET);

export const ZUNO_RECORD_PARTIAL_WATCHED = makeActionTypes('ZUNO_RECORD_PARTIAL_WATCHED');
export const recordPartialWatchedRequest = mayCarry<unknown>(ZUNO_RECORD_PARTIAL_WATCHED.REQUEST);
export const recordPartialWatchedSuccess = carry<unknown>(ZUNO_RECORD_PARTIAL_WATCHED.SUCCESS);
export const recordPartialWatchedFail = fail(ZUNO_RECORD_PARTIAL_WATCHED.FAILED);

export const ZUNO_REWARDLIST = makeActionTypes('ZUNO_REWARDLIST');
export const getRewardListRequest = mayCarry<unknown>(ZUNO_REWARDLIST.REQUEST);
export const getRewardListSuccess = carry<{ data: unknown }>(ZUNO_REWARDLIST.SUCCESS);
export const getRewardListFail = fail(ZUNO_REWARDLIST.FAILED);

export const ZUNO_REDEEM_REWARD = makeActionTypes('ZUNO_REDEEM_REWARD');
export const redeemRewardRequest = mayCarry<unknown>(ZUNO_REDEEM_REWARD.REQUEST);
export const redeemRewardSuccess = carry<{ message: string }>(ZUNO_REDEEM_REWARD.SUCCESS);
export const redeemRewardFail = fail(ZUNO_REDEEM_REWARD.FAILED);
export const redeemRewardReset = fail(ZUNO_REDEEM_REWARD.RESET);

export const ZUNO_REWARD_DETAILS = makeActionTypes('ZUNO_REWARD_DETAILS');
export const getRewardDetailsListRequest = mayCarry<unknown>(ZUNO_REWARD_DETAILS.REQUEST);
export const getRewardDetailsListSuccess = carry<unknown>(ZUNO_REWARD_DETAILS.SUCCESS);
export const getRewardDetailsListFail = fail(ZUNO_REWARD_DETAILS.FAILED);

// Lines, dashboard and cards

export const DASHBOARD = makeActionTypes('DASHBOARD');
export const dashboardLoad = plain(DASHBOARD.LOAD);

export const DASHBOARD_KESTREL_SUBSCRIBER_PROFILE = makeActionTypes(
  'DASHBOARD_KESTREL_SUBSCRIBER_PROFILE',
);
export const getDashboardSubscriberProfileRequest = mayCarry<{ msisdn: unknown }>(
  DASHBOARD_KESTREL_SUBSCRIBER_PROFILE.REQUEST,
);
export const getDashboardSubscriberProfileSuccess = carry<unknown>(
  DASHBOARD_KESTREL_SUBSCRIBER_PROFILE.SUCCESS,
);
export const getDashboardSubscriberProfileFail = fail(DASHBOARD_KESTREL_SUBSCRIBER_PROFILE.FAILED);

export const KESTREL_SUBLINE_GET = makeActionTypes('KESTREL_SUBLINE_GET');
export const getSublineRequest = plain(KESTREL_SUBLINE_GET.REQUEST);
export const getSublineSuccess = carry<unknown[]>(KESTREL_SUBLINE_GET.SUCCESS);
export const getSublineFail = fail(KESTREL_SUBLINE_GET.FAILED);

export const KESTREL_SUBLINE_ADD = makeActionTypes('KESTREL_SUBLINE_ADD');
export const sublineAddRequest = carry<unknown>(KESTREL_SUBLINE_ADD.REQUEST);
export const sublineAddSuccess = plain(KESTREL_SUBLINE_ADD.SUCCESS);
export const sublineAddFail = fail(KESTREL_SUBLINE_ADD.FAILED);

export const KESTREL_SELFCARE_VERIFY_SUBLINE_TAC = makeActionTypes(
  'KESTREL_SELFCARE_VERIFY_SUBLINE_TAC',
);
export const verifySublineTACRequest = carry<unknown>(KESTREL_SELFCARE_VERIFY_SUBLINE_TAC.REQUEST);
export const verifySublineTACSuccess = carry<unknown>(KESTREL_SELFCARE_VERIFY_SUBLINE_TAC.SUCCESS);
export const verifySublineTACFail = fail(KESTREL_SELFCARE_VERIFY_SUBLINE_TAC.FAILED);

export const KESTREL_FNF_GET = makeActionTypes('KESTREL_FNF_GET');
export const getFnFRequest = carry<{ msisdn: string }>(KESTREL_FNF_GET.REQUEST);
export const getFnFSuccess = carry<unknown[]>(KESTREL_FNF_GET.SUCCESS);
export const getFnFFail = fail(KESTREL_FNF_GET.FAILED);

export const KESTREL_FNF_ADD = makeActionTypes('KESTREL_FNF_ADD');
export const addFnFRequest = carry<FnfChange>(KESTREL_FNF_ADD.REQUEST);
export const addFnFSuccess = plain(KESTREL_FNF_ADD.SUCCESS);
export const addFnFFail = fail(KESTREL_FNF_ADD.FAILED);

export const KESTREL_FNF_REMOVE = makeActionTypes('KESTREL_FNF_REMOVE');
export const removeFnFRequest = carry<FnfChange>(KESTREL_FNF_REMOVE.REQUEST);
export const removeFnFSuccess = plain(KESTREL_FNF_REMOVE.SUCCESS);
export const removeFnFFail = fail(KESTREL_FNF_REMOVE.FAILED);

export const KESTREL_SAVED_CARDS = makeActionTypes('KESTREL_SAVED_CARDS');
export const getSavedCardsRequest = carry<unknown>(KESTREL_SAVED_CARDS.REQUEST);
export const getSavedCardsSuccess = carry<SavedCard[]>(KESTREL_SAVED_CARDS.SUCCESS);
export const getSavedCardsFail = fail(KESTREL_SAVED_CARDS.FAILED);

export const KESTREL_SAVED_CARDS_BIND = makeActionTypes('KESTREL_SAVED_CARDS_BIND');
export const bindSavedCardsRequest = carry<unknown>(KESTREL_SAVED_CARDS_BIND.REQUEST);
export const bindSavedCardsSuccess = carry<unknown>(KESTREL_SAVED_CARDS_BIND.SUCCESS);
export const bindSavedCardsFail = fail(KESTREL_SAVED_CARDS_BIND.FAILED);

export const KESTREL_SAVED_CARDS_UNBIND = makeActionTypes('KESTREL_SAVED_CARDS_UNBIND');
export const unbindSavedCardsRequest = carry<unknown>(KESTREL_SAVED_CARDS_UNBIND.REQUEST);
export const unbindSavedCardsSuccess = plain(KESTREL_SAVED_CARDS_UNBIND.SUCCESS);
export const unbindSavedCardsFail = fail(KESTREL_SAVED_CARDS_UNBIND.FAILED);

export const TARVO_SUBSCRIBER_PROFILE = makeActionTypes('TARVO_SUBSCRIBER_PROFILE');
export const getSubscriberProfileRequest = mayCarry<unknown>(TARVO_SUBSCRIBER_PROFILE.REQUEST);
export const getSubscriberProfileSuccess = carry<unknown>(TARVO_SUBSCRIBER_PROFILE.SUCCESS);
export const getSubscriberProfileFail = fail(TARVO_SUBSCRIBER_PROFILE.FAILED);

export const TARVO_SUBSCRIBER_PROFILE_BULK = makeActionTypes('TARVO_SUBSCRIBER_PROFILE_BULK');
export const getSubscriberProfileBulkRequest = mayCarry<unknown>(
  TARVO_SUBSCRIBER_PROFILE_BULK.REQUEST,
);
export const getSubscriberProfileBulkSuccess = plain(TARVO_SUBSCRIBER_PROFILE_BULK.SUCCESS);
export const getSubscriberProfileBulkFail = fail(TARVO_SUBSCRIBER_PROFILE_BULK.FAILED);

/** The premium account's profile. These are in an object, because the operator's profile uses the same names. */
export const KESTREL_SUBSCRIBER_PROFILE = makeActionTypes('KESTREL_SUBSCRIBER_PROFILE');
export const KESTREL_SUBSCRIBER_NRIC = makeActionTypes('KESTREL_SUBSCRIBER_NRIC');
export const premium = {
  getSubscriberProfileRequest: mayCarry<unknown>(KESTREL_SUBSCRIBER_PROFILE.REQUEST),
  getSubscriberProfileSuccess: carry<unknown>(KESTREL_SUBSCRIBER_PROFILE.SUCCESS),
  getSubscriberProfileFail: fail(KESTREL_SUBSCRIBER_PROFILE.FAILED),
  getSubscriberNRICRequest: mayCarry<unknown>(KESTREL_SUBSCRIBER_NRIC.REQUEST),
  getSubscriberNRICSuccess: carry<unknown>(KESTREL_SUBSCRIBER_NRIC.SUCCESS),
  getSubscriberNRICFail: fail(KESTREL_SUBSCRIBER_NRIC.FAILED),
};

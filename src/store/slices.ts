import { combineReducers, type Dispatch } from '@reduxjs/toolkit';

import type { LoginSession } from '#/api/authApi';
import type { SimSerialRecord } from '#/api/ekycApi';
import type { FavouriteNumber } from '#/api/lineApi';
import type { SavedCard } from '#/api/paymentApi';
import type { FnfNumber } from '#/api/selfcareApi';
import type { TokenSet } from '#/api/sessionApi';
import { setLocale } from '#/i18n/i18n';
import * as actions from './actions';
import { type Action, root, type RootField } from './actions';
import type { ActivationRecord } from './activation';

type Change<S> = (action: Action, state: S) => Partial<S>;

/**
 * Makes a reducer from its default values and, for each action type, a function that returns the changed
 * fields.
 */
function slice<S extends object>(defaults: S, changes: Record<string, Change<S>>) {
  return (state: S = defaults, action: { type: string }): S => {
    const change = Object.hasOwn(changes, action.type) ? changes[action.type] : undefined;
    return change ? { ...state, ...change(action as Action, state) } : state;
  };
}

const nothing = () => ({});
/** Action types that change no field. A known type always makes a new record, also then. */
const unchanged = (...types: string[]) => Object.fromEntries(types.map((type) => [type, nothing]));

type Types = Record<actions.Verb, string>;

// ——— The root slice: one field for each row of its table ———

type RootFields = typeof root;
export type RootState = {
  [C in keyof RootFields as RootFields[C]['field']]: RootFields[C] extends RootField<
    string,
    infer Value
  >
    ? Value
    : RootFields[C]['initial'];
};

const rows = Object.values(root);
const rootSlice = slice(
  Object.fromEntries(
    rows.filter((row) => row.initial !== undefined).map((row) => [row.field, row.initial]),
  ) as RootState,
  {
    ...Object.fromEntries(
      rows.map((row) => [row.type, (action: Action) => ({ [row.field]: action[row.payload] })]),
    ),
    [root.updateLanguage.type]: ({ lang }) => {
      setLocale(lang);
      return { locale: lang };
    },
  },
);

// ——— Session ———

export interface AuthState {
  error: string;
  login: LoginSession | null;
  token: TokenSet | null;
}

const signedIn: Change<AuthState> = ({ login }) => ({
  login,
  token: { accessToken: login.token, tokenType: 'email', refreshToken: login.refreshToken },
});
const signedOut = () => ({ login: null, token: null });
const { LOGIN, FBLOGIN, GOOGLELOGIN, APPLELOGIN, AUTHENTICATOR, REFRESH_TOKEN } = actions;
const { RESET_PASSWORD, LOGOUT, REQUEST_TAC, MINIMARKET_AUTH, BEXA_AUTH } = actions;

const auth = slice<AuthState>(
  { error: '', login: null, token: null },
  {
    ...unchanged(
      ...[LOGIN, FBLOGIN, GOOGLELOGIN, APPLELOGIN, REFRESH_TOKEN, RESET_PASSWORD, LOGOUT].flatMap(
        (types: Types) => [types.REQUEST, types.FAILED],
      ),
      RESET_PASSWORD.SUCCESS,
      AUTHENTICATOR.LOAD,
    ),
    [LOGIN.SUCCESS]: signedIn,
    [FBLOGIN.SUCCESS]: signedIn,
    [GOOGLELOGIN.SUCCESS]: signedIn,
    [APPLELOGIN.SUCCESS]: signedIn,
    [AUTHENTICATOR.SUCCESS]: ({ data }) => ({ token: data.token, login: data.login }),
    [AUTHENTICATOR.FAILED]: () => ({ token: null }),
    [REFRESH_TOKEN.SUCCESS]: ({ token }, { login }) => ({
      token,
      login: login && { ...login, token: token.accessToken, refreshToken: token.refreshToken },
    }),
    [LOGIN.RESET]: signedOut,
    [LOGOUT.SUCCESS]: signedOut,
  },
);

const common = slice(
  { isLoading: false, from: undefined as string | undefined },
  {
    [actions.LOADING.LOAD]: ({ from }) => ({ isLoading: true, from }),
    [actions.LOADING.RESET]: () => ({ isLoading: false }),
  },
);

export interface TacAnswer {
  accessToken?: string;
  hash?: string;
}

const tac = slice<{ data: TacAnswer | null }>(
  { data: null },
  {
    ...unchanged(REQUEST_TAC.REQUEST, REQUEST_TAC.FAILED),
    [REQUEST_TAC.SUCCESS]: ({ data }) => ({ data }),
  },
);

const authenticator = slice(
  { appVersion: null as unknown, progress: null as string | null },
  {
    [actions.APP_VERSION.CREATE]: ({ data }) => ({ appVersion: data }),
    [actions.AUTHENTICATOR_PROGRESS.CREATE]: ({ data }) => ({ progress: data }),
  },
);

const minimarketAuth = slice(
  { error: '', token: null as string | null },
  {
    ...unchanged(MINIMARKET_AUTH.REQUEST, MINIMARKET_AUTH.FAILED),
    [MINIMARKET_AUTH.SUCCESS]: ({ token }) => ({ token }),
  },
);

interface BexaState {
  error: string | false;
  token: string | null;
  email?: string | null;
  isLoading: boolean;
}

const bexaMarketAuth = slice<BexaState>(
  { error: '', token: null, isLoading: false },
  {
    [BEXA_AUTH.REQUEST]: () => ({ error: false, isLoading: true }),
    [BEXA_AUTH.SUCCESS]: ({ token, email }) => ({ token, email, error: false, isLoading: false }),
    [BEXA_AUTH.FAILED]: () => ({ isLoading: false }),
  },
);

// ——— Alerts ———

interface Alert {
  status: boolean;
  message: string | null;
}

export interface AlertState {
  error: Alert & { code: number | null };
  success: Alert;
  warning: Alert;
}

const idle = { status: false, message: null };
/** Keeps the text while the dialog closes, unless the caller clears it. */
const closed = (alert: Alert, clear: unknown) => ({
  status: false,
  message: clear ? null : alert.message,
});

const alert = slice<AlertState>(
  { error: { ...idle, code: null }, success: idle, warning: idle },
  {
    [actions.ALERT_ERROR.CREATE]: ({ error }) => ({
      error: { status: true, message: error, code: null },
    }),
    [actions.ALERT_ERROR_CODE.CREATE]: ({ code }, { error }) => ({ error: { ...error, code } }),
    [actions.ALERT_ERROR.RESET]: ({ data }, { error }) => ({
      error: { ...closed(error, data), code: null },
    }),
    [actions.ALERT_SUCCESS.CREATE]: ({ success }) => ({
      success: { status: true, message: success },
    }),
    [actions.ALERT_SUCCESS.RESET]: ({ data }, { success }) => ({ success: closed(success, data) }),
    [actions.ALERT_WARNING.CREATE]: ({ warning }) => ({
      warning: { status: true, message: warning },
    }),
    [actions.ALERT_WARNING.RESET]: ({ data }, { warning }) => ({ warning: closed(warning, data) }),
  },
);

// ——— Slices that keep the latest answer of one service ———

interface AnswerState<Data = unknown> {
  data: Data | null;
}

/** A new request keeps the old answer. A failure removes it. */
const answer = <Data = unknown>(types: Types, empty: Data | null = null) =>
  slice<AnswerState<Data>>(
    { data: empty },
    {
      ...unchanged(types.REQUEST),
      [types.SUCCESS]: ({ data }) => ({ data }),
      [types.FAILED]: () => ({ data: null }),
    },
  );

const resettable = <Data = unknown>(types: Types) => {
  const kept = answer<Data>(types);
  return (state: AnswerState<Data> | undefined, action: { type: string }): AnswerState<Data> =>
    action.type === types.RESET ? { data: null } : kept(state, action);
};

/** A record that its screens replace as a whole, step by step. */
const record = <Data = unknown>(types: Types) =>
  slice<AnswerState<Data>>(
    { data: null },
    {
      ...unchanged(types.REQUEST, types.SUCCESS, types.FAILED),
      [types.CREATE]: ({ data }) => ({ data }),
      [types.UPDATE]: ({ data }) => ({ data }),
      [types.RESET]: () => ({ data: null }),
    },
  );

/** A list. A failure empties it and stores the reason. */
const list = <Row>(types: Types) =>
  slice<{ data: Row[]; message: string | null }>(
    { data: [], message: null },
    {
      ...unchanged(types.REQUEST),
      [types.SUCCESS]: ({ data }) => ({ data }),
      [types.FAILED]: ({ error }) => ({ data: [], message: error?.message ?? null }),
    },
  );

/** The flags of a request whose success opens a dialog. */
const idleFlags = { loading: false, success: false, error: false };
const flags = <S extends typeof idleFlags>(
  types: Types,
  defaults: S,
  kept: Partial<Record<'SUCCESS' | 'FAILED' | 'RESET', Change<S>>>,
) =>
  slice<S>(defaults, {
    [types.REQUEST]: () => ({ ...idleFlags, loading: true }) as Partial<S>,
    [types.SUCCESS]: (action, state) =>
      ({
        ...idleFlags,
        success: true,
        ...kept.SUCCESS?.(action, state),
      }) as Partial<S>,
    [types.FAILED]: (action, state) =>
      ({
        ...idleFlags,
        error: true,
        ...kept.FAILED?.(action, state),
      }) as Partial<S>,
    [types.RESET]: (action, state) =>
      ({ ...idleFlags, ...kept.RESET?.(action, state) }) as Partial<S>,
  });

const noData = () => ({ data: null });

const subscriber = slice(
  { tarvo: null as unknown, kestrel: null as unknown },
  {
    [actions.TARVO_SUBSCRIBER_PROFILE.REQUEST]: () => ({ tarvo: null }),
    [actions.TARVO_SUBSCRIBER_PROFILE.SUCCESS]: ({ data }) => ({ tarvo: data }),
    [actions.TARVO_SUBSCRIBER_PROFILE.FAILED]: () => ({ tarvo: null }),
    [actions.KESTREL_SUBSCRIBER_PROFILE.REQUEST]: () => ({ kestrel: null }),
    [actions.KESTREL_SUBSCRIBER_PROFILE.SUCCESS]: ({ data }) => ({ kestrel: data }),
    [actions.KESTREL_SUBSCRIBER_PROFILE.FAILED]: () => ({ kestrel: null }),
  },
);

/** The shared state: one reducer a slice. */
export const rootReducer = combineReducers({
  zunoAdsList: slice<{ data: unknown; page: number }>(
    { data: [], page: 1 },
    {
      ...unchanged(actions.ZUNO_GETADSLIST.REQUEST),
      [actions.ZUNO_GETADSLIST.SUCCESS]: ({ data }) => ({ data, page: data.page }),
      [actions.ZUNO_GETADSLIST.FAILED]: noData,
    },
  ),
  zunoLoyaltyPoint: slice(
    { point: 0, loading: false },
    {
      [actions.ZUNO_GET_LOYALTY_POINTS.REQUEST]: () => ({ loading: true }),
      [actions.ZUNO_GET_LOYALTY_POINTS.SUCCESS]: ({ data }) => ({
        point: data.data,
        loading: false,
      }),
      [actions.ZUNO_GET_LOYALTY_POINTS.FAILED]: () => ({ loading: false }),
    },
  ),
  zunoProcessPoints: flags(
    actions.ZUNO_PROCESS_POINTS,
    { ...idleFlags, data: null as unknown },
    { SUCCESS: ({ data }) => ({ data }), FAILED: noData, RESET: noData },
  ),
  zunoRecordPartialWatched: answer(actions.ZUNO_RECORD_PARTIAL_WATCHED),
  zunoRewardListReducer: slice<AnswerState>(
    { data: [] },
    {
      ...unchanged(actions.ZUNO_REWARDLIST.REQUEST),
      [actions.ZUNO_REWARDLIST.SUCCESS]: ({ data }) => ({ data: data.data }),
      [actions.ZUNO_REWARDLIST.FAILED]: noData,
    },
  ),
  zunoLandingUrl: answer(actions.ZUNO_GET_LANDING_URL, []),
  zunoLoginReducer: slice(
    { email: '', password: '', data: null as unknown },
    {
      ...unchanged(actions.ZUNO_LOGIN.REQUEST),
      [actions.ZUNO_LOGIN.SUCCESS]: ({ data }) => ({ email: data.email, password: data.password }),
      [actions.ZUNO_LOGIN.FAILED]: noData,
    },
  ),
  redeemRewardReducer: flags(
    actions.ZUNO_REDEEM_REWARD,
    idleFlags as typeof idleFlags & { message?: string },
    { SUCCESS: ({ data }) => ({ message: data.message }) },
  ),
  zunoRewardDetailsReducer: answer(actions.ZUNO_REWARD_DETAILS, []),
  alert,
  auth,
  authenticator,
  common,
  ekycActivation: record<ActivationRecord>(actions.EKYC_ACTIVATION_DATA),
  ekycCountries: resettable(actions.EKYC_COUNTRY),
  ekycPlanSetting: resettable(actions.EKYC_PLAN_SETTING),
  ekycSimSerial: answer<SimSerialRecord>(actions.EKYC_SIM_SERIAL_VALIDATE),
  ekycRefundForm: resettable(actions.EKYC_REFUND_FORM),
  fnf: list<FnfNumber>(actions.KESTREL_FNF_GET),
  minimarketAuth,
  bexaMarketAuth,
  root: rootSlice,
  savedCards: list<SavedCard>(actions.KESTREL_SAVED_CARDS),
  subline: list<FavouriteNumber>(actions.KESTREL_SUBLINE_GET),
  subscriber,
  tac,
  lectraActivateSIM: record(actions.LECTRA_ACTIVATE_SIM),
  lectraValidateId: answer(actions.LECTRA_VALIDATE_ID_WITH_PLAN),
  lectraStates: resettable(actions.LECTRA_STATE),
  lectraUniversities: resettable(actions.LECTRA_UNIV),
});
export type AppState = ReturnType<typeof rootReducer>;
export type AppDispatch = Dispatch<Action>;

/*
 * Checks the root reducer without a store or effects: a list of actions is folded over the initial
 * state, and one slice of the result is compared with the expected fields. Most cases are rows of
 * a table; the last test looks at the identity of the state instead.
 */
import * as actions from './actions';
import { type Action, root } from './actions';
import { rootReducer } from './slices';

/**
 * Builds a new initial state on each call, so no row sees what another has left behind.
 */
const run = (...list: Action[]) => list.reduce(rootReducer, rootReducer(undefined, { type: '' }));
const session = { token: 'T', refreshToken: 'R', user: { userId: '1', msisdn: '60' } };
/**
 * The form in which the auth slice keeps the tokens of `session`: T and R reappear here under
 * other names, next to a token type.
 */
const token = { accessToken: 'T', tokenType: 'email', refreshToken: 'R' };
const { loginSuccess, bexaMarketLoginSuccess, getFnFSuccess, EKYC_SIM_SERIAL_VALIDATE } = actions;
const zuno = { email: 'e', password: 'p' };

const pack = { idorder: 'A' };

// A row holds its title, the actions in their order, the slice to look at and the fields expected
// there. The order matters: one `unsetError()` after `setError('No')` clears the status and the
// code but leaves the text, and only the further `unsetError(true)` sets that to null.
test.each<[string, Action[], string, unknown]>([
  ['a sign-in opens the session', [loginSuccess(session)], 'auth', { login: session, token }],
  [
    'a failed sign-in keeps the session before it',
    [loginSuccess(session), actions.loginFail()],
    'auth',
    { token },
  ],
  [
    'a Bexa session stays until another sign-in has taken its place',
    [
      bexaMarketLoginSuccess('B', 'e'),
      actions.bexaMarketLoginRequest({}),
      actions.bexaMarketLoginFail(),
    ],
    'bexaMarketAuth',
    { token: 'B', email: 'e', isLoading: false },
  ],
  [
    'an error keeps its text while its dialog closes',
    [actions.setErrorCode(7), actions.setError('No'), actions.unsetError()],
    'alert',
    { error: { status: false, message: 'No', code: null } },
  ],
  [
    'and loses it afterwards',
    [actions.setError('No'), actions.unsetError(), actions.unsetError(true)],
    'alert',
    { error: { status: false, message: null, code: null } },
  ],
  [
    'a failure empties a list and tells why; a success leaves the reason',
    [actions.getFnFFail({ message: 'Why' }), getFnFSuccess([1])],
    'fnf',
    { data: [1], message: 'Why' },
  ],
  [
    'a failure without a reason',
    [getFnFSuccess([1]), actions.getFnFFail()],
    'fnf',
    { data: [], message: null },
  ],
  [
    'a new request keeps the last answer',
    [actions.simSerialValidateSuccess(pack), actions.simSerialValidateRequest('')],
    'ekycSimSerial',
    { data: pack },
  ],
  [
    'a slice without a reset keeps its answer',
    [actions.simSerialValidateSuccess(pack), { type: EKYC_SIM_SERIAL_VALIDATE.RESET }],
    'ekycSimSerial',
    { data: pack },
  ],
  [
    'a failed balance leaves the last one',
    [
      actions.getLoyaltyPointsSuccess({ data: 5 }),
      actions.getLoyaltyPointsRequest(),
      actions.getLoyaltyPointsFail(),
    ],
    'zunoLoyaltyPoint',
    { point: 5, loading: false },
  ],
  [
    'a failed programme sign-on keeps the credentials',
    [actions.getZunoLoginSuccess(zuno), actions.getZunoLoginFail()],
    'zunoLoginReducer',
    zuno,
  ],
  ['the home has loaded', [root.updateFullyLoadedApp()], 'root', { fullyLoadedApp: true }],
])('%s', (_, list, slice, expected) => {
  // Compares only the fields that a row names, so a row says nothing about the rest of its slice.
  // Arrays must match in length, so an expected empty list does fail on `[1]`. The cast to 'root'
  // is for the type checker alone; the row's own slice is read.
  expect(run(...list)[slice as 'root']).toMatchObject(expected as object);
});

test('an action that nobody handles leaves the state itself', () => {
  const state = run();
  // `toBe` asks for the same object, not an equal one: a copy would look like a change to code
  // that compares states by reference.
  expect(rootReducer(state, actions.activationIDLectraCreate({}))).toBe(state);
  expect('miniMarketCartCounter' in state.root).toBe(false);
});

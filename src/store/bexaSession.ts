import { dealerSignOnApi } from '#/api/bexaMarketApi';
import { authorizeWith, sessionOver } from '#/api/client';
import { signOnApi } from '#/api/signOnApi';
import { AppConstants } from '#/config/appConstants';
import { codeText, extractExceptionMessage } from '#/utils/messages';
import { NavigationService } from '#/utils/navigationService';
import { whileOnCodePage } from '#/utils/onePayment';
import {
  BEXA_AUTH,
  bexaMarketLoginFail,
  bexaMarketLoginSuccess,
  root,
  setError,
  setProgress,
} from './actions';
import { takeLatest } from './effects';
import { storage } from './storage';
import { type AppDispatch, type AppState, getStore } from './store';

const { bexamarket, firebase } = AppConstants.keyChain;

/** What a dealer signs in with. Only with `keepSignedIn` does the session survive a restart of the app. */
export interface DealerSignIn {
  keepSignedIn: boolean;
  body: { dealerId: string; password: string };
  /** Called once the dealer is signed in. Their token may be the same as before. */
  onSuccess: () => void;
}

const forget = () =>
  Promise.all((['bexaToken', 'bexaEmail', 'bexaOwner', bexamarket] as const).map(storage.remove));

/** Ends the dealer's session in the app and on the device. */
export async function endBexaSession() {
  const { dispatch } = getStore()!;
  dispatch(bexaMarketLoginSuccess(null, null));
  dispatch(root.updateBEXACartCounters(0));
  await forget();
}

/**
 * Ends the dealer's session when this is another user than the one who has saved it. A session that a guest has
 * saved belongs to the first user who signs in after that.
 */
export async function endOthersBexaSession(userId: string) {
  const owner = await storage.read('bexaOwner');
  if (owner && owner !== String(userId)) await endBexaSession();
  else if (await storage.read('bexaToken')) await storage.write('bexaOwner', String(userId));
}

async function signIn({ keepSignedIn, body, onSuccess }: DealerSignIn, dispatch: AppDispatch) {
  const refuse = (reason: unknown) => {
    const text = codeText(reason);
    dispatch(bexaMarketLoginFail(text));
    dispatch(setError(text));
  };
  try {
    const answer = await dealerSignOnApi.signInDealer(body);
    const { token, email, message } = { ...answer.data, ...answer };
    if (!token) return refuse(message);
    // Remove the session that was saved earlier: if the new one isn't saved, the old one would come back.
    await forget();
    if (keepSignedIn && email) {
      await storage.write('bexaToken', token);
      await storage.write('bexaEmail', email);
      await storage.write('bexaOwner', getStore()!.getState().auth.login?.user.userId ?? '');
    }
    dispatch(bexaMarketLoginSuccess(token, email));
    onSuccess();
  } catch (failure) {
    refuse(extractExceptionMessage(failure));
  }
}

type BexaSession = { token: string; email?: string };

/**
 * Signs in to the dealers' market with the app's own session, unless an earlier sign-in is still saved.
 * Nothing calls this yet: dealers sign in by themselves.
 */
export async function handleBexaLogin(dispatch: AppDispatch) {
  dispatch(setProgress('Authorizing BEXA Market ...'));
  try {
    const { login } = getStore()!.getState().auth;
    const kept = await storage.readJson<BexaSession>(bexamarket);
    const answer =
      kept ??
      (await signOnApi.tarvoByPassBEXALogin({
        accessToken: login?.token ?? '',
        role: 4,
        notificationStatus: 0,
        notificationKey: (await storage.readJson<string>(firebase)) ?? '',
      }));
    if (!answer.token) {
      dispatch(setProgress('Authorizing BEXA Market ..!'));
      dispatch(bexaMarketLoginFail(answer));
      return;
    }
    const session = { token: answer.token, email: answer.email };
    await storage.writeJson(bexamarket, session);
    dispatch(setProgress('Authorizing BEXA Market ..✔'));
    dispatch(bexaMarketLoginSuccess(session.token, session.email));
  } catch (failure) {
    dispatch(setProgress('Authorizing BEXA Market .!!'));
    dispatch(bexaMarketLoginFail(failure));
  }
}

/** Restores the session that `handleBexaLogin` has saved. */
export async function startupBexaLogin(dispatch: AppDispatch) {
  const kept = await storage.readJson<BexaSession>(bexamarket);
  if (!kept?.token) return;
  dispatch(setProgress('Authorizing BEXA Market ..✔'));
  dispatch(bexaMarketLoginSuccess(kept.token, kept.email));
}

export const dealerToken = () => getStore()!.getState().bexaMarketAuth.token;

/** Tells dealers apart. One without an e-mail address counts as another dealer after each sign-in. */
export const dealerKey = ({ bexaMarketAuth: { email, token } }: AppState) => email || token;
const currentDealer = () => dealerKey(getStore()!.getState());

interface Bridge {
  /** False closes the sign-in. */
  show: boolean;
  /** Called when the user closes the sign-in. */
  onCancel?: () => void;
  onSuccess?: () => void;
}

/** Opens the dealers' sign-in on top of the current page. */
export function bexaLoginBridge({ show, onCancel, onSuccess }: Bridge) {
  const navigator = NavigationService.held();
  if (!show) {
    if (navigator?.current()?.routeName === 'BEXALogin') navigator.back();
    return;
  }
  let signedIn = false;
  const succeed = () => {
    signedIn = true;
    onSuccess?.();
  };
  const closed = () => !signedIn && onCancel?.();
  const key = navigator?.open('BEXALogin', { onSuccess: succeed });
  if (key) NavigationService.whenClosed(key, closed);
  else closed();
}

/** Resolves to true when the dealer has signed in. A payment may be waiting for that. */
const askDealer = () =>
  whileOnCodePage(
    new Promise<boolean>((resolve) =>
      bexaLoginBridge({
        show: true,
        onCancel: () => resolve(false),
        onSuccess: () => resolve(true),
      }),
    ),
  );

let asking: Promise<boolean> | undefined;

/**
 * Returns a new token when the market refuses the old one. Only the dealer can start a new session, so they
 * are asked to sign in: once for all waiting requests, and only while they are in the market. The pages
 * stay as they are meanwhile. A dealer who declines leaves the market. When another dealer signs in, the
 * requests of the first one are dropped.
 */
async function renewDealer(refused: string) {
  const token = dealerToken();
  const before = currentDealer();
  if (token !== refused) return token;
  if (!asking && !NavigationService.held()?.isIn('bexaMarket')) {
    await endBexaSession();
    return undefined;
  }
  asking ??= askDealer().then(async (signedIn) => {
    asking = undefined;
    if (signedIn) return true;
    NavigationService.held()?.leave('bexaMarket');
    await endBexaSession();
    return false;
  });
  if ((await asking) && currentDealer() === before) return dealerToken();
  throw sessionOver;
}

export function watchBexaSession() {
  authorizeWith('bexaMarket', { read: dealerToken, renew: renewDealer });
  takeLatest(BEXA_AUTH.REQUEST, ({ data }, { dispatch }) => signIn(data as DealerSignIn, dispatch));
}

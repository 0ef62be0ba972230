import { bexaMarketApi } from '#/api/bexaMarketApi';
import { authorizeWith, type RequestFailure } from '#/api/client';
import { signOnApi } from '#/api/signOnApi';
import { AppConstants } from '#/config/appConstants';
import { codeText, extractExceptionMessage } from '#/utils/messages';
import { NavigationService } from '#/utils/navigationService';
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
import { type AppDispatch, getStore } from './store';

const { bexamarket } = AppConstants.keyChain;

/** What a dealer signs in with; the session outlives the app only when they say so. */
export interface DealerSignIn {
  keepSignedIn: boolean;
  body: { dealerId: string; password: string };
}

const forget = () =>
  Promise.all((['bexaToken', 'bexaEmail', bexamarket] as const).map(storage.remove));

/** Ends a dealer's session, here and on the device. */
export async function endBexaSession() {
  const { dispatch } = getStore()!;
  dispatch(bexaMarketLoginSuccess(null, null));
  dispatch(root.updateBEXACartCounters(0));
  await forget();
}

async function signIn({ keepSignedIn, body }: DealerSignIn, dispatch: AppDispatch) {
  const refuse = (reason: unknown) => {
    const text = codeText(reason);
    dispatch(bexaMarketLoginFail(text));
    dispatch(setError(text));
  };
  try {
    const { token, email, message } = await bexaMarketApi.signInDealer(body);
    if (!token) return refuse(message);
    // An earlier session that was kept must not come back in place of one that is not.
    await forget();
    if (keepSignedIn && email) {
      await storage.write('bexaToken', token);
      await storage.write('bexaEmail', email);
    }
    dispatch(bexaMarketLoginSuccess(token, email));
  } catch (failure) {
    refuse(extractExceptionMessage(failure));
  }
}

type Kept = { token: string; email?: string };

/** Carries the app's own session into the market, where an earlier time has not done so already. */
export async function handleBexaLogin(dispatch: AppDispatch) {
  dispatch(setProgress('Authorizing BEXA Market ...'));
  try {
    const { login } = getStore()!.getState().auth;
    const kept = await storage.readJson<Kept>(bexamarket);
    const answer =
      kept ??
      (await signOnApi.tarvoByPassBEXALogin({
        accessToken: login?.token ?? '',
        role: 4,
        notificationStatus: 0,
        notificationKey: '',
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

/** Puts back what `handleBexaLogin` has kept. */
export async function startupBexaLogin(dispatch: AppDispatch) {
  const kept = await storage.readJson<Kept>(bexamarket);
  if (!kept?.token) return;
  dispatch(setProgress('Authorizing BEXA Market ..✔'));
  dispatch(bexaMarketLoginSuccess(kept.token, kept.email));
}

const dealer = () => getStore()!.getState().bexaMarketAuth;
export const dealerToken = () => dealer().token;

/** Opens the dealers' sign-in over the page in front. Resolves to whether they have signed in. */
const askDealer = () =>
  new Promise<boolean>((resolve) => {
    const key = NavigationService.held()?.open('BEXALogin', { onSuccess: resolve });
    if (key) NavigationService.whenClosed(key, () => resolve(false));
    else resolve(false);
  });

let asking: Promise<boolean> | undefined;

/**
 * Another token in place of one that the market no longer takes. Only the dealer can open another session, so
 * they are asked, once for all requests that wait, and only while they look at the market. Until then the
 * pages stay as they are. A dealer who declines leaves the market, and what one dealer has asked for is not done
 * for another.
 */
async function renewDealer(refused: string) {
  const { token, email } = dealer();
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
  if ((await asking) && dealer().email === email) return dealerToken();
  throw { isTold: true, response: { status: 401 } } satisfies RequestFailure;
}

export function watchBexaSession() {
  authorizeWith('bexaMarket', { read: dealerToken, renew: renewDealer });
  takeLatest(BEXA_AUTH.REQUEST, ({ data }, { dispatch }) => signIn(data as DealerSignIn, dispatch));
}

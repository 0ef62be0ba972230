import { bexaMarketApi } from '#/api/bexaMarketApi';
import { authorizeWith } from '#/api/client';
import { signOnApi } from '#/api/signOnApi';
import { AppConstants } from '#/config/appConstants';
import { codeText, extractExceptionMessage } from '#/utils/messages';
import {
  BEXA_AUTH,
  bexaMarketLoginFail,
  bexaMarketLoginSuccess,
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
  getStore()!.dispatch(bexaMarketLoginSuccess(null, null));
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

export function watchBexaSession() {
  authorizeWith('bexaMarket', {
    read: () => getStore()!.getState().bexaMarketAuth.token,
    renew: async () => {
      // Only the dealer can open another one; the market's home asks for it.
      await endBexaSession();
      return undefined;
    },
  });
  takeLatest(BEXA_AUTH.REQUEST, ({ data }, { dispatch }) => signIn(data as DealerSignIn, dispatch));
}

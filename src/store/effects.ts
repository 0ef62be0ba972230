import { createListenerMiddleware, type ListenerEffectAPI } from '@reduxjs/toolkit';

import type { ApiAnswer } from '#/api/client';
import { translate } from '#/i18n/i18n';
import type { Wording } from '#/i18n/types';
import { failureText, isTold, Unsaved, Warning } from '#/utils/answers';
import { refusalText, successText } from '#/utils/messages';
import { isYes } from '#/utils/values';
import {
  type Action,
  loadingLoad,
  loadingReset,
  setError,
  setSuccess,
  setWarning,
} from './actions';
import type { AppDispatch, AppState } from './slices';

/**
 * Runs what follows an action outside the screens: requests, changes of the storage, navigation.
 * Only for families whose answer several screens share; a screen's own request uses `useTask`.
 */
export const effectRunner = createListenerMiddleware();

export type EffectApi = ListenerEffectAPI<AppState, AppDispatch>;
export type Effect = (action: Action, api: EffectApi) => void | Promise<void>;

/** Runs the effect for every action of the type. A newer action cancels the effect that is still running. */
export const takeLatest = (type: string, effect: Effect) =>
  takeEvery(type, async (action, api) => {
    api.cancelActiveListeners();
    await effect(action, api);
  });

/** Runs the effect for every action of the type, several at a time if needed. */
export function takeEvery(type: string, effect: Effect) {
  effectRunner.startListening({
    predicate: (action) => action.type === type,
    effect: effect as never,
  });
}

/**
 * Makes the effect for a request that an action starts. It sets the busy flag while the request
 * runs, dispatches the family's success or failure, and shows an error in a dialog. Most
 * request families then need one line.
 */
export function handler<Answer extends ApiAnswer>(
  request: (data: never) => Promise<Answer>,
  failed: (reason: unknown) => Action,
  succeeded: (answer: Answer, api: EffectApi, data: never) => void | Promise<void>,
  /** Whether the answer means success. */
  isGood: (answer: Answer) => boolean = ({ status }) => isYes(status),
): Effect {
  return async (action, api) => {
    const { data, from } = action;
    const refuse = (reason: unknown, text: string) => {
      api.dispatch(failed(reason));
      // The dialog of an error may offer to send the request again. A request that may have gone through
      // must not be sent again: it throws a warning.
      const warns = reason instanceof Warning && !(reason instanceof Unsaved);
      api.dispatch(warns ? setWarning(text) : setError(text));
    };
    api.dispatch(loadingLoad(from));
    try {
      const answer = await request(data as never);
      if (api.signal.aborted) return;
      if (!answer || !isGood(answer)) return refuse(answer, refusalText(answer ?? {}));
      await succeeded(answer, api, data as never);
      leadOn(action, api);
    } catch (failure) {
      if (api.signal.aborted) return;
      if (isTold(failure)) api.dispatch(failed(failure));
      else refuse(failure, failureText(failure));
    } finally {
      // When aborted, keep the busy flag: a newer request of the same kind is still running.
      if (!api.signal.aborted) api.dispatch(loadingReset());
    }
  };
}

const isTellingNothing = ({ alert: { error, success, warning } }: AppState) =>
  ![error, success, warning].some(({ status }) => status);

/** Resolves when the user has closed the dialog of the store. */
export async function untilRead({ getState, condition }: EffectApi) {
  if (!isTellingNothing(getState())) await condition((_, state) => isTellingNothing(state));
}

/**
 * Runs `onRead`, which a screen can add to its action, once the user has closed the dialog of the success. Any screen may
 * be in front by then. The effect itself goes on meanwhile.
 */
export function leadOn({ onRead }: Action, api: EffectApi) {
  if (onRead) api.fork(() => untilRead(api).then(onRead), { autoJoin: true });
}

/** Shows the service's own words for a success, or `otherwise`. */
export const tellSuccess = (
  answer: ApiAnswer,
  { dispatch }: EffectApi,
  otherwise: Wording = 'RequestAccepted',
) => void dispatch(setSuccess(successText(answer, translate(otherwise))));

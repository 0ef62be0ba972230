import { createListenerMiddleware, type ListenerEffectAPI } from '@reduxjs/toolkit';

import type { ApiAnswer } from '#/api/client';
import { failureText, isTold, Unconfirmed } from '#/utils/answers';
import { refusalText } from '#/utils/messages';
import { isYes } from '#/utils/values';
import {
  type Action,
  loadingLoad,
  loadingReset,
  setError,
  setSuccess,
  setWarning,
} from './actions';
import type { AppDispatch, AppState } from './store';

/** Runs what follows an action outside the screens: requests, stored entries, navigation. */
export const effectRunner = createListenerMiddleware();

export type EffectApi = ListenerEffectAPI<AppState, AppDispatch>;
export type Effect = (action: Action, api: EffectApi) => void | Promise<void>;

/** For every action of the type; a newer one cancels the handler that still runs. */
export const takeLatest = (type: string, effect: Effect) =>
  takeEvery(type, async (action, api) => {
    api.cancelActiveListeners();
    await effect(action, api);
  });

/** For every action of the type, side by side. */
export function takeEvery(type: string, effect: Effect) {
  effectRunner.startListening({
    predicate: (action) => action.type === type,
    effect: effect as never,
  });
}

/**
 * The frame of most requests that an action asks for: the busy flag while it runs, the family's success
 * or failure, and what went wrong in a dialog. A request family is then a line.
 */
export function handler<Answer extends ApiAnswer>(
  request: (data: never) => Promise<Answer>,
  failed: (reason: unknown) => Action,
  succeeded: (answer: Answer, api: EffectApi, data: never) => void | Promise<void>,
  /** Whether the answer grants what was asked. */
  isGood: (answer: Answer) => boolean = ({ status }) => isYes(status),
): Effect {
  return async ({ data }, api) => {
    const refuse = (reason: unknown, text: string) => {
      api.dispatch(failed(reason));
      // An error may offer to send the request again; what may have gone through is not sent again.
      api.dispatch(reason instanceof Unconfirmed ? setWarning(text) : setError(text));
    };
    api.dispatch(loadingLoad());
    try {
      const answer = await request(data as never);
      if (api.signal.aborted) return;
      if (answer && isGood(answer)) await succeeded(answer, api, data as never);
      else refuse(answer, refusalText(answer ?? {}));
    } catch (failure) {
      if (api.signal.aborted) return;
      if (isTold(failure)) api.dispatch(failed(failure));
      else refuse(failure, failureText(failure));
    } finally {
      // A newer request of the same kind is still on its way.
      if (!api.signal.aborted) api.dispatch(loadingReset());
    }
  };
}

/** Shows the service's own word for a success. */
export const confirm = (answer: ApiAnswer, { dispatch }: EffectApi) =>
  void dispatch(setSuccess(String(answer.message ?? '')));

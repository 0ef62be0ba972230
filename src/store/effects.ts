import { createListenerMiddleware, type ListenerEffectAPI } from '@reduxjs/toolkit';

import type { Action } from './actions';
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

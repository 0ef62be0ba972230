import { configureStore, Tuple } from '@reduxjs/toolkit';

import { authorizeWith } from '#/api/client';
import { effectRunner } from './effects';
import { type AppDispatch, type AppState, rootReducer } from './slices';

export type { AppDispatch, AppState };

let store: ReturnType<typeof build> | undefined;

const build = () =>
  configureStore({
    reducer: rootReducer,
    // Actions carry callbacks and navigation handles, so the library's checks for plain data are off.
    middleware: () => new Tuple(effectRunner.middleware),
    devTools: __DEV__,
  });

export type AppStore = ReturnType<typeof build>;

/** Called once, by the entry point. */
export function createAppStore(): AppStore {
  const created = build();
  store = created;
  authorizeWith('session', { read: sessionToken });
  return created;
}

export const getStore = () => store;

/** The access token of the signed-in user. */
export const sessionToken = () => store?.getState().auth.token?.accessToken;

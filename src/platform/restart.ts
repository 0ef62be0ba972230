import { reloadAppAsync } from 'expo';

/** Starts the app afresh, which empties everything that it held in memory. */
export const restartApp = () => reloadAppAsync();

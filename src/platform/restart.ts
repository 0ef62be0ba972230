import { reloadAppAsync } from 'expo';

/** Restarts the app, which clears everything that it had in memory. */
export const restartApp = () => reloadAppAsync();

import { useOnChange } from './useOnChange';

/** Runs once, when the screen opens. */
export const useOnOpen = (run: () => void) => useOnChange(null, run);

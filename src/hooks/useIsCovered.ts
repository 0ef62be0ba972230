import { observable } from '#/utils/observable';
import { useObserved } from './useObserved';

const windows = observable(0);

/**
 * Call this when a dialog, a pop-up or the loader covers the screens. Returns a
 * function to call when it has closed.
 */
export function coverScreens() {
  windows.set(windows.get() + 1);
  return () => windows.set(windows.get() - 1);
}

/** Whether a window covers the screens, so that nothing on them can be pressed. */
export const useIsCovered = () => useObserved(windows) > 0;

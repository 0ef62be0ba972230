import { useSyncExternalStore } from 'react';

let windows = 0;
const listeners = new Set<() => void>();

function count(more: number) {
  windows += more;
  listeners.forEach((listener) => listener());
}

/**
 * Call this when a dialog, a pop-up or the loader covers the screens. Returns a
 * function to call when it has closed.
 */
export function coverScreens() {
  count(1);
  return () => count(-1);
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Whether a window covers the screens, so that nothing on them can be pressed. */
export const useIsCovered = () => useSyncExternalStore(subscribe, () => windows > 0);

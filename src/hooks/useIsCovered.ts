import { useSyncExternalStore } from 'react';

let windows = 0;
const listeners = new Set<() => void>();

function count(more: number) {
  windows += more;
  listeners.forEach((listener) => listener());
}

/** A dialog, a pop-up or the busy sign lies over all screens until the function that this returns is called. */
export function coverScreens() {
  count(1);
  return () => count(-1);
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Whether nothing on the screens can be pressed, since a window lies over them. */
export const useIsCovered = () => useSyncExternalStore(subscribe, () => windows > 0);

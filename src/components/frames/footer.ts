import { useEffect, useRef, useSyncExternalStore } from 'react';
import type { LayoutChangeEvent } from 'react-native';

let height = 0;
const listeners = new Set<() => void>();

function show(next: number) {
  if (next === height) return;
  height = next;
  listeners.forEach((listener) => listener());
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** How high the foot of the screen in front is: what floats over the screens stays clear of it. */
export const useFooterHeight = () =>
  useSyncExternalStore(
    subscribe,
    () => height,
    () => height,
  );

/** Tells the height of a screen's foot for as long as the screen is in front. */
export function useFooter(inFront: boolean) {
  const own = useRef(0);
  useEffect(() => {
    if (!inFront) return;
    show(own.current);
    return () => show(0);
  }, [inFront]);

  return ({ nativeEvent }: LayoutChangeEvent) => {
    own.current = nativeEvent.layout.height;
    if (inFront) show(own.current);
  };
}

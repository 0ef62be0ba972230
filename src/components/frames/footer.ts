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

/** Returns the height of the footer of the screen in front. What floats over the screens must not cover this footer. */
export const useFooterHeight = () =>
  useSyncExternalStore(
    subscribe,
    () => height,
    () => height,
  );

/** Shares the height of a screen's footer while the screen is in front. Returns the `onLayout` of that footer. */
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

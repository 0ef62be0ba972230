import { useEffect, useRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';

import { useObserved } from '#/hooks/useObserved';
import { observable } from '#/utils/observable';

const height = observable(0);

/** Returns the height of the footer of the screen in front. What floats over the screens must not cover this footer. */
export const useFooterHeight = () => useObserved(height);

/** Shares the height of a screen's footer while the screen is in front. Returns the `onLayout` of that footer. */
export function useFooter(inFront: boolean) {
  const own = useRef(0);
  useEffect(() => {
    if (!inFront) return;
    height.set(own.current);
    return () => height.set(0);
  }, [inFront]);

  return ({ nativeEvent }: LayoutChangeEvent) => {
    own.current = nativeEvent.layout.height;
    if (inFront) height.set(own.current);
  };
}

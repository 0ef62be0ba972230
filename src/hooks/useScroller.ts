import { useRef } from 'react';
import type { ScrollView } from 'react-native';

/** On a small phone what is wrong with a form may be out of sight; this leads there, or else to the end. */
export function useScroller() {
  const scroller = useRef<ScrollView>(null);
  // The message is drawn first.
  const leadTo = (y?: number) =>
    void requestAnimationFrame(() =>
      y === undefined ? scroller.current?.scrollToEnd() : scroller.current?.scrollTo({ y }),
    );
  return { scroller, leadTo };
}

import { useRef } from 'react';
import type { ScrollView } from 'react-native';

/** Scrolls to an error in a form, or else to the form's end. On a small phone the error may be out of sight. */
export function useScroller() {
  const scroller = useRef<ScrollView>(null);
  // Let the message be drawn first.
  const leadTo = (y?: number) =>
    void requestAnimationFrame(() =>
      y === undefined ? scroller.current?.scrollToEnd() : scroller.current?.scrollTo({ y }),
    );
  return { scroller, leadTo };
}

import { type RefObject, useEffect, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

/** The room before the chosen option, so that its neighbour shows as well. */
const margin = 48;

/**
 * Scrolls a row sideways to its chosen option, also after a change without a tap. Returns the function that makes
 * the `onLayout` of an option.
 */
export function useIntoView<Value extends string | number>(
  scroller: RefObject<ScrollView | null>,
  value: Value,
) {
  const places = useRef(new Map<Value, number>());
  const show = () => {
    const x = places.current.get(value);
    if (x !== undefined)
      scroller.current?.scrollTo({ x: Math.max(0, x - margin), animated: false });
  };
  const latest = useRef(show);
  useEffect(() => void (latest.current = show));
  useEffect(() => latest.current(), [value]);

  return (option: Value) => (event: LayoutChangeEvent) => {
    places.current.set(option, event.nativeEvent.layout.x);
    if (option === value) latest.current();
  };
}

import { type RefObject, useEffect, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

/** Room that stays between the chosen one and the edge, so that its neighbour can be seen. */
const margin = 48;

/** Brings the chosen one of a row that scrolls sideways into view, also when nobody has tapped it. */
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

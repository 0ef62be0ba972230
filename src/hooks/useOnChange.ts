import { useEffect, useRef } from 'react';

/** Runs when the component first shows, and each time the value is another one. */
export function useOnChange(value: unknown, run: () => void) {
  const latest = useRef(run);
  useEffect(() => void (latest.current = run));
  useEffect(() => void latest.current(), [value]);
}

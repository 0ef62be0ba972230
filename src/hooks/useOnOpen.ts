import { useEffect, useRef } from 'react';

/** Runs once, when the screen has opened and been drawn. */
export function useOnOpen(run: () => void) {
  const first = useRef(run);
  useEffect(() => {
    const timer = setTimeout(first.current);
    return () => clearTimeout(timer);
  }, []);
}

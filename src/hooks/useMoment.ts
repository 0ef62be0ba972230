import { useEffect, useRef, useState } from 'react';

/** Shows something for `lasts` milliseconds. Showing it again starts the time anew. */
export function useMoment<Shown>(
  lasts: number,
): [shown: Shown | undefined, show: (next: Shown) => void] {
  const [shown, setShown] = useState<Shown>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const show = (next: Shown) => {
    clearTimeout(timer.current);
    setShown(next);
    timer.current = setTimeout(() => setShown(undefined), lasts);
  };
  return [shown, show];
}

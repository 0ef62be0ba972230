import { useEffect, useRef } from 'react';

import { onceDrawn } from '#/utils/onceDrawn';

/** Runs once the component can be seen, and from then on each time the value is another one. */
export function useOnChange(value: unknown, run: () => void) {
  const latest = useRef(run);
  const shown = useRef(false);
  useEffect(() => void (latest.current = run));
  useEffect(() => {
    if (shown.current) return void latest.current();
    return onceDrawn(() => {
      shown.current = true;
      latest.current();
    });
  }, [value]);
}

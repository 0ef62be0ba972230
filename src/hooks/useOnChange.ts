import { useEffect, useEffectEvent, useRef } from 'react';

import { onceDrawn } from '#/utils/onceDrawn';

/** Runs once the component can be seen, and from then on each time the value is another one. */
export function useOnChange(value: unknown, run: () => void) {
  const latest = useEffectEvent(run);
  const shown = useRef(false);
  useEffect(() => {
    if (shown.current) return void latest();
    return onceDrawn(() => {
      shown.current = true;
      latest();
    });
  }, [value]);
}

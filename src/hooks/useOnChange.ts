import { useEffect, useEffectEvent, useRef } from 'react';

import { onceDrawn } from '#/utils/onceDrawn';

/** Runs once the component has been drawn, and again each time `value` changes. */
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

import { useEffect, useRef } from 'react';

import { onceDrawn } from '#/utils/onceDrawn';

/** Runs once, after the screen has opened and been drawn. */
export function useOnOpen(run: () => void) {
  const first = useRef(run);
  useEffect(() => onceDrawn(first.current), []);
}

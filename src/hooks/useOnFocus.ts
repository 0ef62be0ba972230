import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';

import { onceDrawn } from '#/utils/onceDrawn';

/**
 * Runs each time the screen comes to the front, the first time included. The screen is drawn first:
 * what follows are mostly requests.
 */
export function useOnFocus(run: () => void) {
  const latest = useRef(run);
  useEffect(() => void (latest.current = run));
  useFocusEffect(useCallback(() => onceDrawn(() => latest.current()), []));
}

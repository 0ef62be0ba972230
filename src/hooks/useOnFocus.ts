import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';

import { onceDrawn } from '#/utils/onceDrawn';

/**
 * Runs each time the screen comes to the front, also the first time. It waits until the screen is drawn,
 * because `run` mostly sends requests.
 */
export function useOnFocus(run: () => void) {
  const latest = useRef(run);
  useEffect(() => void (latest.current = run));
  useFocusEffect(useCallback(() => onceDrawn(() => latest.current()), []));
}

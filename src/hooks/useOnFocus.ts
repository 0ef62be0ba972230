import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';

/** Runs each time the screen comes to the front, the first time included. */
export function useOnFocus(run: () => void) {
  const latest = useRef(run);
  useEffect(() => void (latest.current = run));
  useFocusEffect(useCallback(() => void latest.current(), []));
}

import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

import { useInFront } from './useInFront';

/** Handles Android's back key while the screen is in front. */
export function useBackKey(press: () => void, active = true) {
  const inFront = useInFront();
  const latest = useEffectEvent(press);
  useEffect(() => {
    if (!active || !inFront) return;
    const listener = BackHandler.addEventListener('hardwareBackPress', () => {
      latest();
      return true;
    });
    return () => listener.remove();
  }, [active, inFront]);
}

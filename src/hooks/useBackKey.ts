import { useEffect, useRef } from 'react';
import { BackHandler } from 'react-native';

/** Takes Android's back key while the screen exists, also from screens above it that leave it be. */
export function useBackKey(press: () => void, active = true) {
  const latest = useRef(press);
  useEffect(() => void (latest.current = press));
  useEffect(() => {
    if (!active) return;
    const listener = BackHandler.addEventListener('hardwareBackPress', () => {
      latest.current();
      return true;
    });
    return () => listener.remove();
  }, [active]);
}

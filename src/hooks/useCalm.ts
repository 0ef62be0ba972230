import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Whether the phone is set to reduce motion. Animations that start by themselves must then stay off. */
export function useCalm() {
  const [calm, setCalm] = useState(false);
  useEffect(() => {
    void AccessibilityInfo.isReduceMotionEnabled().then(setCalm);
    const listener = AccessibilityInfo.addEventListener('reduceMotionChanged', setCalm);
    return () => listener?.remove();
  }, []);
  return calm;
}

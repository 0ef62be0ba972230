import { useEffect, useEffectEvent, useState } from 'react';

import { AppConstants } from '#/config/appConstants';
import { useOnOpen } from '#/hooks/useOnOpen';
import { storage } from '#/store/storage';

const key = AppConstants.keyChain.dashBoardWalkThrough;
const end = 5;
/** For users who have seen the hints before: the time until `onEnd` is called, in milliseconds. */
const pause = 3000;

/** Four hints that explain the screen to a new user, one after the other. Then `onEnd` is called. */
export function useWalkthrough(onEnd: () => void) {
  const [step, setStep] = useState(0);
  const [isNew, setNew] = useState(false);

  useOnOpen(async () => {
    const seen = await storage.read(key);
    if (!seen) void storage.write(key, 'true');
    setNew(!seen);
    setStep(seen ? end : 1);
  });

  const finish = useEffectEvent(onEnd);
  useEffect(() => {
    if (step !== end) return;
    const timer = setTimeout(() => finish(), isNew ? 0 : pause);
    return () => clearTimeout(timer);
  }, [step, isNew]);

  return { step, next: () => setStep(step + 1) };
}

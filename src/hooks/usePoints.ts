import { useState } from 'react';

import { zunoPointApi } from '#/api/zunoPointApi';
import { useOnFocus } from './useOnFocus';

/** The member's points, read each time the screen comes to the front. Undefined until they are known. */
export function usePoints() {
  const [points, setPoints] = useState<number>();
  const read = () =>
    zunoPointApi.getMemberPointsBalance().then(
      ({ pointAmount }) => pointAmount !== undefined && setPoints(pointAmount),
      () => {},
    );
  useOnFocus(() => void read());
  return { points, read };
}

import { useState } from 'react';

import { zunoPointApi } from '#/api/zunoPointApi';
import { useOnFocus } from './useOnFocus';

/** Reads the member's points. Undefined if the answer has none, which says nothing about them. */
export async function readPoints() {
  const { pointAmount } = await zunoPointApi.getMemberPointsBalance();
  const points = parseFloat(String(pointAmount));
  return Number.isNaN(points) ? undefined : points;
}

/** The member's points, read each time the screen comes to the front. Undefined until they are known. */
export function usePoints() {
  const [points, setPoints] = useState<number>();
  const read = () =>
    readPoints().then(
      (now) => now !== undefined && setPoints(now),
      () => {},
    );
  useOnFocus(() => void read());
  return { points, read };
}

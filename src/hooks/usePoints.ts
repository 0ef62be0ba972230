import { zunoPointApi } from '#/api/zunoPointApi';
import { useFreshContent } from './useContent';

/** Reads the member's points. Undefined if the answer has none, which says nothing about them. */
export async function readPoints() {
  const { pointAmount } = await zunoPointApi.getMemberPointsBalance();
  const points = parseFloat(String(pointAmount));
  return Number.isNaN(points) ? undefined : points;
}

/**
 * The member's points, read each time the screen comes to the front, and when the network is back. Undefined until they
 * are known. Each new value of `again` reads them once more.
 */
export function usePoints(again?: unknown) {
  const { content: points, reload: read } = useFreshContent(readPoints, { again, fresh: true });
  return { points: points ?? undefined, read };
}

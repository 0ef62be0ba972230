import type { ApiAnswer } from '#/api/client';
import { isYes } from '#/utils/values';

/** The months of a year that have begun, from 12 down to 1. */
export function monthsBegun(year: number, now = new Date()) {
  const latest = year === now.getFullYear() ? now.getMonth() + 1 : 12;
  return Array.from({ length: latest }, (_, at) => latest - at);
}

/**
 * Returns the rows of an answer, which may have a single one or a list. No rows when the service refuses.
 * Throws when the answer is empty, so that a broken answer doesn't look like an empty history.
 */
export function rowsOf<Row>(
  { status, message }: ApiAnswer,
  rows: Row | Row[] | false | undefined,
): Row[] {
  if (status === undefined && message === undefined) throw new Error();
  return isYes(status) ? ([rows || []].flat() as Row[]) : [];
}

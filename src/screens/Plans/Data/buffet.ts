import type { DataBuffetTopUp } from '#/api/dataPlanApi';
import { dateParser } from '#/utils/dates';

/** The data in GB that a buffet plan starts each cycle with. `part` is a part of the plan's code. */
const baseData: [part: string, gigabytes: number][] = [
  ['39', 30],
  ['59', 40],
  ['89', 50],
  ['LECTRA35', 20],
];

const baseOf = (plan = '') => baseData.find(([part]) => plan.includes(part))?.[1] ?? 0;

const gigabytes = (volume: unknown) => Number.parseFloat(String(volume).replace('GB', '')) || 0;

/** Removes the error of a sum of fractions, which can be 0.30000000000000004, and keeps all that is meant. */
const round = (value: number) => Math.round(value * 1e6) / 1e6;

/** Returns the months of a history in the order of their first entries. The service writes some as "202405". */
export const monthsOf = (history: readonly DataBuffetTopUp[]) =>
  [...new Set(history.map(({ yearmonth }) => String(yearmonth)))].map((value) => ({
    value,
    label: dateParser(value.replace(/^(\d{4})-?(\d{2})$/, '$1-$2-01'), 'MMMM YYYY'),
  }));

/** Returns what a line with this plan got in a month, in GB. */
export function cycleOf(history: readonly DataBuffetTopUp[], month: string, plan?: string) {
  const topUps = history.filter(({ yearmonth }) => String(yearmonth) === month);
  const base = baseOf(plan);
  const received = topUps.reduce((sum, { volume }) => sum + gigabytes(volume), 0);
  return { topUps, base, received: round(received), total: round(base + received) };
}

import type { RebateFreeBalance, RebateRedemption } from '#/api/rebateApi';
import type { TextKey } from '#/i18n/types';
import { dateParser } from '#/utils/dates';

/** The free data of a day, in megabytes. */
const daily = 2048;

/** An amount of data with the key of its unit; gigabytes have one decimal, which never says too much. */
export function dataAmount(megabytes: number): [amount: number, unit: TextKey] {
  if (!(megabytes > 0)) return [0, 'MB'];
  return megabytes < 1024 ? [megabytes, 'MB'] : [Math.floor((megabytes * 10) / 1024) / 10, 'GB'];
}

/** What is left of the day's free data as a share, and what is used; undefined as long as nobody has said. */
export function freeData({ freeDataBalance }: RebateFreeBalance) {
  if (freeDataBalance === undefined) return { share: 0 };
  const left = parseInt(freeDataBalance, 10);
  const isWithin = !(left < 0 || left > daily);
  return { share: isWithin ? left / daily || 0 : 1, used: dataAmount(daily - left) };
}

export interface RedemptionSection {
  title: string;
  entries: { time: string; type: string; msisdn: string }[];
}

/** Redemptions by day, in the order in which the days first come up. */
export function byDay(redemptions: RebateRedemption[]): RedemptionSection[] {
  const days = new Map<string, RedemptionSection>();
  for (const { redeemon: at, redeemtype: type, msisdn } of redemptions) {
    const date = dateParser(at ?? null, 'MMM DD, YYYY');
    const isRead = date !== '-';
    // A date in a form of its own shows as it came.
    const title = isRead ? date : String(at ?? '–');
    const day = days.get(title) ?? { title, entries: [] };
    day.entries.push({ time: isRead ? dateParser(at, 'HH:mm') : '', type, msisdn });
    days.set(title, day);
  }
  return [...days.values()];
}

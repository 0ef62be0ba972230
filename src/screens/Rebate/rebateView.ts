import type { RebateFreeBalance, RebateRedemption } from '#/api/rebateApi';
import type { TextKey } from '#/i18n/types';
import { dateParser } from '#/utils/dates';

/** The free data of a day, in megabytes. */
const daily = 2048;

/** Returns an amount of data and the key of its unit. Gigabytes are rounded down to one decimal. */
export function dataAmount(megabytes: number): [amount: number, unit: TextKey] {
  if (!(megabytes > 0)) return [0, 'MB'];
  return megabytes < 1024 ? [megabytes, 'MB'] : [Math.floor((megabytes * 10) / 1024) / 10, 'GB'];
}

/**
 * Returns the share of the day's free data that is left, and the amount used. `used` is undefined while the
 * balance is unknown.
 */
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

/** Groups redemptions by day, in the order in which the days first appear. */
export function byDay(redemptions: RebateRedemption[]): RedemptionSection[] {
  const days = new Map<string, RedemptionSection>();
  for (const { redeemon: at, redeemtype: type, msisdn } of redemptions) {
    const date = dateParser(at, 'MMM DD, YYYY');
    const isRead = date !== '-';
    // A date in an unknown format is shown unchanged.
    const title = isRead ? date : String(at ?? '–');
    const day = days.get(title) ?? { title, entries: [] };
    day.entries.push({ time: isRead ? dateParser(at, 'HH:mm') : '', type, msisdn });
    days.set(title, day);
  }
  return [...days.values()];
}

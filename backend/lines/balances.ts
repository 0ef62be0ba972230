import type { SubscriberInfo, SubscriberLine } from '#/api/dashboardApi';

/** Converts RM to whole cents, so that sums have no rounding errors. */
export const cents = (amount: unknown) => Math.round(Number(amount ?? 0) * 100);
export const addAmounts = (balance: unknown, amount: number) =>
  (cents(balance) + cents(amount)) / 100;

/** Returns the details of a line. Creates them if the line has none. */
export const infoOf = (line: SubscriberLine): SubscriberInfo => (line.SubscriberInfo ??= {});

const count = (text: unknown) => Number.parseFloat(String(text ?? 0)) || 0;

export interface Quota {
  /** In GB. */
  data?: number;
  minutes?: number;
  sms?: number;
}

export const quotaOf = ({ SeasonPass }: SubscriberLine): Required<Quota> => ({
  data: count(SeasonPass?.data),
  minutes: count(SeasonPass?.minutes),
  sms: count(SeasonPass?.SMS),
});

/** Adds quota to a line. A negative amount reduces the quota. */
export function addQuota(line: SubscriberLine, { data = 0, minutes = 0, sms = 0 }: Quota) {
  const left = quotaOf(line);
  line.SeasonPass = {
    data: `${Math.round((left.data + data) * 100) / 100} GB`,
    minutes: String(left.minutes + minutes),
    SMS: String(left.sms + sms),
  };
}

/**
 * Takes an amount from a prepaid line's credit, or adds it to a postpaid line's next bill. Returns
 * an error text if the credit is too low.
 */
export function payFromAirtime(line: SubscriberLine, amount: number): string | undefined {
  const info = infoOf(line);
  if (line.userType === 'POSTPAID') {
    info.unbilledAmount = addAmounts(info.unbilledAmount, amount);
    return undefined;
  }
  if (cents(info.MA) + cents(info.DA) < cents(amount)) {
    return 'Your credit balance is not enough for this purchase.';
  }
  const fromGift = Math.min(cents(info.DA), cents(amount)) / 100;
  info.DA = addAmounts(info.DA, -fromGift);
  info.MA = addAmounts(info.MA, fromGift - amount);
  const [main] = line.subAccount ?? [];
  if (main) main.balance = addAmounts(info.DA, info.MA);
  return undefined;
}

const month = 30 * 24 * 60 * 60 * 1000;

/** Adds months to the validity of a prepaid line. One that has expired is valid from today. */
export function extendValidity(line: SubscriberLine, months: number) {
  const info = infoOf(line);
  const from = Math.max(Date.now(), Date.parse(info.prepaidExpired ?? '') || 0);
  info.prepaidExpired = line.balanceExpirationDate = new Date(from + months * month)
    .toISOString()
    .slice(0, 10);
}

/** Adds credit to a prepaid line. */
export function topUp(line: SubscriberLine, amount: number) {
  const info = infoOf(line);
  info.MA = addAmounts(info.MA, amount);
  const [main] = line.subAccount ?? [];
  if (main) main.balance = addAmounts(info.DA, info.MA);
}

import type { SubscriberLine } from '#/api/dashboardApi';
import type { QuotaShareOrder } from '#/api/seasonPassApi';

/** What a share consists of: data in GB, messages, minutes. */
export interface Amounts {
  data: number;
  sms: number;
  voice: number;
}

export const nothing: Amounts = { data: 0, sms: 0, voice: 0 };

/** The largest amount that can be shared, and its number of decimals. */
export interface Limit {
  most: number;
  decimals: number;
}

/** The most data that can be shared at once, in GB. */
const mostData = 10;

const amountIn = (text: unknown) => Number(String(text ?? '').replace(/[^\d.]/g, '')) || 0;
const decimalsOf = (amount: number) => String(amount).split('.')[1]?.length ?? 0;

export function shareLimits({ SeasonPass: pass }: SubscriberLine): Record<keyof Amounts, Limit> {
  const data = Math.min(amountIn(pass?.data), mostData);
  return {
    data: { most: data, decimals: Math.max(1, decimalsOf(data)) },
    sms: { most: Math.floor(amountIn(pass?.SMS)), decimals: 0 },
    voice: { most: Math.floor(amountIn(pass?.minutes)), decimals: 0 },
  };
}

export const stepOf = ({ decimals }: Limit) => [1, 0.1][decimals] ?? 0.01;

/** Returns the amount rounded to the decimals of the limit, and never above it. */
export const fit = (amount: number, { most, decimals }: Limit) =>
  Number(Math.min(Math.max(amount, 0), most).toFixed(decimals));

export const shareOrder = (
  { msisdn, SubscriberInfo }: SubscriberLine,
  recipient: string,
  { data, voice, sms }: Amounts,
): QuotaShareOrder => ({
  amount: 0,
  currency: 'MYR',
  description: `Share Data - ${data}GB, Voice - ${voice}mins, SMS - ${sms} (${recipient})`,
  msisdn,
  subsName: SubscriberInfo?.name,
  data,
  voice,
  sms,
  destMsisdn: recipient,
});

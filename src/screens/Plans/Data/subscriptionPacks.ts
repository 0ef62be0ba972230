import type { SubscriberLine } from '#/api/dashboardApi';
import type { DataSubscriptionProduct } from '#/api/dataPlanApi';
import { isYes } from '#/utils/values';

/** A subscription, as the screen with the packs shows and returns it. */
export interface DataSubscriptionCard {
  code: string;
  term: 'Weekly' | 'Monthly';
  /** In RM. */
  price: number;
  /** In MB, like `BiVolume`. */
  volume?: number;
  BiVolume?: number;
  BasicInternet: boolean;
  airtimeOnly: boolean;
  autoRenew: boolean;
}

export const packCard = (pack: DataSubscriptionProduct): DataSubscriptionCard => ({
  code: pack.code,
  term: pack.code.includes('WKX') ? 'Weekly' : 'Monthly',
  price: pack.price,
  volume: pack.volume,
  BiVolume: pack.BiVolume,
  BasicInternet: isYes(pack.BasicInternet),
  airtimeOnly: isYes(pack.AirtimeOnly),
  autoRenew: isYes(pack.AutoRenew),
});

type Kind = Pick<DataSubscriptionProduct, 'code' | 'BasicInternet'>;
const hasBasicInternet = ({ BasicInternet }: Kind) => isYes(BasicInternet);
const isDaily = (pack: Kind) => pack.code.includes('DAYX') && !hasBasicInternet(pack);

/** The packs in three groups, each in the order of the service. */
export const groupPacks = (packs: readonly DataSubscriptionProduct[]) => ({
  MonthlyWeekly: packs.filter((pack) => !isDaily(pack) && !hasBasicInternet(pack)),
  XTRA: packs.filter(hasBasicInternet),
  Daily: packs.filter(isDaily),
});

export type PackGroup = keyof ReturnType<typeof groupPacks>;

/**
 * Whether the line's season pass pays for the pack: it must hold more data than the pack. Otherwise airtime
 * pays, and always for a daily pack. Undefined until it is known what the pass has left.
 */
export function isPaidFromPass(pack: DataSubscriptionCard, line?: SubscriberLine) {
  if (pack.airtimeOnly || isDaily(pack)) return false;
  const { data = '0' } = line?.SeasonPass ?? {};
  if (!line || !/\d/.test(data)) return undefined;
  const gigabytes = Number(data.replace(/[^\d.]/g, '')) || 0;
  return gigabytes * 1024 > Math.trunc(Number(pack.volume));
}

import type { SubscriberLine } from '#/api/dashboardApi';
import type { TextKey } from '#/i18n/types';
import type { LineView } from '#/utils/lineView';
import { isYes, rm } from '#/utils/values';

/** The part of a prepaid balance that the rings show. The choice is the same for all lines. */
export type BalancePart = 'MA' | 'DA';

/** The amount in a line's ring. */
export function balanceText(line: LineView, part?: BalancePart): string {
  if (!line.isPrepaid) return rm(line.amountDue);
  return rm(part ? line[part] : line.wallet);
}

/** Whether the buttons for the two parts are shown: only when at least one part has money. */
export const hasParts = ({ DA, MA }: LineView) => Number(DA) > 0 || Number(MA) > 0;

const parts = ['DA', 'MA'] as const;

/** Returns the part that a ring shows first: the first one with money, or else the first one that the line has. */
export const firstPart = (line: LineView): BalancePart | undefined =>
  parts.find((part) => Number(line[part]) > 0) ?? parts.find((part) => line[part] !== undefined);

const validities: Record<string, TextKey> = {
  Activated: 'ActiveUntil',
  Barred: 'BarredUntil',
  Blocked: 'Blocked',
};

/** What the date in the ring means. */
export const dateLabel = ({ userType, SubscriberInfo }: SubscriberLine): TextKey | undefined =>
  userType === 'PREPAID' ? validities[SubscriberInfo?.status ?? ''] : 'PayBefore';

/** Returns what a postpaid line has left this month, as texts. `noData` stands for an unknown amount of data. */
export function usage(
  { SubscriberInfo: info = {}, SeasonPass: left = {} }: SubscriberLine,
  noData = '0.00',
) {
  const of = (endless: unknown, value: string | undefined, otherwise: string, unknown: string) => {
    if (endless == null) return unknown;
    return isYes(endless) ? 'Unlimited' : value || otherwise;
  };
  return {
    SMS: of(info.UnlimitedSMS, left.SMS, '0', '0'),
    Voice: of(info.UnlimitedVoice, left.minutes, '0', '-'),
    Data: of(info.UnlimitedData, left.data, noData, noData),
  } as const;
}

/** The e-wallet's balance in the header. An unknown balance is shown as a dash. */
export const walletText = (line?: LineView) => rm(line?.wallet);

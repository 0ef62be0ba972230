import type { SubscriberLine } from '#/api/dashboardApi';
import type { TextKey } from '#/i18n/types';
import type { LineView } from '#/utils/lineView';
import { isYes, rm } from '#/utils/values';

/** Which part of a prepaid balance the rings show; one choice for all lines. */
export type BalancePart = 'MA' | 'DA';

/** The amount in a line's ring. */
export function balanceText(line: LineView, part?: BalancePart): string {
  if (!line.isPrepaid) return rm(line.amountDue);
  return rm(part ? line[part] : line.wallet);
}

/** The buttons for the two parts show once there is something in one of them. */
export const hasParts = ({ DA, MA }: LineView) => Number(DA) > 0 || Number(MA) > 0;

const parts = ['DA', 'MA'] as const;

/** The part that a ring begins with: the first that holds something, else the first that the line has. */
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

/** What a postpaid line has left this month, as its plan names it. */
export function usage({ SubscriberInfo: info = {}, SeasonPass: left = {} }: SubscriberLine) {
  const of = (endless: unknown, value: string | undefined, otherwise: string, unknown: string) => {
    if (endless == null) return unknown;
    return isYes(endless) ? 'Unlimited' : value || otherwise;
  };
  return {
    SMS: of(info.UnlimitedSMS, left.SMS, '0', '0'),
    Voice: of(info.UnlimitedVoice, left.minutes, '0', '-'),
    Data: of(info.UnlimitedData, left.data, '0.00', '0.00'),
  } as const;
}

/** The e-wallet in the head; nothing is said of a balance that is not known. */
export const walletText = (line?: LineView) => rm(line?.wallet);

import type { ZunoReward } from '#/api/superAppApi';
import type { PointsMerchant, PointsRedemption } from '#/api/zunoPointApi';
import { readDate } from '#/utils/dates';

/** Returns the whole number at the start of a text, or NaN. */
const whole = (points: unknown) => parseInt(String(points), 10);

/** Returns how many points a member still needs for a reward, or NaN while the member's points are unknown. */
export const missingPoints = ({ pointsRequired = 0 }: ZunoReward, points: number | undefined) =>
  whole(pointsRequired) - whole(points);

/** Returns the time stamp of a date. A date without a time zone stays the same day, wherever the phone is. */
function stampOf(date: string | undefined) {
  const read = readDate(date);
  if (Number.isNaN(read.getTime())) return undefined;
  const hasZone = /:.*(Z|[+-]\d\d:?\d\d)$/.test(String(date));
  const day = Date.UTC(read.getFullYear(), read.getMonth(), read.getDate());
  return new Date(hasZone ? read : day).toISOString();
}

/** Returns the request to the points engine. The engine looks up the price of the reward itself. */
export function redemptionOf(
  { _id, pointsRequired, startDate }: ZunoReward,
  merchants: PointsMerchant[] | undefined,
  member: string | null,
): PointsRedemption {
  return {
    merchantProfileId: merchants?.find(({ status }) => status === 'active')?.id,
    externalMemberNumber: member,
    transactionCurrency: 'MYR',
    transactionAmount: pointsRequired,
    sourceChannel: 'SSO',
    salesInfo: {
      salesCurrency: 'MYR',
      salesDate: stampOf(startDate),
      salesAmount: pointsRequired,
      salesDocumentNumber: _id,
      salesRemark: '',
    },
  };
}

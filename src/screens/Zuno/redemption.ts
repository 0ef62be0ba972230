import type { ZunoReward } from '#/api/superAppApi';
import type { PointsMerchant, PointsRedemption } from '#/api/zunoPointApi';
import { readDate } from '#/utils/dates';

/** Returns the whole number at the start of a text, or NaN. */
const whole = (points: unknown) => parseInt(String(points), 10);

/** Returns how many points a member still needs for a reward, or NaN while the member's points are unknown. */
export const missingPoints = ({ pointsRequired = 0 }: ZunoReward, points: number | undefined) =>
  whole(pointsRequired) - whole(points);

/** Returns the request to the points engine. The engine looks up the price of the reward itself. */
export function redemptionOf(
  { _id, pointsRequired, startDate = '' }: ZunoReward,
  merchants: PointsMerchant[] | undefined,
  member: string | null,
): PointsRedemption {
  const start = readDate(startDate);
  return {
    merchantProfileId: merchants?.find(({ status }) => status === 'active')?.id,
    externalMemberNumber: member,
    transactionCurrency: 'MYR',
    transactionAmount: pointsRequired,
    sourceChannel: 'SSO',
    salesInfo: {
      salesCurrency: 'MYR',
      salesDate: Number.isNaN(start.getTime()) ? undefined : start.toISOString(),
      salesAmount: pointsRequired,
      salesDocumentNumber: _id,
      salesRemark: '',
    },
  };
}

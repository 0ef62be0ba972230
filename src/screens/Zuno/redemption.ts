import type { ZunoReward } from '#/api/superAppApi';
import type { PointsMerchant, PointsRedemption } from '#/api/zunoPointApi';

/** The whole number that a text begins with; what is not known is no number. */
const whole = (points: unknown) => parseInt(String(points), 10);

/** How many points a member still lacks for a reward; no number as long as the points are not known. */
export const missingPoints = ({ pointsRequired = 0 }: ZunoReward, points: number | undefined) =>
  whole(pointsRequired) - whole(points);

/** What the points engine is told; it knows what the reward costs by itself. */
export function redemptionOf(
  { _id, pointsRequired, startDate = '' }: ZunoReward,
  merchants: PointsMerchant[] | undefined,
  member: string | null,
): PointsRedemption {
  const start = new Date(startDate);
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

/*
 * Gives the points engine's view of a membership: balance, merchants and redemption. Balance and
 * redemption go through the same points module as the rewards programme, so both see one balance.
 */
import type { ZunoPointService } from '#/api/zunoPointApi';
import { pointsOf, redeemWithPoints } from '../lines/points';
import { Refused } from '../refused';
import type { Implementation } from '../service';

export const zunoPointService: Implementation<ZunoPointService> = {
  getMemberPointsBalance: (call) => ({ pointAmount: pointsOf(call) }),

  getMerchantList: () => ({
    results: [
      { id: 'merchant-17', status: 'closed' },
      { id: 'merchant-18', status: 'suspended' },
      { id: 'merchant-21', status: 'active' },
    ],
  }),

  redeemPoints(call, { salesInfo }) {
    // The document number is the id of the reward; the amount in `salesInfo` is not used.
    redeemWithPoints(call, salesInfo?.salesDocumentNumber);
    return { status: 1 };
  },

  updateMemberProfile({ person }, { userId }) {
    if (userId !== person.id) throw new Refused(403, 'This is not your membership.');
    return { status: 1 };
  },
};

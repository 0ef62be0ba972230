import { randomUUID } from 'node:crypto';

import type { ZunoPointService } from '#/api/zunoPointApi';
import { rewards, voucherFor } from '../data/rewards';
import { movePoints, pointsOf } from '../points';
import { type Implementation, Refused } from '../service';
import { vouchersOf } from '../vouchers';

export const zunopoint: Implementation<ZunoPointService> = {
  getMemberPointsBalance: (call) => ({ pointAmount: pointsOf(call) }),

  getMerchantList: () => ({
    results: [
      { id: 'merchant-17', status: 'closed' },
      { id: 'merchant-18', status: 'suspended' },
      { id: 'merchant-21', status: 'active' },
    ],
  }),

  /** What the reward costs is known here; the phone only names it. */
  redeemPoints(call, { salesInfo }) {
    const reward = rewards.find(({ _id }) => _id === salesInfo?.salesDocumentNumber);
    if (!reward) throw new Refused(404, 'This reward is no longer offered.');
    if (reward.endDate < new Date().toISOString().slice(0, 10)) {
      throw new Refused(409, 'This reward has ended.');
    }
    movePoints(call, -reward.pointsRequired, reward.name);
    vouchersOf(call.person).unshift(voucherFor(reward, randomUUID()));
    return { status: 1 };
  },

  updateMemberProfile({ person }, { userId }) {
    if (userId !== person.id) throw new Refused(403, 'This is not your membership.');
    return { status: 1 };
  },
};

import type { ZunoPointService } from '#/api/zunoPointApi';
import { type Implementation, Refused } from '../service';

export const zunopoint: Implementation<ZunoPointService> = {
  getMemberPointsBalance({ state, person }) {
    const line = state.lines.get(person.user.MSISDN);
    return { pointAmount: line?.SubscriberInfo?.bonusPoint ?? 0 };
  },

  updateMemberProfile({ person }, { userId }) {
    if (userId !== person.id) throw new Refused(403, 'This is not your membership.');
    return { status: 1 };
  },
};

import type { ZunoPointService } from '#/api/zunoPointApi';
import type { Implementation } from '../service';

export const zunopoint: Implementation<ZunoPointService> = {
  getMemberPointsBalance({ state, person }) {
    const line = state.lines.get(person.user.MSISDN);
    return { pointAmount: line?.SubscriberInfo?.bonusPoint ?? 0 };
  },
};

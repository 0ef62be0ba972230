import type { LineService } from '#/api/lineApi';
import type { Implementation } from '../service';

const tax = 0.08;

export const line: Implementation<LineService> = {
  getSubline({ person }) {
    const { favourites = [] } = person;
    return favourites.length
      ? { status: true, data: { GetSublinesResult: { SUBLINES: favourites } } }
      : { status: false, message: 'No subline found' };
  },

  getUnbilledAmountDetail(call, { msisdn }) {
    const { unbilledAmount } = call.ownLine(msisdn).SubscriberInfo ?? {};
    if (unbilledAmount == null) return { status: 0, message: 'no unbilled amount' };
    return {
      status: 1,
      data: { UnbillAmount: unbilledAmount * (1 + tax), SST: `${tax * 100}%` },
    };
  },

  autoDebitSubscriberInfo(call, { msisdn }) {
    call.ownLine(msisdn);
    return { status: 0, message: 'no subscription found' };
  },

  autoDebitCheckSubscriber: (call, { msisdn }) => ({
    status: 1,
    data: { AutoDebitSubscriberResult: call.ownLine(msisdn).SubscriberInfo?.AutoDebit ?? 'No' },
  }),
};

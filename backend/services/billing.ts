import type { BillingService } from '#/api/billingApi';
import type { Implementation } from '../service';

export const billing: Implementation<BillingService> = {
  getAmountDue(call, { msisdn }) {
    const { amountDue = 0, unbilledAmount = 0 } = call.ownLine(msisdn).SubscriberInfo ?? {};
    const total = Math.max(0, amountDue + unbilledAmount).toFixed(2);
    return {
      status: true,
      message: `The total amount for ${msisdn} as of today is RM ${total}: RM ${amountDue.toFixed(2)} billed and RM ${unbilledAmount.toFixed(2)} not billed yet.`,
    };
  },
};

import type { SubscriberLine } from '#/api/dashboardApi';
import type { TextKey } from '#/i18n/types';
import { partnerOffer } from '#/utils/lineView';

type Row = [label: TextKey, amount: string | number | undefined];

/**
 * Returns the balance of a line in blocks. Each block gets its own button to pay. `addInfo.plan` selects the
 * blocks, `userType` their labels: the two differ while a line changes between prepaid and postpaid.
 */
export function balanceBlocks({ userType, addInfo, SubscriberInfo: info = {} }: SubscriberLine) {
  const isPrepaid = userType === 'PREPAID';
  const blocks: Row[][] = [];
  if (addInfo?.plan === 'PREPAID' || info.offerCode === partnerOffer) {
    blocks.push(
      isPrepaid
        ? [
            ['PrepaidBalanceMa', info.MA],
            ['PrepaidBalanceDa', info.DA],
          ]
        : [['DueAmount', info.DA]],
    );
  }
  if (addInfo?.plan === 'POSTPAID') {
    blocks.push([isPrepaid ? ['CreditBalance', info.wallet] : ['DueAmount', info.amountDue]]);
  }
  return blocks;
}

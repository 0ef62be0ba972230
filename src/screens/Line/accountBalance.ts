import type { SubscriberLine } from '#/api/dashboardApi';
import type { TextKey } from '#/i18n/types';
import { partnerOffer } from '#/utils/lineView';

type Row = [label: TextKey, amount: string | number | undefined];

/**
 * The balance of a line in blocks, each with its own way to pay. The plan's kind chooses the block;
 * the line's own kind chooses the words, which differ from it while a line changes its plan.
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

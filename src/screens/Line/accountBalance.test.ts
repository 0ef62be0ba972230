/*
 * Checks the blocks that `balanceBlocks` returns, including their order. All cases share the same
 * four amounts, and no two are equal, so an amount read from the wrong field makes a case fail.
 */
import type { SubscriberLine } from '#/api/dashboardApi';
import { balanceBlocks } from './accountBalance';

const info = { MA: 15, DA: 8.2, wallet: 35.6, amountDue: 128.5 };
/**
 * The cast allows a line without its `msisdn`, which the function doesn't read.
 */
const line = (userType: SubscriberLine['userType'], plan: string, offerCode?: string) =>
  ({ userType, addInfo: { plan }, SubscriberInfo: { ...info, offerCode } }) as SubscriberLine;

const prepaid = [
  ['PrepaidBalanceMa', 15],
  ['PrepaidBalanceDa', 8.2],
];
const bill = ['DueAmount', 128.5];

// The last case expects two blocks, the one for the offer before the bill.
test.each([
  ['a prepaid line', line('PREPAID', 'PREPAID'), [prepaid]],
  ['a postpaid line', line('POSTPAID', 'POSTPAID'), [[bill]]],
  ['a line on its way to postpaid', line('PREPAID', 'POSTPAID'), [[['CreditBalance', 35.6]]]],
  ['a line on its way to prepaid', line('POSTPAID', 'PREPAID'), [[['DueAmount', 8.2]]]],
  [
    "a postpaid line on a partner's offer",
    line('POSTPAID', 'POSTPAID', 'Zimmo Offer'),
    [[['DueAmount', 8.2]], [bill]],
  ],
])('%s shows its own balances', (_, each, blocks) => {
  expect(balanceBlocks(each)).toEqual(blocks);
});

import type { UpsellCampaign } from '#/api/selfcareApi';
import { invites } from './campaign';

const [payBill, topUp] = [1, 7];

test.each<[number[], number, number, boolean]>([
  [[payBill], payBill, 50, true],
  [[payBill], payBill, 49.99, false],
  [[payBill], topUp, 50, false],
  [[payBill, 3], topUp, 50, true],
  [[], payBill, 50, false],
])('a campaign for %p at payment %p of RM %p: %p', (transaction_type, action, amount, asked) =>
  expect(invites({ transaction_type, amount: 50 } as UpsellCampaign, action, amount)).toBe(asked),
);

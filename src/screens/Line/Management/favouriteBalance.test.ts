/*
 * Checks which amounts `favouriteBalance` returns for each kind of line, and how `familyCounters`
 * words the contents of a plan. `line` builds a postpaid line outside a family, so each case names
 * only what differs.
 */
import type { SubscriberLine } from '#/api/dashboardApi';
import { familyCounters, favouriteBalance } from './favouriteBalance';

const line = (more: Partial<SubscriberLine>): SubscriberLine => ({
  msisdn: '601',
  userType: 'POSTPAID',
  isFamily: false,
  ...more,
});
/**
 * The zero in `DA` must still give a row, since only a missing or empty amount is dropped.
 */
const info = { MA: 12.5, DA: 0, amountDue: 45 };
const GroupInfo = {
  amount_due: 64.5,
  parameters: { init_data: 1.5 * 2 ** 30, unli_off_net_voice: true },
};

test.each([
  [
    'a prepaid line is topped up',
    line({ userType: 'PREPAID', SubscriberInfo: info }),
    [
      ['PrepaidBalanceMa', 12.5, undefined],
      ['CreditBalance', 0, 1],
    ],
  ],
  ['a line without details counts as prepaid', line({}), []],
  ['a bill is paid', line({ SubscriberInfo: info }), [['DueAmount', 45, 0]]],
  [
    "a family's bill is not the favourite's to pay",
    line({ isFamily: true, SubscriberInfo: info, GroupInfo }),
    [['DueAmount', 64.5, undefined]],
  ],
])('%s', (_, favourite, expected) => {
  const { amounts } = favouriteBalance(favourite);
  // Leaves out the wording of the button and its `due`.
  expect(amounts.map(({ label, amount, payment }) => [label, amount, payment?.subRoute])).toEqual(
    expected,
  );
});

test("a family plan's counters show only what the plan includes", () => {
  // `String` takes the place of the translation and returns each key unchanged. The data is 1.5 *
  // 2 ** 30 bytes, which gives '1.5 GB'.
  const counters = familyCounters(line({ isFamily: true, GroupInfo }), String);
  expect(counters).toEqual({ data: '1.5 GB', minutes: 'Unlimited', SMS: undefined });
});

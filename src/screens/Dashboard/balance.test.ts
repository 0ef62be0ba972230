import type { SubscriberInfo, SubscriberLine } from '#/api/dashboardApi';
import { lineView } from '#/utils/lineView';
import { balanceText, type BalancePart, dateLabel, firstPart, usage } from './balance';

const line = (userType: SubscriberLine['userType'], info: SubscriberInfo, pass = {}) =>
  ({ msisdn: '60123', userType, SubscriberInfo: info, SeasonPass: pass }) as SubscriberLine;

test.each<[string, SubscriberLine, BalancePart | undefined, string]>([
  [
    'the wallet before a part is chosen',
    line('PREPAID', { wallet: '35.60' }),
    undefined,
    'RM 35.60',
  ],
  ['the chosen part', line('PREPAID', { MA: 15, DA: 8.2, wallet: '35.60' }), 'MA', 'RM 15.00'],
  ['nothing for a part that the line lacks', line('PREPAID', { wallet: '35.60' }), 'DA', 'RM –'],
  ['the bill, whatever part is chosen', line('POSTPAID', { amountDue: 128.5 }), 'DA', 'RM 128.50'],
  ['no bill', line('POSTPAID', {}), undefined, 'RM –'],
])('a ring shows %s', (_, each, part, expected) => {
  expect(balanceText(lineView(each), part)).toBe(expected);
});

test('a ring first shows a part with money; if both parts are empty, a part and not the wallet', () => {
  const begin = (info: SubscriberInfo) => firstPart(lineView(line('PREPAID', info)));
  expect([{ DA: 2, MA: 5 }, { DA: 0, MA: 12.5 }, { DA: 0, MA: 0 }, {}].map(begin)).toEqual([
    'DA',
    'MA',
    'DA',
    undefined,
  ]);
});

test.each([
  ['Activated', 'ActiveUntil'],
  ['Barred', 'BarredUntil'],
  ['Blocked', 'Blocked'],
  ['Terminated', undefined],
])('the date of a line that is %s is named %s', (status, label) => {
  expect(dateLabel(line('PREPAID', { status }))).toBe(label);
});

test('what is left is shown only for what the plan counts', () => {
  const left = { SMS: '100', minutes: '30', data: '48.7 GB' };
  expect(usage(line('POSTPAID', {}, left))).toEqual({ SMS: '0', Voice: '-', Data: '0.00' });
  expect(
    usage(
      line('POSTPAID', { UnlimitedSMS: false, UnlimitedVoice: false, UnlimitedData: false }, left),
    ),
  ).toEqual({ SMS: '100', Voice: '30', Data: '48.7 GB' });
  expect(
    usage(line('POSTPAID', { UnlimitedSMS: true, UnlimitedVoice: true, UnlimitedData: 1 }, left)),
  ).toEqual({ SMS: 'Unlimited', Voice: 'Unlimited', Data: 'Unlimited' });
});

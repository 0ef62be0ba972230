/*
 * Builds small subscriber records, turns them into views and compares the fields that matter to
 * each case. The views are computed while the table is being built, so an exception in `lineView`
 * stops the whole file and not just one row. Fields that a row does not name are not checked.
 */
import type { SubscriberInfo, SubscriberLine } from '#/api/dashboardApi';
import { lineView } from './lineView';

/**
 * `more` is spread last, so it can add fields beside `SubscriberInfo` or replace the defaults.
 */
const line = (userType: SubscriberLine['userType'], info: SubscriberInfo, more = {}) =>
  lineView({ msisdn: '60123456789', userType, SubscriberInfo: info, ...more });

/**
 * Goes in as `more`, because the allowances are read from the line itself and not from its
 * `SubscriberInfo`.
 */
const season = { SeasonPass: { data: '12.5 GB', minutes: '180 Mins', SMS: '40 SMS' } };

// `UnlimitedVoice` sets the flag for talk alone, although the season pass still names 180 minutes.
// Of the two due dates, the one that begins with a year is rewritten as 04-01-2030, while
// 04/01/2030 passes through unchanged.
test.each<[string, ReturnType<typeof lineView>, object]>([
  [
    'the unit stands beside the amount, not in it',
    line('PREPAID', {}, season),
    { data: { value: '12.5' }, talk: { value: '180' }, sms: { value: '40' } },
  ],
  ['nothing left reads 0', line('PREPAID', {}), { data: { value: '0', unlimited: false } }],
  [
    'an allowance without an end',
    line('POSTPAID', { UnlimitedVoice: 1 }, season),
    { talk: { unlimited: true }, data: { unlimited: false } },
  ],
  [
    "a partner's line has no allowances of ours",
    line('PREPAID', { offerCode: 'Zimmo Offer' }, season),
    { isPartner: true, data: { value: '0' }, talk: { value: '0' }, sms: { value: '0' } },
  ],
  [
    'a terminated line is valid until no day',
    line('PREPAID', { status: 'Terminated', prepaidExpired: '2030-01-31' }),
    { date: '', status: 'Terminated' },
  ],
  [
    'an active line',
    line('PREPAID', { status: 'Activated', prepaidExpired: '2030-01-31' }),
    { date: '31-01-2030', status: 'Active' },
  ],
  [
    'a bill that is due before the next one is written',
    line('POSTPAID', { payBefore: '2030-01-04', billCycleDay: 1 }),
    { payBefore: '04-01-2030' },
  ],
  [
    'a due date in a form of the service',
    line('POSTPAID', { payBefore: '04/01/2030' }),
    { payBefore: '04/01/2030' },
  ],
  ['a plan by its offer', line('PREPAID', { offerCode: 'Quilo Offer' }), { plan: 'Orvia' }],
  [
    'a postpaid plan whose offer has a name of its own',
    line('POSTPAID', { offerCode: 'Tigra', plan: 'K150' }),
    { plan: 'Orvia_FC' },
  ],
])('%s', (_, view, shown) => expect(view).toMatchObject(shown));

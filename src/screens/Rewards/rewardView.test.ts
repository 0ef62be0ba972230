/*
 * Checks how rewards are sorted into tabs, read and put on cards, and how codes become bars. The
 * two builders make rewards with just the ids, so each test spells out the fields that matter to
 * it. Vouchers and referral rewards share tabs but not fields, and several cases guard the border
 * between them.
 */
import type { AppReward } from '#/api/rewardApi';
import type { RewardVoucher } from '#/api/rewardVoucher';
import { barsOf } from './bars';
import { rewardCard, grantOf, isReferral, referralsIn, symbology, vouchersIn } from './rewardView';

/**
 * `more` is spread last, so a test can replace the ids as well as add fields.
 */
const voucher = (idvoucher: string, more: Partial<RewardVoucher> = {}): RewardVoucher => ({
  idvoucher,
  idmerchant: '1',
  ...more,
});
const referral = (_id: string, more: Partial<AppReward> = {}): AppReward => ({ _id, ...more });

test('only what can be used in the app is active', () => {
  // Each voucher's id repeats its `allowchannel`, so the expected lists read as the values that
  // pass: those ending in 1. The one named 'used' ends in 1 too, and is left out because it has
  // been redeemed.
  const getPending = [
    ...['1', '11', '101', '111', '10', '100', '110'].map((allowchannel) =>
      voucher(allowchannel, { allowchannel }),
    ),
    voucher('used', { allowchannel: '1', redeem: '01-02-2026' }),
  ];
  const getExpiredRedeem = [voucher('used', { redeem: '01-02-2026' }), voucher('over')];
  const idsIn = (filter: Parameters<typeof vouchersIn>[0]) =>
    vouchersIn(filter, { getPending, getExpiredRedeem }).map(({ idvoucher }) => idvoucher);
  expect(idsIn('pending')).toEqual(['1', '11', '101', '111']);
  expect(idsIn('claimed')).toEqual(['used']);
  expect(idsIn('expired')).toEqual(['over']);
});

test('each referral reward is in the tab of its state, the latest day first', () => {
  // Built in local time, so that 8:00 and the hour after it fall on the same day in whatever time
  // zone the test runs. The division turns milliseconds into seconds.
  const morning = new Date(2026, 0, 5, 8).getTime() / 1000;
  const rewards = [
    referral('old', { createdAt: '2026-01-01T12:00:00Z' }),
    referral('first of the day', { createdAt: morning }),
    referral('second of the day', { createdAt: morning + 3600 }),
    referral('both', { isRedeemed: 1, isExpired: 1 }),
  ];
  const idsIn = (filter: Parameters<typeof referralsIn>[0]) =>
    referralsIn(filter, rewards).map(({ _id }) => _id);
  // The order goes by day and not by time: the reward of 9:00 stays behind the one of 8:00, as in
  // the input.
  expect(idsIn('pending')).toEqual(['first of the day', 'second of the day', 'old']);
  expect(idsIn('claimed')).toEqual([]);
  // When a reward is both redeemed and expired, expiry decides.
  expect(idsIn('expired')).toEqual(['both']);
  expect(referralsIn('pending', rewards).every(isReferral)).toBe(true);
});

test('a voucher that has an `_id`, too, is not taken for a referral reward', () => {
  const coffee = { ...voucher('one', { merchantname: 'Kopi Senja' }), _id: '65f0' };
  expect(rewardCard(coffee, 'pending')).toMatchObject({ title: 'Kopi Senja' });
});

test.each<[AppReward['reward'], object | undefined]>([
  [
    { msisdn: '60', data: { value: 500 }, voice: {} },
    { msisdn: '60', data: 500, voice: 0, sms: 0 },
  ],
  ['{"msisdn":"60","data":500,"sms":""}', { msisdn: '60', data: 500, voice: 0, sms: 0 }],
  ['{"msisdn', undefined],
  ['null', undefined],
  [undefined, undefined],
])('a reward of %j gives %j', (reward, grant) => {
  // An amount may come as 500 or as `{ value: 500 }`, and an empty or missing one counts as 0.
  // JSON that is cut off, or that holds null, gives no grant instead of an error.
  expect(grantOf(referral('one', { reward }))).toEqual(grant);
});

test('the card of a pass shows until when it is valid', () => {
  const model = { desc: 'Weekend pass', end_date: '31-12-2024 23:59:59' };
  const pass = referral('one', { reward: { type: 3 }, model, model_type: 'pass', model_id: 7 });
  // The reward goes through `referralsIn` first, as it would in the app's list, and the card drops
  // the seconds from the date.
  expect(rewardCard(referralsIn('pending', [pass])[0]!, 'pending')).toMatchObject({
    value: 'Weekend pass',
    until: '31/12/2024 23:59',
  });
});

// EAN-13 has 95 modules: 3 + 42 + 5 + 42 + 3. The seven letters in Code 128 take 7 × 11, plus 11
// for the start, 11 for the checksum and 13 for the stop, which makes 112.
test.each([
  ['4006381333931', 'EAN-13', 95],
  ['KESTREL', 'Code 128', 112],
  // A wrong check digit, and a symbology that has no bars: the code shows as text.
  ['4006381333932', 'EAN-13', undefined],
  ['4006381333931', 'QR Code', undefined],
])('%s as %s is %p modules wide', (code, type, width) => {
  expect(barsOf(code, symbology(type), 70, true)?.width).toBe(width);
});

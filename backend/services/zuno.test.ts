/*
 * Tests how points are earned and spent, across the ad, points and activity services. `member`
 * signs one person in on a new state, so the tests do not affect each other. Each test reads the
 * balance first and compares against it, so it does not depend on the number of points in the seed
 * data.
 */
import { pointsRewards } from '../data/rewards';
import { vouchersOf } from '../sales/vouchers';
import { Call } from '../service';
import { BackendState } from '../state';
import { superAppService } from './superapp';
import { zunoService } from './zuno';
import { zunoPointService } from './zunopoint';

function member() {
  const state = new BackendState();
  const person = state.personByEmail('aisyah@example.com')!;
  const call = new Call(state, state.openSession(person).token, 'http://localhost:4000');
  const points = async () => (await zunoPointService.getMemberPointsBalance(call)).pointAmount!;
  return { call, person, points };
}

/**
 * The reward's id travels as `salesDocumentNumber`, the one field that `redeemPoints` reads. The
 * amounts are there to complete the request.
 */
const redemption = (salesDocumentNumber: string, salesAmount: number) => ({
  externalMemberNumber: null,
  transactionCurrency: 'MYR' as const,
  transactionAmount: salesAmount,
  sourceChannel: 'SSO' as const,
  salesInfo: {
    salesCurrency: 'MYR' as const,
    salesAmount,
    salesDocumentNumber,
    salesRemark: '' as const,
  },
});

test('an ad brings its points once, however often it is watched', async () => {
  const { call, points } = member();
  const before = await points();
  const watched = { adId: 'ad-1', watched: true as const, watchTime: 8 };
  expect(await zunoService.creditPoints(call, watched)).toMatchObject({ data: { points: 20 } });
  // The second call must be refused with status 0, and the balance below must have grown by 20,
  // not 40.
  expect(await zunoService.creditPoints(call, watched)).toMatchObject({ status: 0 });
  expect(await points()).toBe(before + 20);
});

test('a reward costs what the catalogue says, and is found among the vouchers and in the activity', async () => {
  const { call, person, points } = member();
  const before = await points();
  const [coffee] = pointsRewards;
  const held = vouchersOf(person).length;

  // The request names an amount of 1, while the balance must fall by the catalogue's
  // `pointsRequired`.
  await zunoPointService.redeemPoints(call, redemption(coffee!._id, 1));
  expect(await points()).toBe(before - coffee!.pointsRequired);
  expect(vouchersOf(person)).toHaveLength(held + 1);
  // The new voucher is expected at the front of the list, as is its record in the activity below.
  expect(vouchersOf(person)[0]).toMatchObject({ voucherValue: coffee!.name });
  const { data } = await superAppService.getActivityList(call, { page: 1, date: 0, category: 3 });
  expect(data!.docs![0]).toMatchObject({ actionKey: 100, points: coffee!.pointsRequired });
});

test('what has ended, costs too much or does not exist takes no points', async () => {
  const { call, points } = member();
  const before = await points();
  // Dates in the form YYYY-MM-DD sort as text in the order of time, so `endDate` can be compared
  // with `<`. The day is that of UTC.
  const today = new Date().toISOString().slice(0, 10);
  const ended = pointsRewards.find(({ endDate }) => endDate < today)!;
  const dear = pointsRewards.find(({ pointsRequired }) => pointsRequired > before)!;
  for (const id of [ended._id, dear._id, 'no-such-reward']) {
    // `redeemPoints` throws before it returns anything, so the call is wrapped in a function and
    // there is no promise to await.
    expect(() => zunoPointService.redeemPoints(call, redemption(id, 0))).toThrow();
  }
  expect(await points()).toBe(before);
});

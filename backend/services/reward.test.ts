/*
 * Tests that vouchers and referral rewards are given once and to the right line, by comparing the
 * quota before and after. The sign-in helper takes the state as an argument, so two people can act
 * on the same state and one can see what the other passed on.
 */
import { recordsIn } from '#/utils/values';
import { referralsOf } from '../data/referrals';
import { quotaOf } from '../lines/balances';
import { vouchersOf } from '../sales/vouchers';
import { Call } from '../service';
import { BackendState } from '../state';
import { rewardService } from './reward';

const main = '60123456789';
const prepaid = '60139876543';
const kumar = '60165550001';

function signIn(state: BackendState, number = main) {
  const person = state.personByNumber(number)!;
  return new Call(state, state.openSession(person).token, 'http://localhost:4000');
}

/**
 * A single pending voucher arrives as a plain object and several as a list. recordsIn evens that
 * out, so the ids can be compared either way.
 */
const ids = async (call: Call, msisdn: string) => {
  const { data } = await rewardService.rewardQuery(call, { msisdn });
  return recordsIn(data!.getPending).map(({ idvoucher }) => idvoucher);
};

test('a voucher is redeemed once, by its holder, for a line that it is meant for', async () => {
  const state = new BackendState();
  const call = signIn(state);
  const { idvoucher } = vouchersOf(call.person).find((one) => one.transfertoown === 'LINEMGT')!;
  const redeem = (msisdn: string, by = call) =>
    rewardService.redeemReward(by, { idvoucher, msisdn });

  // The refusal for a stranger's line is thrown at once and not returned, hence the function
  // wrapper without await. This attempt and the next must leave the voucher unused, or the
  // redemption below would fail.
  expect(() => redeem(kumar)).toThrow('does not belong');
  // Kumar uses his own line here, so what stops him is that the voucher isn't among his.
  expect(await redeem(kumar, signIn(state, kumar))).toMatchObject({ data: { status: 0 } });
  const before = quotaOf(state.lines.get(prepaid)!).data;
  expect(await redeem(prepaid)).toMatchObject({ data: { status: 1 } });
  expect(await redeem(prepaid)).toMatchObject({ data: { status: 0 } });
  expect(quotaOf(state.lines.get(prepaid)!).data).toBe(before + 1);
});

test('a voucher that was passed on is with the other line, and nowhere else', async () => {
  const state = new BackendState();
  const call = signIn(state);
  // Relies on the order of the sample vouchers: the first can be passed on and the second can't.
  const [gift, kept] = await ids(call, main);
  expect(
    await rewardService.transferReward(call, { idvoucher: kept!, msisdn: kumar }),
  ).toMatchObject({
    status: 0,
  });
  expect(await rewardService.transferReward(call, { idvoucher: gift!, msisdn: kumar })).toEqual({
    status: 1,
  });
  expect(await ids(call, main)).not.toContain(gift);
  expect(await ids(signIn(state, kumar), kumar)).toContain(gift);
});

test('what a referral reward is worth is known here, and it is given once', async () => {
  const state = new BackendState();
  const call = signIn(state);
  const { _id: rewardId, amounts } = referralsOf(call.person)[0]!;
  // The number and the amounts are deliberately wrong. The quota must grow on the main line by the
  // stored amount, not by 50,000.
  const claim = { rewardId, msisdn: kumar, data: 50_000, voice: 9, sms: 9 };
  const before = quotaOf(state.lines.get(main)!).data;
  expect(await rewardService.redeemSeasonPassCounter(call, claim)).toEqual({ message: 8009 });
  // The second claim goes through the other method, which proves that both share one record of
  // what was given.
  expect(await rewardService.redeemUserAppRewards(call, claim)).toMatchObject({ message: 8275 });
  expect(quotaOf(state.lines.get(main)!).data).toBeCloseTo(before + amounts.data / 1000);
});

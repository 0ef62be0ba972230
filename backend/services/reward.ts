/*
 * Lists, redeems and passes on vouchers, and pays out referral rewards as quota. Vouchers live in
 * a list for each person and are changed in place, so a redeemed or transferred voucher shows up
 * in the next query. Redeeming and transferring both start from the same lookup, which yields
 * either a usable voucher or a text to refuse with. Referral rewards are kept apart from vouchers
 * and have their own flags for redeemed and expired.
 */
import type {
  AppReward,
  RewardAddress,
  RewardClaim,
  RewardFilter,
  RewardService,
} from '#/api/rewardApi';
import { readDate } from '#/utils/dates';
import { redeemedVoucher, termsOf } from '../data/merchants';
import { referralsOf } from '../data/referrals';
import { addQuota } from '../lines/balances';
import { paginate } from '../lists';
import { type HeldVoucher, vouchersOf } from '../sales/vouchers';
import type { Call, Implementation } from '../service';

const day = 24 * 60 * 60 * 1000;
/**
 * A voucher runs out once more than 24 hours have passed since the moment that readDate gives for
 * its date. Without a date it doesn't expire.
 */
const isOver = ({ expired }: HeldVoucher) =>
  !!expired && readDate(expired).getTime() + day < Date.now();
const isOpen = (voucher: HeldVoucher) => !voucher.redeem && !isOver(voucher);

/** Returns a voucher that the user can still use, or an error text. */
function openVoucher({ person }: Call, id: string) {
  // Only the caller's list is searched, so an unknown id and another person's voucher get the same
  // answer. Callers tell an error from a voucher by its type, string or object.
  const voucher = vouchersOf(person).find(({ idvoucher }) => idvoucher === id);
  if (!voucher) return 'This voucher is not yours.';
  if (voucher.redeem) return 'This voucher has been redeemed already.';
  return isOver(voucher) ? 'This voucher has expired.' : voucher;
}

/** A single voucher is sent without a list. */
const listed = (vouchers: HeldVoucher[]) => (vouchers.length === 1 ? vouchers[0] : vouchers);

/**
 * The three conditions exclude each other, and expiry wins: a reward that is both redeemed and
 * expired appears under expired alone.
 */
const filters: Record<RewardFilter, (reward: AppReward) => boolean> = {
  pending: ({ isRedeemed, isExpired }) => !isRedeemed && !isExpired,
  claimed: ({ isRedeemed, isExpired }) => !!isRedeemed && !isExpired,
  expired: ({ isExpired }) => !!isExpired,
};

/** Adds a referral reward to its line, once. The amount doesn't come from the phone. */
function claim({ person, state }: Call, { rewardId }: RewardClaim) {
  const reward = referralsOf(person).find(({ _id }) => _id === rewardId);
  // Being pending is what makes the claim work once. A missing reward, a used one and one whose
  // line is gone all end in the same answer.
  const line = reward && filters.pending(reward) && state.lines.get(reward.msisdn);
  if (!line) return { message: 8275, message_extra: { message: 'Reward not found' } };
  // The stored data amount is divided by 1000 before it is added, so 500 adds 0.5. Minutes and
  // messages are added as they are.
  const { data, voice, sms } = reward.amounts;
  addQuota(line, { data: data / 1000, minutes: voice, sms });
  reward.isRedeemed = 1;
  reward.redeemedAt = Math.round(Date.now() / 1000);
  return { message: 8009 };
}

export const rewardService: Implementation<RewardService & RewardAddress> = {
  rewardQuery(call, { msisdn }) {
    const number = String(call.ownLine(msisdn).msisdn);
    // A voucher without a number belongs to the person as a whole and is listed for each of their
    // lines. One with a number is listed for that line alone.
    const vouchers = vouchersOf(call.person).filter((one) => (one.msisdn ?? number) === number);
    return {
      status: 1,
      data: {
        getPending: listed(vouchers.filter(isOpen)),
        getExpiredRedeem: listed(vouchers.filter((voucher) => !isOpen(voucher))),
      },
    };
  },

  getUserAppRewards({ person, origin }, { page, filter }) {
    // The number and the amounts are taken out of each reward before it goes to the app; the claim
    // reads them from the stored reward.
    const rewards = referralsOf(person)
      .filter(filters[filter])
      .map(({ msisdn, amounts, ...one }) => ({
        ...one,
        apiUrl: one.rewardFrom === 1 ? `${origin}/reward/redeemUserAppRewards` : undefined,
      }));
    return { message: 9056, data: paginate(rewards, page, 6) };
  },

  rewardTnC(_call, { idmerchant }) {
    const tncArr = termsOf[idmerchant];
    return tncArr ? { status: 1, data: { tncArr } } : { status: 0 };
  },

  redeemReward(call, { idvoucher, msisdn }) {
    const refuse = (message: string) => ({ data: { status: 0, message } });
    const voucher = openVoucher(call, idvoucher);
    if (typeof voucher === 'string') return refuse(voucher);
    const { transfertoown = 'No', rewardType, barcodeType, voucherValue = '' } = voucher;
    // With these two values, or none, the target must be a line of the caller, and ownLine throws
    // if it isn't. Any other value allows every line that the state knows.
    const line = ['No', 'LINEMGT'].includes(transfertoown)
      ? call.ownLine(msisdn)
      : call.state.lines.get(String(msisdn));
    if (!line) return refuse('This is not a TARVO number.');

    // Writes into the held voucher itself, so the person's list has it as redeemed from now on.
    // This comes after the check of the line, so a refused number doesn't use up the voucher.
    const spent = Object.assign(voucher, redeemedVoucher(voucher));
    // Reads the size from the voucher's text: "500 MB of data" gives 500 and MB, which adds 0.5,
    // and "1 GB of data" adds 1. For other texts the match is null, the empty list leaves amount
    // undefined, and no quota is added.
    const [, amount, unit] = /^([\d.]+) (GB|MB) of /.exec(voucherValue) ?? [];
    if (amount) addQuota(line, { data: Number(amount) / (unit === 'GB' ? 1 : 1000) });
    // The user shows this voucher at a counter, so the answer contains its code.
    return rewardType === 'NONTARVO' || barcodeType === 'PHYSICAL'
      ? { data: { serial: spent.serial, barcodeType } }
      : { data: { status: 1, message: `${voucherValue} is on ${line.msisdn}.` } };
  },

  redeemSeasonPassCounter: claim,
  redeemUserAppRewards: claim,

  transferReward(call, { idvoucher, msisdn }) {
    const refuse = (message: string) => ({ status: 0, message_extra: { message } });
    const voucher = openVoucher(call, idvoucher);
    if (typeof voucher === 'string') return refuse(voucher);
    // A voucher that says nothing about transfers can't be passed on.
    if ((voucher.transferable ?? 'No') === 'No') return refuse('This voucher can’t be passed on.');
    // The receiver may be the caller with another line. What is refused is a number that no person
    // has, or the one that the voucher is already tied to.
    const to = call.state.people.find(({ lines }) => lines.includes(msisdn));
    if (!to || voucher.msisdn === msisdn) return refuse('This number can’t get the voucher.');
    const vouchers = vouchersOf(call.person);
    // The lookup above found the voucher in this very list, so indexOf can't return -1, which
    // would make splice remove the last entry.
    vouchers.splice(vouchers.indexOf(voucher), 1);
    // The copy carries the new number, so the receiver sees it listed under that line and not
    // under their others.
    vouchersOf(to).unshift({ ...voucher, msisdn });
    return { status: 1 };
  },
};

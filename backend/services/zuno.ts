/*
 * Runs the rewards programme: ads that bring points, rewards that cost them, two agreements and
 * the delivery of physical prizes. What a member has watched, accepted or had sent is kept per
 * person by `memberOf`, while balances and vouchers are reached through the points and voucher
 * modules. A prize must be among the person's vouchers before a delivery can be stored, and the
 * query then reads it from the same map.
 */
import type { PrizeDelivery, ZunoService } from '#/api/zunoApi';
import { adBehind, adRecord, ads } from '../data/ads';
import { pointsRewards } from '../data/rewards';
import { movePoints, redeemWithPoints } from '../lines/points';
import { paginate, perPerson } from '../lists';
import { Refused } from '../refused';
import { vouchersOf } from '../sales/vouchers';
import type { Implementation } from '../service';

/**
 * Ads and rewards share this page size, so 17 entries fill three pages.
 */
const pageSize = 8;

/** The data of each member. A member who is named in a request is ignored. */
const memberOf = perPerson(() => ({
  /** The ads for which the member has got points. */
  watched: new Set<string>(),
  /** By the prize's serial. */
  deliveries: new Map<string, PrizeDelivery>(),
  seesNonHalal: false,
  hasAcceptedTerms: false,
}));

export const zunoService: Implementation<ZunoService> = {
  getAds({ origin }, { page }) {
    const { docs, totalPages } = paginate(ads, page, pageSize);
    return { data: docs.map((ad) => adRecord(origin, ad)), page, endPage: totalPages };
  },

  getLandingAddress({ origin }, { link }) {
    const ad = adBehind(link);
    return ad ? { response: `${origin}/site/advertisers/${ad.id}` } : {};
  },

  creditPoints(call, { adId }) {
    const ad = ads.find(({ id }) => id === adId);
    if (!ad) throw new Refused(404, 'This video is no longer part of the programme.');
    const { watched } = memberOf(call.person);
    // This check makes the credit happen once per ad and person; a repeat gets status 0 and moves
    // no points.
    if (watched.has(ad.id)) {
      const data = { message: 'You have the points for this video already.' };
      return { status: 0, message: 8044, data };
    }
    // A surprise doubles the points: an ad of 10 brings 20 with one and 10 without.
    const points = ad.points * (ad.surprise ? 2 : 1);
    movePoints(call, points, ad.title);
    // The ad is marked after the points have moved, so if `movePoints` throws, the member can try
    // again.
    watched.add(ad.id);
    // A brief ad brings its points too; its answer just leaves the number out.
    if (ad.isBrief) return { message: 8042 };
    return ad.surprise
      ? { message: 8043, data: { points, message: ad.surprise } }
      : { message: 8042, data: { points } };
  },

  recordPartialWatch: () => ({ status: 1 }),

  getRewards: (_call, { page }) => ({ data: paginate(pointsRewards, page, pageSize) }),
  redeemReward(call, { reward_id }) {
    // An exception from here passes to the caller, so the success message is sent only when the
    // redemption went through.
    redeemWithPoints(call, reward_id);
    return { status: true, message: 'You will find it in My Rewards.' };
  },
  getRewardDetails: (_call, { rewardId }) => ({
    data: pointsRewards.find(({ _id }) => _id === rewardId),
  }),

  checkNonHalalAgreement: ({ person }) => ({
    message: memberOf(person).seesNonHalal ? 8041 : 8040,
  }),
  agreeNonHalal({ person }) {
    memberOf(person).seesNonHalal = true;
    return { status: true };
  },
  checkTncAgreement: ({ person }) => ({
    code: memberOf(person).hasAcceptedTerms ? 27013 : 27012,
  }),
  agreeOnTnc({ person }) {
    memberOf(person).hasAcceptedTerms = true;
    return { code: 27015 };
  },

  addPhysicalRedemptionZUNO({ person }, { serialNo, ...to }) {
    // The first test skips vouchers without a serial. Otherwise a request that lacks `serialNo`
    // would match one of them, as both would be `undefined`.
    const prize = vouchersOf(person).find(({ serial }) => serial && serial === serialNo);
    // One condition refuses both a serial that the person does not hold and a voucher that is not
    // a physical prize.
    if (prize?.barcodeType !== 'PHYSICAL') throw new Refused(403, 'This prize is not yours.');
    const { deliveries } = memberOf(person);
    // The first address stays: a second request for the same prize is answered without changing
    // it.
    if (deliveries.has(prize.serial!)) return { message: 'We know where this prize goes already.' };
    deliveries.set(prize.serial!, {
      name: to.name,
      msisdn: to.contactNumber,
      address: to.address,
      address_2: to.address2,
      email: to.email,
      post_code: to.postCode,
      state: to.state,
    });
    return { message: 8052 };
  },
  queryPhysicalRedemptionZUNO({ person }, { serial_no = '' }) {
    const data = memberOf(person).deliveries.get(serial_no);
    return data ? { code: 27025, status: true, data } : { code: 27026, status: false };
  },
};

import type { AppReward, Grant, LineVouchers, RewardFilter } from '#/api/rewardApi';
import type { RewardVoucher } from '#/api/rewardVoucher';
import type { TextKey } from '#/i18n/types';
import { dateParser, readDate } from '#/utils/dates';
import { hasCode, isYes, recordsIn } from '#/utils/values';

/** A voucher of the operator, or a reward for bringing friends. One list shows both. */
export type AnyReward = RewardVoucher | AppReward;

export const isReferral = (reward: AnyReward): reward is AppReward =>
  'flag' in reward && reward.flag === 'referral_program';

/** The tabs: rewards that can be used, that were used, and that have expired. */
export const rewardTabs: { filter: RewardFilter; tx: TextKey; title: TextKey }[] = [
  { filter: 'pending', tx: 'Active', title: 'ActiveRewards' },
  { filter: 'claimed', tx: 'Claimed', title: 'ClaimedRewards' },
  { filter: 'expired', tx: 'Expired', title: 'ExpiredRewards' },
];

/** Returns the vouchers of a tab. The first tab has only those that can be redeemed in the app. */
export function vouchersIn(
  filter: RewardFilter,
  { getPending, getExpiredRedeem }: LineVouchers = {},
) {
  return filter === 'pending'
    ? recordsIn(getPending).filter(
        ({ redeem, allowchannel }) => !redeem && hasCode(allowchannel, 1, 11, 101, 111),
      )
    : recordsIn(getExpiredRedeem).filter(({ redeem }) => !redeem === (filter === 'expired'));
}

const stateOf = ({ isRedeemed, isExpired }: AppReward): RewardFilter => {
  if (isYes(isExpired)) return 'expired';
  return isYes(isRedeemed) ? 'claimed' : 'pending';
};

const dayOf = (reward: AppReward) => {
  const { createdAt, redeemedAt, expiredAt } = reward;
  const at = { pending: createdAt, claimed: redeemedAt, expired: expiredAt }[stateOf(reward)];
  return dateParser(at, 'YYYY-MM-DD');
};

/** Returns the referral rewards of a tab, the latest day first. */
export const referralsIn = (filter: RewardFilter, rewards: AppReward[]) =>
  rewards
    .filter((reward) => stateOf(reward) === filter)
    .map((reward): AppReward => ({ ...reward, flag: 'referral_program' }))
    .sort((one, other) => dayOf(other).localeCompare(dayOf(one)));

/**
 * Returns the amounts of a referral reward, which comes as an object or as JSON text. Undefined when it can't be
 * read.
 */
export function grantOf({ reward }: AppReward) {
  let grant: Grant | undefined;
  try {
    grant = typeof reward === 'string' ? (JSON.parse(reward) as Grant) : reward;
  } catch {
    return undefined;
  }
  if (typeof grant !== 'object' || grant === null) return undefined;
  const { msisdn, type, value, data = value, voice, sms } = grant;
  const amount = (of: Grant['data']) => (typeof of === 'object' ? of?.value : of) || 0;
  return { msisdn, type, data: amount(data), voice: amount(voice), sms: amount(sms) };
}

const day = (at: AppReward['redeemedAt']) => at && dateParser(at, 'DD/MM/YYYY');

/** Returns the texts and the picture for the card of a reward. */
export function rewardCard(reward: AnyReward, filter: RewardFilter) {
  const { model_type, model_id, model, media, expired } = reward;
  const isItem = !!model_type && !!model_id;
  const when = (tx: TextKey, date: string | number | undefined) =>
    date ? ([tx, String(date)] as const) : undefined;

  if (!isReferral(reward)) {
    const { merchantname, merchantLogo, voucherValue, redeem } = reward;
    return {
      title: merchantname,
      picture: isItem ? media?.thumb : merchantLogo,
      value: isItem ? model?.desc : voucherValue,
      date: {
        pending: when('ExpiresOn', expired),
        claimed: when('ClaimedOn', redeem),
        expired: when('ExpiredOn', expired),
      }[filter],
    };
  }
  const { name, redeemedAt, expiryOn } = reward;
  const grant = grantOf(reward);
  const end = hasCode(grant?.type, 3) && model?.end_date ? readDate(model.end_date) : undefined;
  return {
    title: name,
    picture: isItem ? media?.thumb : undefined,
    value: isItem ? model?.desc : grant?.data ? `${grant.data}MB` : undefined,
    until: end && dateParser(end, 'DD/MM/YYYY HH:mm'),
    date: {
      pending: undefined,
      claimed: when('RedeemOn', day(redeemedAt)),
      expired: when('ExpiredOn', expired || day(expiryOn)),
    }[filter],
  };
}

/** Whether a redeemed voucher has a code to show, or is delivered. Any other one is credited to a line. */
export const hasOwnCode = ({ rewardType, barcodeType }: RewardVoucher) =>
  rewardType === 'NONTARVO' || barcodeType === 'PHYSICAL';

/** The service sends "No", or nothing at all, for a no. */
export const isAllowed = (answer: string | undefined) => !!answer && answer !== 'No';

/** "EAN-13" as the encoder of barcodes knows it: EAN13. */
export const symbology = (type: string) => type.replace(/[. ,:-]+/g, '').toUpperCase();

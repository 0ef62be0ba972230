import { useRef } from 'react';

import { type AppReward, type LineVouchers, rewardApi, type RewardFilter } from '#/api/rewardApi';
import type { RewardVoucher } from '#/api/rewardVoucher';
import { findRow, useListDialog, usePagedList } from '#/hooks/usePagedList';
import { knownPerson } from '#/store/person';
import { hasCode, isYes, recordsIn } from '#/utils/values';
import { type AnyReward, referralsIn, vouchersIn } from './rewardView';

const readReferrals = (filter: RewardFilter) => async (page: number) => {
  const userId = (await knownPerson())?._id;
  const { message, data } = await rewardApi.getUserAppRewards({ userId, page, filter });
  // After any other code, the list keeps its rows.
  if (!hasCode(message, 9056)) return undefined;
  return { rows: [data?.docs ?? []].flat(), more: page < Number(data?.totalPages) };
};

/** The user's referral rewards in one state, page by page. */
export function useReferrals(filter: RewardFilter) {
  const list = usePagedList<AppReward>(readReferrals(filter), filter);
  return { ...list, rows: referralsIn(filter, list.rows) };
}

/** Finds a referral reward if it has been claimed already. */
export const claimedReferral = (id: string) =>
  findRow(readReferrals('claimed'), (reward) => reward._id === id && isYes(reward.isRedeemed));

/**
 * Finds a voucher if it has been redeemed already, with its code. When several vouchers have the same id, nobody knows
 * which of them was meant.
 */
export async function claimedVoucher(msisdn: string | number, id: string) {
  const { data } = await rewardApi.rewardQuery({ msisdn });
  const all = [...recordsIn(data?.getPending), ...recordsIn(data?.getExpiredRedeem)];
  const [meant, ...others] = all.filter(({ idvoucher }) => idvoucher === id);
  return meant?.redeem && !others.length ? meant : undefined;
}

/** The rewards of a tab: the vouchers of the selected line, and after them the user's referral rewards. */
export function useRewards(filter: RewardFilter, msisdn: string | number | undefined) {
  /** The vouchers of each line, for all tabs. They stay when a later request is refused or fails. */
  const known = useRef<Record<string, LineVouchers | undefined>>({});
  const vouchers = usePagedList<RewardVoucher>(async () => {
    if (!msisdn) return { rows: [], more: false };
    let failure: unknown;
    try {
      const { status, data } = await rewardApi.rewardQuery({ msisdn });
      if (isYes(status)) known.current[msisdn] = data;
    } catch (thrown) {
      failure = thrown ?? new Error();
    }
    return { rows: vouchersIn(filter, known.current[msisdn]), more: false, failure };
  }, `${filter} ${msisdn}`);
  const referrals = useReferrals(filter);

  const lists = [vouchers, referrals];
  const retry = async () => {
    await Promise.all(lists.filter(({ failed }) => failed).map((list) => list.retry()));
  };
  const restart = async () => {
    await Promise.all(lists.map((list) => list.restart()));
  };
  useListDialog({ failure: vouchers.failure, retry });

  const loaded = lists.every((list) => list.loaded);
  return {
    ...referrals,
    // Vouchers that came later would push the referral rewards down.
    rows: loaded ? [...vouchers.rows, ...referrals.rows] : ([] as AnyReward[]),
    loaded,
    busy: lists.some((list) => list.busy),
    failed: lists.some(({ failed }) => failed),
    failure: vouchers.failure ?? referrals.failure,
    retry,
    restart,
  };
}

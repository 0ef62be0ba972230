import { type AppReward, rewardApi, type RewardFilter } from '#/api/rewardApi';
import type { RewardVoucher } from '#/api/rewardVoucher';
import { useListDialog, usePagedList } from '#/hooks/usePagedList';
import { knownPerson } from '#/store/person';
import { hasCode, isYes } from '#/utils/values';
import { type AnyReward, referralsIn, vouchersIn } from './rewardView';

/** The person's referral rewards in one state, page by page. */
export function useReferrals(filter: RewardFilter) {
  const list = usePagedList<AppReward>(async (page) => {
    const userId = (await knownPerson())?._id;
    const { message, data } = await rewardApi.getUserAppRewards({ userId, page, filter });
    // Whatever else the service says, what is known stays.
    if (!hasCode(message, 9056)) return undefined;
    const more = Number(data?.page) < Number(data?.totalPages);
    return { rows: [data?.docs ?? []].flat(), more };
  }, filter);
  return { ...list, rows: referralsIn(filter, list.rows) };
}

/**
 * The rewards of a tab: the vouchers of the selected line, and after them what the person has earned with
 * friends.
 */
export function useRewards(filter: RewardFilter, msisdn: string | number | undefined) {
  const vouchers = usePagedList<RewardVoucher>(async () => {
    if (!msisdn) return { rows: [], more: false };
    const { status, data } = await rewardApi.rewardQuery({ msisdn });
    return isYes(status) ? { rows: vouchersIn(filter, data), more: false } : undefined;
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

  return {
    ...referrals,
    rows: [...vouchers.rows, ...referrals.rows] as AnyReward[],
    loaded: lists.every(({ loaded }) => loaded),
    busy: lists.some((list) => list.busy),
    failed: lists.some(({ failed }) => failed),
    failure: vouchers.failure ?? referrals.failure,
    retry,
    restart,
  };
}

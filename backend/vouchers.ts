import type { RewardVoucher } from '#/api/rewardVoucher';
import { perPerson } from './lists';

/** The vouchers that each person holds, the newest first: given by the operator, or for points. */
export const vouchersOf = perPerson((): RewardVoucher[] => []);

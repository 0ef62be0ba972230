import type { Area } from '#/utils/routeTable';

/** Vouchers, referral rewards, games and campaigns. */
export const rewards: Area = { routes: {} };

/*
 * Maps the route names of this area to functions that return their screens. A screen's module is
 * required only when its function is called, and three of the names lead to the same `Rewards`.
 */
import type { Area } from '#/utils/routeTable';

/** Vouchers, referral rewards, games and campaigns. */
export const rewards = {
  routes: {
    Reward: () => require('./Rewards').Rewards,
    RewardDashboard: () => require('./Rewards').Rewards,
    ZunoRewardsHistory: () => require('./Rewards').Rewards,
    RedeemReward: () => require('./RedeemReward').RedeemReward,
    TransferReward: () => require('./TransferReward').TransferReward,
    ReferralRewardHistory: () => require('./ReferralHistory').ReferralHistory,
    LuckyDraw: () => require('./LuckyDraw').LuckyDraw,
    RewardStorage: () => require('./RewardStorage').RewardStorage,
    Campaign: () => require('./Games').Games,
  },
} satisfies Area;

import type { Area } from '#/utils/routeTable';

/** The points programme: ads to watch, rewards to redeem. */
export const zuno: Area = {
  routes: {
    ZunoHome: () => require('./Home').Home,
    ZunoVideoPlayer: () => require('./Player').Player,
    ZunoReward: () => require('./Rewards').Rewards,
    ZunoRewardDetails: () => require('./RewardDetails').RewardDetails,
    ZunoGuestUser: () => require('./GuestUser').GuestUser,
  },
};

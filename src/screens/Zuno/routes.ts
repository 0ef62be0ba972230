import type { Area } from '#/utils/routeTable';

/** The points programme: ads to watch, rewards to redeem. */
export const zuno = {
  routes: {
    ZunoHome: () => require('./Home').Home,
    ZunoVideoPlayer: () => require('./Player').Player,
    ZunoConfirmation: () => require('./Confirmation').Confirmation,
    ZunoGuestUser: () => require('./GuestUser').GuestUser,
    ZunoReward: () => require('./Rewards').Rewards,
    ZunoRewardDetails: () => require('./RewardDetails').RewardDetails,
    ZunoDeliveryAddressWebViewReward: () => require('./Delivery/pages').DeliveryPage,
    ZunoDeliveryAddressRewardTNC: () => require('./Delivery/pages').DeliveryTerms,
    ZunoDeliveryAddressReward: () => require('./Delivery/DeliveryForm').DeliveryForm,
    ZunoDeliveryAddress: () => require('./Delivery/DeliveryAddress').DeliveryAddress,
  },
  development: {
    ZunoTransactionHistory: () => require('./PointsHistory').PointsHistory,
  },
} satisfies Area;

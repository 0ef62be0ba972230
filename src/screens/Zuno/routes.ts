import type { Area } from '#/utils/routeTable';

/** The points programme: ads to watch, rewards to redeem. */
export const zuno = {
  routes: {
    ZunoHome: () => require('./ZunoHome').ZunoHome,
    ZunoVideoPlayer: () => require('./Player').Player,
    ZunoConfirmation: () => require('./Confirmation').Confirmation,
    ZunoGuestUser: () => require('./GuestUser').GuestUser,
    ZunoReward: () => require('./ZunoRewards').ZunoRewards,
    ZunoRewardDetails: () => require('./RewardDetails').RewardDetails,
    ZunoDeliveryAddressWebViewReward: () => require('./Delivery/deliveryPages').DeliveryPage,
    ZunoDeliveryAddressRewardTNC: () => require('./Delivery/deliveryPages').DeliveryTerms,
    ZunoDeliveryAddressReward: () => require('./Delivery/DeliveryForm').DeliveryForm,
    ZunoDeliveryAddress: () => require('./Delivery/PrizeAddress').PrizeAddress,
  },
  development: __DEV__ && {
    ZunoTransactionHistory: () => require('./PointsHistory').PointsHistory,
  },
} satisfies Area;

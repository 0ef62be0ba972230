import type { Area } from '#/utils/routeTable';

/** The mini market: its catalogue, cart, checkout and orders. */
export const miniMarket: Area = {
  routes: {
    UserDeliveryAddress: () => require('./UserDeliveryAddress').UserDeliveryAddress,
  },
};

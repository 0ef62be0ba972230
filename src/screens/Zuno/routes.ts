import type { Area } from '#/utils/routeTable';

/** The points programme: ads to watch, rewards to redeem. */
export const zuno: Area = {
  routes: {
    ZunoGuestUser: () => require('./GuestUser').GuestUser,
  },
};

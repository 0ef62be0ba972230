import type { Area } from '#/utils/routeTable';

/** Changes of a plan, data add-ons, subscriptions and deals. */
export const plans: Area = {
  routes: {
    addOnDataHistory: () => require('./Data/AddOnHistory').AddOnHistory,
    DataSubscriptionDashboard: () => require('./Data/Subscriptions').Subscriptions,
    ManageDataSubscriptionDashboard: () => require('./Data/ManageSubscription').ManageSubscription,
  },
};

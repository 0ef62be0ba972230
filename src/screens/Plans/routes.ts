import type { Area } from '#/utils/routeTable';

/** Changes of a plan, data add-ons, subscriptions and deals. */
export const plans = {
  routes: {
    addData: () => require('./Data/AddData').AddData,
    addOnDataHistory: () => require('./Data/AddOnHistory').AddOnHistory,
    DataSubscriptionDashboard: () => require('./Data/Subscriptions').Subscriptions,
    DataSubscriptionPackage: () => require('./Data/SubscriptionPacks').SubscriptionPacks,
    ManageDataSubscriptionDashboard: () => require('./Data/ManageSubscription').ManageSubscription,
    OneTimeDeal: () => require('./Data/OneTimeDeals').OneTimeDeals,
    OneTimeDealPurchase: () => require('./Data/OneTimeDealPurchase').OneTimeDealPurchase,
    welcomeDeal: () => require('./Data/WelcomeDeal').WelcomeDeal,
    DataBuffetHistory: () => require('./Data/BuffetHistory').BuffetHistory,
  },
} satisfies Area;

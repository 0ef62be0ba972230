import type { Area } from '#/utils/routeTable';

/** Changes of a plan, data add-ons, subscriptions and deals. */
export const plans: Area = { routes: {} };

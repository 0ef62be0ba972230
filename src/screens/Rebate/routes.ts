import type { Area } from '#/utils/routeTable';

/** The government's data rebate. */
export const rebate: Area = { routes: {} };

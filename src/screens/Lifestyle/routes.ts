import type { Area } from '#/utils/routeTable';

/** Household bills and reloads of other providers. */
export const lifestyle: Area = { routes: {} };

import type { Area } from '#/utils/routeTable';

/** A SIM card brought to life: scan, identity check, result; the student plan, the online store. */
export const ekyc: Area = { routes: {} };

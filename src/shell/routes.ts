import { auth } from '#/screens/Auth/routes';
import { bexaMarket } from '#/screens/BexaMarket/routes';
import { selfCare } from '#/screens/Dashboard/routes';
import { ekyc } from '#/screens/Ekyc/routes';
import { finance } from '#/screens/Finance/routes';
import { information } from '#/screens/Information/routes';
import { line } from '#/screens/Line/routes';
import { miniMarket } from '#/screens/MiniMarket/routes';
import { payment } from '#/screens/Payment/routes';
import { plans } from '#/screens/Plans/routes';
import { rebate } from '#/screens/Rebate/routes';
import { rewards } from '#/screens/Rewards/routes';
import { superApp } from '#/screens/SuperApp/routes';
import { zuno } from '#/screens/Zuno/routes';
import { type Area, type NamesIn, type Routes, stack } from '#/utils/routeTable';

/**
 * The areas of the app, in the order in which a route name is searched. Each has a table of its own
 * screens, whose modules are loaded when they are first opened.
 */
export const areas = {
  superApp,
  selfCare,
  auth,
  payment,
  line,
  plans,
  rewards,
  information,
  miniMarket,
  bexaMarket,
  zuno,
  ekyc,
  rebate,
  finance,
};

const inAll = (part: 'routes' | 'development'): Routes =>
  Object.assign({}, ...Object.values<Area>(areas).map((area) => area[part]));

/** Screens that exist only in a development build. */
export const developmentRoutes = inAll('development');

/** All screens of the app by their route names. */
export const routes = stack({ ...inAll('routes'), ...developmentRoutes });

type Tables = typeof areas;
type Released = { [Name in AreaName]: NamesIn<Tables[Name]['routes']> }[AreaName];
type Unreleased = {
  [Name in AreaName]: Tables[Name] extends { development: infer Table }
    ? NamesIn<Exclude<Table, false>>
    : never;
}[AreaName];

declare global {
  type AreaName = keyof Tables;
  /** The names that a screen may open. */
  type RouteName = Released | Unreleased;
}

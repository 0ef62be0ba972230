/*
 * Finds the function that answers a path. Services come in two kinds: groups, whose functions are
 * addressed by name, and tables of fixed addresses, which are turned into regular expressions
 * once, when the module loads. `findFunction` tries the fixed addresses first and then the groups,
 * and returns undefined if neither fits. Its result also tells which back end must have issued the
 * token, and carries the parameters from the path.
 */
import type { Market } from '#/api/market';
import { BexaApiPaths, LifestylePaths, MarketApiPaths } from '#/config/servicePaths';
import type { Call } from '../service';
import type { SignedOnTo } from '../state';
import { accountService } from './account';
import { bexaMarketService } from './bexa';
import { billingService } from './billing';
import { dashboardService } from './dashboard';
import { dataPlanService } from './dataplan';
import { sentByEkyc } from './ekyc';
import { financeService } from './finance';
import { gameService } from './game';
import { informationService } from './information';
import { lifestyleService } from './lifestyle';
import { lineService } from './line';
import { miniMarketService } from './minimarket';
import { notificationService } from './notification';
import { onlineStoreService } from './onlinestore';
import { paymentService } from './payment';
import { pinService } from './pin';
import { planChangeService } from './planchange';
import { profileService } from './profile';
import { rebateService } from './rebate';
import { rewardService } from './reward';
import { seasonPassService } from './seasonpass';
import { selfcareService } from './selfcare';
import { selfcareProfileService } from './selfcareprofile';
import { sessionService } from './session';
import { signOnService } from './signon';
import { softpinService } from './softpin';
import { superAppService } from './superapp';
import { zunoService } from './zuno';
import { zunoPointService } from './zunopoint';

type Functions = Record<string, (call: Call, request: unknown) => unknown>;

/** Services with addresses of the form `/<group>/<function>`. */
const groups: Record<string, object> = {
  account: accountService,
  billing: billingService,
  dashboard: dashboardService,
  dataplan: dataPlanService,
  ekyc: sentByEkyc,
  finance: financeService,
  game: gameService,
  information: informationService,
  line: lineService,
  notification: notificationService,
  onlinestore: onlineStoreService,
  payment: paymentService,
  pin: pinService,
  planchange: planChangeService,
  rebate: rebateService,
  reward: rewardService,
  selfcare: selfcareService,
  profile: profileService,
  seasonpass: seasonPassService,
  selfcareprofile: selfcareProfileService,
  session: sessionService,
  signon: signOnService,
  softpin: softpinService,
  superapp: superAppService,
  zuno: zunoService,
  zunopoint: zunoPointService,
};

interface Found {
  /**
   * It is called apart from its service, so a service function can't reach its neighbours through
   * `this`.
   */
  run: (call: Call, request: unknown) => unknown;
  /** The back end that issued the caller's token, if it is not the token of a session. */
  signedOnTo?: SignedOnTo;
  /** The parameters that are part of the path. */
  named?: Record<string, string>;
}

/** Services with fixed addresses. The two markets share some, so each market has its own folder. */
const tables: {
  folder: string;
  paths: Record<string, string>;
  functions: object;
  /**
   * Ends up as `signedOnTo`. A table without it expects the token of a session.
   */
  market?: Market;
}[] = [
  {
    folder: 'minimarket/',
    paths: MarketApiPaths,
    functions: miniMarketService,
    market: 'miniMarket',
  },
  {
    folder: 'bexamarket/',
    paths: BexaApiPaths,
    functions: bexaMarketService,
    market: 'bexaMarket',
  },
  { folder: '', paths: LifestylePaths, functions: lifestyleService },
];

const fixed = tables.flatMap(({ folder, paths, functions, market }) =>
  Object.entries(paths).flatMap(([name, path]) => {
    // A path without a function of the same name is left out, so `findFunction` treats it like an
    // address that isn't in the table.
    const run = Object.hasOwn(functions, name) && (functions as Functions)[name];
    if (!run) return [];
    // A parameter covers exactly one path segment: `/items/:id` in the folder `minimarket/` fits
    // `/minimarket/items/7` with the id 7, but not `/minimarket/items/7/8`.
    const pattern = `${folder}${path.replace(/^\//, '')}`.replace(/:(\w+)/g, '(?<$1>[^/]+)');
    return { pattern: new RegExp(`^/${pattern}$`), run, market };
  }),
);

/** Returns the function that answers a path: `/<group>/<function>`, or a fixed address. */
export function findFunction(path: string): Found | undefined {
  // The first match wins, so where two patterns fit the same path, the order of `tables` and of
  // their paths decides.
  for (const { pattern, run, market } of fixed) {
    const found = pattern.exec(path);
    if (!found) continue;
    // Values are decoded after the match, so an escaped slash stays within its parameter: 'a%2Fb'
    // arrives as 'a/b'.
    const named = Object.entries(found.groups ?? {}).map(([name, value]) => [
      name,
      decodeURIComponent(value),
    ]);
    return { run, signedOnTo: market, named: Object.fromEntries(named) };
  }
  // `/ekyc/createProfile` gives 'ekyc' and 'createProfile'. A third part makes the path unknown,
  // but a single slash at the end leaves that part empty and is accepted.
  const [group = '', name = '', rest] = path.slice(1).split('/');
  // `hasOwn` stops a path such as `/constructor/name` from reaching what objects inherit.
  const service = Object.hasOwn(groups, group) && (groups[group] as Functions);
  if (rest || !service || !Object.hasOwn(service, name)) return undefined;
  return { run: service[name]!, signedOnTo: group === 'zunopoint' ? 'pointsEngine' : undefined };
}

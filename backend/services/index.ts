import type { Market } from '#/api/market';
import { BexaApiPaths, LifestylePaths, MarketApiPaths } from '#/config/servicePaths';
import type { Call } from '../service';
import type { SignedOnTo } from '../state';
import { account } from './account';
import { bexa } from './bexa';
import { billing } from './billing';
import { dashboard } from './dashboard';
import { dataplan } from './dataplan';
import { ekyc } from './ekyc';
import { finance } from './finance';
import { game } from './game';
import { information } from './information';
import { lifestyle } from './lifestyle';
import { line } from './line';
import { minimarket } from './minimarket';
import { notification } from './notification';
import { onlinestore } from './onlinestore';
import { payment } from './payment';
import { pin } from './pin';
import { rebate } from './rebate';
import { reward } from './reward';
import { selfcare } from './selfcare';
import { planchange } from './planchange';
import { profile } from './profile';
import { seasonpass } from './seasonpass';
import { selfcareprofile } from './selfcareprofile';
import { session } from './session';
import { signon } from './signon';
import { softpin } from './softpin';
import { superapp } from './superapp';
import { zuno } from './zuno';
import { zunopoint } from './zunopoint';

type Functions = Record<string, (call: Call, request: unknown) => unknown>;

/** Services that form their addresses from the group and the function's name. */
const groups: Record<string, object> = {
  account,
  billing,
  dashboard,
  dataplan,
  ekyc,
  finance,
  game,
  information,
  line,
  notification,
  onlinestore,
  payment,
  pin,
  planchange,
  rebate,
  reward,
  selfcare,
  profile,
  seasonpass,
  selfcareprofile,
  session,
  signon,
  softpin,
  superapp,
  zuno,
  zunopoint,
};

interface Found {
  run: (call: Call, request: unknown) => unknown;
  /** The back end whose sign-on the caller's token is of, if it is not the session's. */
  signedOnTo?: SignedOnTo;
  /** What the path itself says of the request. */
  named?: Record<string, string>;
}

/** Services with fixed addresses; the two markets share some, so each has a folder of its own. */
const tables: {
  folder: string;
  paths: Record<string, string>;
  functions: object;
  market?: Market;
}[] = [
  { folder: 'minimarket/', paths: MarketApiPaths, functions: minimarket, market: 'miniMarket' },
  { folder: 'bexamarket/', paths: BexaApiPaths, functions: bexa, market: 'bexaMarket' },
  { folder: '', paths: LifestylePaths, functions: lifestyle },
];

const fixed = tables.flatMap(({ folder, paths, functions, market }) =>
  Object.entries(paths).flatMap(([name, path]) => {
    const run = Object.hasOwn(functions, name) && (functions as Functions)[name];
    if (!run) return [];
    const pattern = `${folder}${path.replace(/^\//, '')}`.replace(/:(\w+)/g, '(?<$1>[^/]+)');
    return { pattern: new RegExp(`^/${pattern}$`), run, market };
  }),
);

/** The function that answers a path: `/<group>/<function>`, or the words of a fixed address. */
export function findFunction(path: string): Found | undefined {
  for (const { pattern, run, market } of fixed) {
    const found = pattern.exec(path);
    if (!found) continue;
    const named = Object.entries(found.groups ?? {}).map(([name, value]) => [
      name,
      decodeURIComponent(value),
    ]);
    return { run, signedOnTo: market, named: Object.fromEntries(named) };
  }
  const [group = '', name = '', rest] = path.slice(1).split('/');
  const service = Object.hasOwn(groups, group) && (groups[group] as Functions);
  if (rest || !service || !Object.hasOwn(service, name)) return undefined;
  return { run: service[name]!, signedOnTo: group === 'zunopoint' ? 'pointsEngine' : undefined };
}

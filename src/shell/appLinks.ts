import type { SubscriberLine } from '#/api/dashboardApi';
import { isOwnLink } from '#/config/linkScheme';
import { segment } from '#/config/topUpSegments';
import { isSubscriber, ownNumbers, readEntry } from '#/store/selectors';
import type { AppState } from '#/store/store';
import type { Params, Route } from '#/utils/navigationService';
import { decode } from '#/utils/queries';
import { developmentRoutes } from './routes';

/** The screens that a link may open by name and without a sign-in. The release build does not have them. */
export const developmentScreens = Object.entries(developmentRoutes).flatMap(([name, nest]) =>
  typeof nest === 'object' ? [name, ...Object.keys(nest.routes)] : [],
);

/** The number that a link buys data for, when it is not one of the user's lines. */
export interface ForOther {
  addOnFor: string;
}

/**
 * Where a link leads: to a screen, to the session check, or nowhere. "wait": the app has not loaded enough
 * yet. "refused": the link would change a line that isn't the user's.
 */
type Target = Route | ForOther | 'timer' | 'wait' | 'refused' | undefined;
type Segments = Record<string, string>;

const nowhere = () => undefined;
const to = (name: RouteName, params?: Params) => () => ({ name, params });

/**
 * For a link about a line. If it is one of the user's lines, the link waits until the line's profile is
 * loaded.
 */
const ofLine =
  (open: (line: SubscriberLine | undefined, segments: Segments) => Target) =>
  (segments: Segments, state: AppState): Target => {
    const { msisdn = '' } = segments;
    const entry = readEntry(state, msisdn);
    const mayBeOwn = state.root.lineNumbers
      ? ownNumbers(state).includes(msisdn)
      : isSubscriber(state);
    return !entry && mayBeOwn ? 'wait' : open(entry?.data ?? undefined, segments);
  };

export const addOn = (msisdn: string, { addInfo, userType }: SubscriberLine): Route => ({
  name: 'addData',
  params: { accountType: (addInfo?.plan ?? userType) === 'PREPAID', recipient: msisdn, msisdn },
});

/** For a subscription of any number: the service decides whether the user may change it. */
const subscription = (name: RouteName) => ofLine((_, { msisdn }) => ({ name, params: { msisdn } }));

const links: Record<string, (segments: Segments, state: AppState) => Target> = {
  '/test': nowhere,
  '/timer': () => 'timer',
  '/': nowhere,
  '/test/:id': ({ id = '' }) =>
    developmentScreens.includes(id) ? { name: id as RouteName, params: { route: id } } : undefined,
  '/test/:id/details': nowhere,
  '/paybill': to('TopUp', { subRoute: segment.payBill }),
  '/addon/:msisdn': ofLine((line, { msisdn = '' }) =>
    line ? addOn(msisdn, line) : { addOnFor: msisdn },
  ),
  '/sp': to('TopUp', { subRoute: segment.seasonPass }),
  '/plan': to('SelectPackageScreen'),
  // With params, even empty ones, the tab shows its first screen, whatever was left open in it.
  '/linemanagement': to('Line', {}),
  // For a number that is not the user's own, the account of the selected line shows. An account that is
  // already open must not repeat the action of an earlier link, so `action` is cleared.
  '/linemanagement/:msisdn': ofLine((line) => ({
    name: 'lineAccount',
    params: { msisdn: line, action: undefined },
  })),
  '/validity': to('TopUp', { subRoute: segment.validity }),
  '/topup': to('TopUp', { subRoute: segment.topUp }),
  '/datasubscription/:msisdn': subscription('DataSubscriptionDashboard'),
  '/dataunsubscribe/:msisdn': subscription('ManageDataSubscriptionDashboard'),
  '/rewards': to('Reward'),
  // An action, such as a change of plan, must only ever happen to the line in the link.
  '/lineAccount/:action/:msisdn': ofLine((line, { action }) =>
    line ? { name: 'lineAccount', params: { msisdn: line, action } } : 'refused',
  ),
  '/miniMarket': nowhere,
};

const parts = (path: string) => path.split('/').filter(Boolean);

/** The parts of a link's path. Query and fragment are ignored, and so are links of others. */
export const pathOf = (url: string) =>
  isOwnLink(url) ? parts(url.replace(/^[^:]+:|[?#].*/gs, '')) : [];

/** Returns the named segments of the path, or undefined when the path does not match the pattern. */
function match(pattern: string, path: string[]): Segments | undefined {
  const expected = parts(pattern);
  if (expected.length !== path.length) return undefined;
  const segments: Segments = {};
  for (const [at, part] of expected.entries()) {
    if (part.startsWith(':')) segments[part.slice(1)] = decode(path[at]!);
    else if (part !== path[at]) return undefined;
  }
  return segments;
}

/** Returns where a link leads in the current state of the app. */
export function routeOfLink(url: string, state: AppState): Target {
  const path = pathOf(url);
  if (!path.length) return undefined;
  // The screens of a link open on top of the home screen, which loads what they show.
  if (!state.root.fullyLoadedApp) return 'wait';
  for (const [pattern, target] of Object.entries(links)) {
    const segments = match(pattern, path);
    if (segments) return target(segments, state);
  }
  return undefined;
}

import type { SubscriberLine } from '#/api/dashboardApi';
import { isOwnLink } from '#/config/linkScheme';
import { segment } from '#/config/topUpSegments';
import { askAgain } from '#/hooks/useTask';
import { translate } from '#/i18n/i18n';
import { watchLinks } from '#/platform/links';
import { root } from '#/store/actions';
import { readFavourites } from '#/store/favourites';
import { readLine } from '#/store/readLine';
import { isSignedIn, isSubscriber, ownNumbers, readEntry } from '#/store/selectors';
import { storage } from '#/store/storage';
import { type AppState, getStore } from '#/store/store';
import { Refusal } from '#/utils/answers';
import { tellResult } from '#/utils/gameResult';
import { NavigationService, type Params } from '#/utils/navigationService';
import { decode } from '#/utils/queries';
import { wantedScreen } from '#/utils/signInFirst';
import { sameNumber } from '#/utils/values';
import { mayOpen, openFromOutside } from './openFromOutside';
import { developmentRoutes } from './routes';
import { runTimer } from './sessionTimer';

/** The screens that a link may open by name and without a sign-in. The release build does not have them. */
const developmentScreens = Object.entries(developmentRoutes).flatMap(([name, nest]) =>
  typeof nest === 'object' ? [name, ...Object.keys(nest.routes)] : [],
);

interface Route {
  name: RouteName;
  params?: Params;
}

/** The number that a link buys data for, when it is not one of the user's lines. */
interface ForOther {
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

const addOn = (msisdn: string, { addInfo, userType }: SubscriberLine): Route => ({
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
const pathOf = (url: string) => (isOwnLink(url) ? parts(url.replace(/^[^:]+:|[?#].*/gs, '')) : []);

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

/**
 * Opens the add-ons for a favourite number. Any other number is refused at once, because the
 * service would refuse it in the end.
 */
async function openForFavourite({ addOnFor: msisdn }: ForOther) {
  const { dispatch } = getStore()!;
  dispatch(root.updateLoading(true));
  try {
    const favourites = await readFavourites();
    if (!favourites.some(({ SubLineMSISDN }) => sameNumber(SubLineMSISDN, msisdn))) {
      throw new Refusal(translate('NotAmongFavourites'));
    }
    const line = await readLine(msisdn, 'account');
    const { name, params } = addOn(msisdn, line);
    void openFromOutside(name, params);
  } catch (failure) {
    void askAgain(failure, { mayRetry: false, about: 'app' });
  }
  dispatch(root.updateLoading(false));
}

/** How long a link may wait. Later it would interrupt the user. */
const patience = 2 * 60 * 1000;
/** A link, or the screen that a guest signs in for. */
interface Waiting {
  wanted: string | Route;
  since: number;
  /** It waits until the guest has signed in. */
  signIn?: boolean;
}
let waiting: Waiting | undefined;

const signInScreen = 'SuperAppLoginScreen';

/** Whether the link need not wait for a sign-in any more: the user has signed in and is on the home screen. */
function isSignInDone(link: Waiting, state: AppState) {
  if (!isSignedIn(state)) {
    // A sign-in takes time, so the waiting time starts anew. A guest who leaves the
    // sign-in also declines the link.
    link.since = Date.now();
    if (!NavigationService.held()?.isOpen(signInScreen)) waiting = undefined;
    return false;
  }
  // Other screens may follow the sign-in before the home screen shows.
  const isHome = NavigationService.getCurrentRoute()?.routeName === 'HomeSuperApp';
  return isHome && (!!state.root.lineNumbers || !isSubscriber(state));
}

/** Opens the sign-in for a link. A guest who then leaves it gets to the home, which closes what is open now. */
async function signInFor(link: Waiting) {
  const navigator = NavigationService.held();
  // A sign-in in front stays as it is, because a code may just have been sent. The user may also have gone on from
  // there, to activate a SIM card.
  const isOpen = navigator?.isIn('auth') && navigator.isOpen(signInScreen);
  if (!isOpen && !(await mayOpen('SuperMain'))) return;
  waiting = { ...link, signIn: true };
  if (!isOpen) NavigationService.navigate(signInScreen);
}

/** Follows the waiting link as soon as everything that it needs is loaded. */
function followLink() {
  if (!waiting) return;
  const state = getStore()!.getState();
  if (waiting.signIn && !isSignInDone(waiting, state)) return;

  const guest = !isSignedIn(state);
  if (Date.now() - waiting.since > patience) return void (waiting = undefined);
  const link = waiting;
  const { wanted } = link;
  const target = typeof wanted === 'string' ? routeOfLink(wanted, state) : wanted;
  // A guest has no lines to wait for.
  if (target === 'wait' && !(guest && state.root.fullyLoadedApp)) return;
  const isForAll =
    typeof target === 'object' && 'name' in target && developmentScreens.includes(target.name);
  waiting = undefined;
  if (guest && target && target !== 'timer' && !isForAll) void signInFor(link);
  else if (target === 'timer') runTimer();
  else if (target === 'refused') {
    void askAgain(new Refusal(translate('NotYourLine')), { mayRetry: false, about: 'app' });
  } else if (typeof target !== 'object') return;
  else if ('addOnFor' in target) void openForFavourite(target);
  else void openFromOutside(target.name, target.params);
}

export function handleUrl({ url }: { url: string }) {
  // Android also reports the return from a sign-in provider as a link. It must not replace a waiting link.
  if (tellResult(url) || !pathOf(url).length) return;
  waiting = { wanted: url, since: Date.now() };
  followLink();
}

/** Follows links from now on. Returns a function that stops this. */
export function listenToLinks() {
  // After a restart within the app, the phone reports the link of the first launch once more.
  const launch = storage.read('restarted').then(async (restarted) => {
    await storage.remove('restarted');
    return !restarted;
  });
  const waitForSignIn = () => {
    const wanted = wantedScreen.get();
    if (wanted) waiting = { wanted, since: Date.now(), signIn: true };
  };
  const stops = [
    wantedScreen.subscribe(waitForSignIn),
    getStore()!.subscribe(followLink),
    NavigationService.watch(followLink),
    watchLinks((url) => handleUrl({ url }), launch),
  ];
  return () => stops.forEach((stop) => stop());
}

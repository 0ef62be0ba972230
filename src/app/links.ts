import type { SubscriberLine } from '#/api/dashboardApi';
import { findLine } from '#/hooks/findLine';
import { askAgain } from '#/hooks/useTask';
import { watchLinks } from '#/platform/links';
import { root } from '#/store/actions';
import { readFavourites } from '#/store/favourites';
import { currentUser, isSignedIn } from '#/store/selectors';
import { storage } from '#/store/storage';
import { type AppState, getStore } from '#/store/store';
import { Refusal } from '#/utils/answers';
import { tellResult } from '#/utils/gameResult';
import { NavigationService, type Params } from '#/utils/navigationService';
import { decode } from '#/utils/queries';
import { isYes, sameNumber } from '#/utils/values';
import { developmentRoutes } from './routes';
import { runTimer } from './sessionTimer';

const scheme = 'kestreltarvo://';

/** The screens that a link may open by their name. A release build does not hold them. */
const openByName = Object.entries(developmentRoutes).flatMap(([name, nest]) =>
  typeof nest === 'object' ? [name, ...Object.keys(nest.routes)] : [],
);

interface Route {
  name: string;
  params?: Params;
}

/** A purchase for a number that is none of the person's lines. */
interface ForOther {
  msisdn: string;
  open: (msisdn: string, line: SubscriberLine) => Route;
}

/** Where a link leads: to a screen, to the session check, or nowhere; some must wait for the lines. */
type Target = Route | ForOther | 'timer' | 'wait' | undefined;
type Segments = Record<string, string>;

const nowhere = () => undefined;
const to = (name: string, params?: Params) => () => ({ name, params });

/** Someone without a line has none to wait for. */
const isSubscriber = (state: AppState) => {
  const { isTarvoUser } = currentUser(state) ?? {};
  return isTarvoUser === undefined || isYes(isTarvoUser);
};

/** A link about one of the person's lines waits until that line's profile is there. */
const ofLine =
  (open: (line: SubscriberLine | undefined, segments: Segments) => Target) =>
  (segments: Segments, state: AppState): Target => {
    const { lineNumbers, lineNumberProfile } = state.root;
    const isMeant = (number: unknown) => sameNumber(number, segments.msisdn);
    const entry = lineNumberProfile.find(({ data }) => isMeant(data?.msisdn));
    if (!entry && (lineNumbers ? lineNumbers.some(isMeant) : isSubscriber(state))) return 'wait';
    return open(entry?.data ?? undefined, segments);
  };

const purchase = (open: ForOther['open']) =>
  ofLine((line, { msisdn = '' }) => (line ? open(msisdn, line) : { msisdn, open }));

const links: Record<string, (segments: Segments, state: AppState) => Target> = {
  '/test': nowhere,
  '/timer': () => 'timer',
  '/': nowhere,
  '/test/:id': ({ id = '' }) =>
    openByName.includes(id) ? { name: id, params: { route: id } } : undefined,
  '/test/:id/details': nowhere,
  '/paybill': to('TopUp', { subRoute: 0 }),
  '/addon/:msisdn': purchase((msisdn, { addInfo, userType }) => ({
    name: 'addData',
    params: { accountType: (addInfo?.plan ?? userType) === 'PREPAID', recipient: msisdn, msisdn },
  })),
  '/sp': to('TopUp', { subRoute: 3 }),
  '/plan': to('SelectPackageScreen'),
  // With params, if none, the tab shows its first screen, whatever was left open in it.
  '/linemanagement': to('Line', {}),
  // For a number that is not the person's own, the account of the selected line shows. An open
  // account must not repeat the action of an earlier link.
  '/linemanagement/:msisdn': ofLine((line) => ({
    name: 'lineAccount',
    params: { msisdn: line, action: undefined },
  })),
  '/validity': to('TopUp', { subRoute: 4 }),
  '/topup': to('TopUp', { subRoute: 1 }),
  // An open page must not take an own line for the favourite of an earlier link.
  '/datasubscription/:msisdn': purchase((msisdn) => ({
    name: 'DataSubscriptionDashboard',
    params: { msisdn, isFavourite: false },
  })),
  '/dataunsubscribe/:msisdn': purchase((msisdn) => ({
    name: 'ManageDataSubscriptionDashboard',
    params: { msisdn, isFavourite: false },
  })),
  '/rewards': to('Reward'),
  // An action, such as a change of plan, must never fall on another line than the one named.
  '/lineAccount/:action/:msisdn': ofLine(
    (line, { action }) => line && { name: 'lineAccount', params: { msisdn: line, action } },
  ),
  '/miniMarket': nowhere,
};

const parts = (path: string) => path.split('/').filter(Boolean);

/** The values of a pattern's named segments, when the path has its form. */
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

/** Where a link leads in this state of the app. Query and fragment say nothing about it. */
export function routeOfLink(url: string, state: AppState): Target {
  if (!url.startsWith(scheme)) return undefined;
  // The screens that a link opens stand on the home, which loads what they show.
  if (!state.root.fullyLoadedApp) return 'wait';
  const path = parts(url.slice(scheme.length).replace(/[?#].*/s, ''));
  for (const [pattern, target] of Object.entries(links)) {
    const segments = match(pattern, path);
    if (segments) return target(segments, state);
  }
  return undefined;
}

/** Opens a purchase for a favourite. Any other number is refused at once, as the service would in the end. */
async function openForFavourite({ msisdn, open }: ForOther) {
  const { dispatch } = getStore()!;
  dispatch(root.updateLoading(true));
  try {
    const favourites = await readFavourites();
    if (!favourites.some(({ SubLineMSISDN }) => sameNumber(SubLineMSISDN, msisdn))) {
      throw new Refusal('This number does not belong to your account.');
    }
    const line = await findLine(msisdn, null);
    const { name, params } = open(msisdn, line);
    NavigationService.navigate(name, { ...params, isFavourite: true, prepaidData: { data: line } });
  } catch (failure) {
    void askAgain(failure, false);
  }
  dispatch(root.updateLoading(false));
}

/** How long a link may wait: later it would tear the person out of what they do. */
const patience = 2 * 60 * 1000;
/** `signIn`: the link waits for a guest who signs in. */
let waiting: { url: string; since: number; signIn?: boolean } | undefined;

const signInScreen = 'SuperAppLoginScreen';

/** Follows the link that waits, as soon as what it needs is there. */
function followLink() {
  if (!waiting) return;
  const state = getStore()!.getState();
  const guest = !isSignedIn(state);
  if (waiting.signIn) {
    if (guest) {
      // A sign-in takes its time. A guest who leaves it has declined the link, too.
      waiting.since = Date.now();
      if (!NavigationService.held()?.isOpen(signInScreen)) waiting = undefined;
      return;
    }
    // The sign-in has places of its own to go before the home shows.
    if (NavigationService.getCurrentRoute()?.routeName !== 'HomeSuperApp') return;
    if (!state.root.lineNumbers && isSubscriber(state)) return;
  }
  const inTime = Date.now() - waiting.since < patience;
  const target = inTime ? routeOfLink(waiting.url, state) : undefined;
  // The lines that it waits for never come to a guest.
  if (target === 'wait' && !(guest && state.root.fullyLoadedApp)) return;
  const isForAll =
    typeof target === 'object' && 'name' in target && openByName.includes(target.name);
  if (guest && target && target !== 'timer' && !isForAll) {
    waiting.signIn = true;
    // A sign-in that is under way goes on, with the code that has just been sent.
    if (!NavigationService.held()?.isOpen(signInScreen)) NavigationService.navigate(signInScreen);
    return;
  }
  waiting = undefined;
  if (target === 'timer') runTimer();
  else if (typeof target !== 'object') return;
  else if ('open' in target) void openForFavourite(target);
  else NavigationService.navigate(target.name, target.params);
}

export function handleUrl({ url }: { url: string }) {
  // Android also reports the way back from a sign-in provider, which must not take a waiting link's place.
  if (tellResult(url) || !/^kestreltarvo:\/\/\/*[^/?#]/.test(url)) return;
  waiting = { url, since: Date.now() };
  followLink();
}

/** Returns a function that stops it. */
export function listenToLinks() {
  // After a restart within the app the phone names the link once more that launched it.
  const launch = storage.read('restarted').then(async (restarted) => {
    await storage.remove('restarted');
    return !restarted;
  });
  const stops = [
    getStore()!.subscribe(followLink),
    NavigationService.watch(followLink),
    watchLinks((url) => handleUrl({ url }), launch),
  ];
  return () => stops.forEach((stop) => stop());
}

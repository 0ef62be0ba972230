import { askAgain } from '#/hooks/askAgain';
import { translate } from '#/i18n/i18n';
import { watchLinks } from '#/platform/links';
import { root } from '#/store/actions';
import { readFavourites } from '#/store/favourites';
import { readLine } from '#/store/readLine';
import { isSignedIn, isSubscriber } from '#/store/selectors';
import { storage } from '#/store/storage';
import { type AppState, getStore } from '#/store/store';
import { Refusal } from '#/utils/answers';
import { tellResult } from '#/utils/gameResult';
import { NavigationService, type Route } from '#/utils/navigationService';
import { wantedScreen } from '#/utils/signInFirst';
import { sameNumber } from '#/utils/values';
import { addOn, developmentScreens, type ForOther, pathOf, routeOfLink } from './appLinks';
import { mayOpen, openFromOutside } from './openFromOutside';
import { runTimer } from './sessionTimer';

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

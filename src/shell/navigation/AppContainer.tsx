import {
  CommonActions,
  createNavigationContainerRef,
  NavigationContainer,
} from '@react-navigation/native';

import { type Navigator, NavigationService, type Params } from '#/utils/navigationService';
import { type Nest, nestOf } from '#/utils/routeTable';
import { areas, routes } from '../routes';
import { drawNest } from './drawNest';
import {
  closeCovered,
  currentEntry,
  entriesIn,
  frontEntries,
  openRoute,
  pushRoute,
  type State,
  stepBack,
} from './openRoute';
import { preloadAround } from './preloadScreens';

declare global {
  /** Opens any screen by its name from the console, in a development build: `openRoute('PIN')`. */
  var openRoute: typeof NavigationService.navigate | undefined;
}

const container = createNavigationContainerRef();
const Root = drawNest(routes);

const includes = (nest: Nest, state: State, screen: string): boolean =>
  state.routes.some(({ key, name, state: inner }) => {
    if (key === screen || name === screen) return true;
    const within = nestOf(nest, name);
    // On a phone, a navigator that has just opened has no state yet. It shows its first screen.
    return !!within && (inner ? includes(within, inner, screen) : within.initial === screen);
  });

const home: RouteName = 'SuperMain';
/** Whether the way back from an area that has just opened closes everything above the app's home. */
function leadsHome(area = '') {
  const nest = nestOf(routes, area);
  return nest?.kind === 'tabs' && nest.leadsHome;
}

const rootEntry = () => (container.getRootState() as State).routes.at(-1)!;

/** Finds the next navigation state, then lets the library draw it. */
const request =
  (find: typeof openRoute): Navigator['open'] =>
  (name, params, from) => {
    if (!container.isReady()) return undefined;
    const next = find(routes, container.getRootState() as State, from, name, params);
    if (!next) return undefined;
    container.dispatch(CommonActions.reset(next as never));
    return currentEntry(next).key;
  };

const navigator: Navigator = {
  open: request(openRoute),
  push: request(pushRoute),
  closedBy(name, params) {
    if (!container.isReady()) return [];
    const state = container.getRootState() as State;
    const next = openRoute(routes, state, undefined, name, params);
    const area = next?.routes.at(-1)?.name;
    const isOpen = state.routes.some((entry) => entry.name === area);
    const after = isOpen || !leadsHome(area) ? next : openRoute(routes, state, undefined, home);
    const left = after && entriesIn(after).map(({ key }) => key);
    return entriesIn(state).flatMap((open) => (!left || left.includes(open.key) ? [] : open.name));
  },
  back(from, steps = 1) {
    if (!container.isReady()) return;
    const state = container.getRootState() as State;
    if (from && steps > 1) {
      return container.dispatch(CommonActions.reset(stepBack(state, from, steps) as never));
    }
    // The screen may ask late: another one may cover it already, or it may have closed.
    if (from && from !== currentEntry(state).key) {
      container.dispatch(CommonActions.reset(closeCovered(state, from) as never));
    } else if (container.canGoBack()) container.goBack();
  },
  current() {
    if (!container.isReady()) return undefined;
    const entries = frontEntries(container.getRootState() as State);
    const { name, key = '', params = {} } = entries.pop()!;
    const around = entries.flatMap((entry) => entry.key ?? []);
    return { routeName: name as RouteName, key, params: params as Params, around };
  },
  isIn: (area) => container.isReady() && Object.hasOwn(areas[area].routes, rootEntry().name),
  leave(area) {
    if (!container.isReady()) return;
    const { routes: own } = areas[area];
    const { routes: entries } = container.getRootState() as State;
    const left = entries.filter(({ name }) => !Object.hasOwn(own, name));
    container.dispatch(CommonActions.reset({ routes: left, index: left.length - 1 } as never));
  },
  isOpen: (screen) => includes(routes, container.getRootState() as State, screen),
};

interface Props {
  /** Called after every change of the navigation state. */
  onChange?: () => void;
}

/** Keeps the navigation state and draws the whole tree of screens. */
export const AppContainer = ({ onChange }: Props) => (
  <NavigationContainer
    ref={container}
    onReady={() => {
      NavigationService.setNavigator(navigator);
      if (__DEV__) globalThis.openRoute = NavigationService.navigate;
      preloadAround(navigator.current()?.routeName);
      onChange?.();
    }}
    onStateChange={() => {
      NavigationService.changed();
      preloadAround(navigator.current()?.routeName);
      onChange?.();
    }}
    documentTitle={{ enabled: false }}
  >
    <Root />
  </NavigationContainer>
);

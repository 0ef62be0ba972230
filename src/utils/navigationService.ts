export type Params = Record<string, unknown>;

/** A screen to open. */
export interface Route {
  name: RouteName;
  params?: Params;
}

/** The route on screen, for code outside the screens. */
export interface CurrentRoute {
  routeName: RouteName;
  key: string;
  params: Params;
  /** The keys of the navigators around it. */
  around: string[];
}

/** What the app container can do. `from` is the key of the calling screen. */
export interface Navigator {
  /** Opens a route by name. Returns the key of the screen that then shows, or undefined when there is none. */
  open(name: RouteName, params?: Params, from?: string): string | undefined;
  push(name: RouteName, params?: Params, from?: string): string | undefined;
  /** The names of the open screens that would close if this route opened, or on the way back from it. */
  closedBy(name: RouteName, params?: Params): string[];
  /** Closes the screen with this key or route name. With a key and more `steps`, also the screens below it. */
  back(from?: string, steps?: number): void;
  current(): CurrentRoute | undefined;
  /** Takes a key or a route name. */
  isOpen(screen: string): boolean;
  /** Whether the screen in front belongs to an area, such as a market. */
  isIn(area: AreaName): boolean;
  /** Closes all open screens of an area. */
  leave(area: AreaName): void;
}

let navigator: Navigator | undefined;
const awaited = new Map<string, () => void>();
const watchers = new Set<() => void>();

/** Navigation by route name from outside the screens: links, push messages, effects. */
export const NavigationService = {
  setNavigator(held: Navigator | null | undefined) {
    navigator = held ?? navigator;
  },
  navigate(routeName: RouteName, params?: Params) {
    if (routeName) navigator?.open(routeName, params);
  },
  goBack: () => navigator?.back(),
  getCurrentRoute: () => navigator?.current(),

  /** The navigator itself, for hooks that act for a screen. */
  held: () => navigator,
  /** Calls `run` when the screen has closed, for whatever reason. */
  whenClosed: (key: string, run: () => void) => void awaited.set(key, run),
  /** Calls `run` after every change. Returns a function that stops it. */
  watch(run: () => void) {
    watchers.add(run);
    return () => void watchers.delete(run);
  },
  /** The container calls this after every change. */
  changed() {
    watchers.forEach((run) => run());
    for (const [key, run] of awaited) {
      if (navigator?.isOpen(key)) continue;
      awaited.delete(key);
      // A screen may close first and return its result right after that, so wait one tick.
      setTimeout(run, 0);
    }
  },
};

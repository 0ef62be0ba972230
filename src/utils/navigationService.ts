export type Params = Record<string, unknown>;

/** The route on screen, as code outside the screens sees it. */
export interface CurrentRoute {
  routeName: string;
  key: string;
  params: Params;
}

/** What the app container offers; `from` is the key of the screen that asks. */
export interface Navigator {
  /** Resolves the route name and gives the key of the entry that now shows, if any does. */
  open(name: string, params?: Params, from?: string): string | undefined;
  push(name: string, params?: Params, from?: string): string | undefined;
  /** Closes the screen, and with more steps those below it, too. */
  back(from?: string, steps?: number): void;
  current(): CurrentRoute | undefined;
  /** By key or by route name. */
  isOpen(screen: string): boolean;
  /** Whether the screen in front belongs to a place of the app, such as a market. */
  isIn(area: string): boolean;
  /** Closes all that is open of a place. */
  leave(area: string): void;
}

let navigator: Navigator | undefined;
const awaited = new Map<string, () => void>();
const watchers = new Set<() => void>();

/** Navigation by route name from outside the screens: links, push messages, effects. */
export const NavigationService = {
  setNavigator(held: Navigator | null | undefined) {
    navigator = held ?? navigator;
  },
  navigate(routeName: string, params?: Params) {
    if (routeName) navigator?.open(routeName, params);
  },
  goBack: () => navigator?.back(),
  getCurrentRoute: () => navigator?.current(),

  /** The navigator itself, for the hooks that ask on behalf of a screen. */
  held: () => navigator,
  /** Runs once the screen has gone, whichever way it went. */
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
      // A screen may close first and hand its result over in the same turn.
      setTimeout(run, 0);
    }
  },
};

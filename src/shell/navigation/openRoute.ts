import type { Params } from '#/utils/navigationService';
import { holds, type Nest, nestOf } from '#/utils/routeTable';

export interface Entry {
  key?: string;
  name: string;
  params?: object;
  state?: State;
}

/** The state of the navigation library. Parts that are not drawn yet may lack the optional fields. */
export interface State {
  routes: Entry[];
  index?: number;
  history?: unknown[];
}

/** One navigator on the path from the root to a screen. `at` is the entry through which the path goes on. */
interface Level {
  nest: Nest;
  state: State;
  at: number;
}

let keys = 0;
const newKey = (name: string) => `${name}-${Date.now().toString(36)}-${keys++}`;

const focused = (state: State) => state.index ?? state.routes.length - 1;
const merge = (entry: Entry, params?: Params): Entry =>
  params ? { ...entry, params: { ...entry.params, ...params } } : entry;

const keyed = (name: string, params?: Params): Entry => ({
  key: newKey(name),
  name,
  ...(params && { params }),
});

/** The state of a navigator that has not been shown yet: it is at its first route. */
const initialState = (nest: Nest, params?: Params): State =>
  nest.kind === 'tabs'
    ? {
        routes: Object.keys(nest.routes).map((name) =>
          keyed(name, name === nest.initial ? params : undefined),
        ),
        index: Object.keys(nest.routes).indexOf(nest.initial),
      }
    : { routes: [keyed(nest.initial, params)] };

/** The library has no state yet for a navigator that has just opened. It is then made from the entry's params. */
const stateOf = ({ state, params }: Entry, inner: Nest) =>
  state ?? initialState(inner, params as Params | undefined);

/** Returns the path from the root to the screen with this key, or to the focused screen. */
function pathTo(nest: Nest, state: State, key?: string): Level[] | undefined {
  const entries = key ? state.routes.keys() : [focused(state)];
  for (const at of entries) {
    const entry = state.routes[at]!;
    const inner = nestOf(nest, entry.name);
    if (key && entry.key === key) return [{ nest, state, at }];
    if (inner && (entry.state || !key)) {
      const rest = pathTo(inner, stateOf(entry, inner), key);
      if (rest) return [{ nest, state, at }, ...rest];
    } else if (!key) {
      return [{ nest, state, at }];
    }
  }
  return undefined;
}

/** Returns the path to the first navigator whose own table has the name, searched from the root inward. */
function findNested(nest: Nest, state: State, name: string): Level[] | undefined {
  const order = [...state.routes.keys()];
  if (nest.kind === 'stack') order.reverse();
  for (const at of order) {
    const entry = state.routes[at]!;
    const inner = nestOf(nest, entry.name);
    if (!inner) continue;
    const innerState = stateOf(entry, inner);
    const here = { nest, state, at };
    if (holds(inner, name))
      return [here, { nest: inner, state: innerState, at: focused(innerState) }];
    const deeper = findNested(inner, innerState, name);
    if (deeper) return [here, ...deeper];
  }
  return undefined;
}

function focusTab(nest: Nest, state: State, at: number, entry: Entry): State {
  const routes = state.routes.map((route, index) => (index === at ? entry : route));
  // Going back from another tab opens the first tab.
  const first = routes.find((route) => route.name === nest.initial);
  const history = [first, entry]
    .filter((route, index, both) => route?.key && both.indexOf(route) === index)
    .map((route) => ({ type: 'route', key: route!.key }));
  return { ...state, routes, index: at, history };
}

const truncate = (state: State, at: number, entry: Entry): State => ({
  ...state,
  routes: [...state.routes.slice(0, at), entry],
  index: at,
});

const append = (state: State, entry: Entry): State => ({
  ...state,
  routes: [...state.routes, { ...entry, key: entry.key ?? newKey(entry.name) }],
  index: state.routes.length,
});

/** Makes a new entry. If it is a navigator, the navigator's first screen gets the params, too. */
function newEntry(nest: Nest, name: string, params?: Params): Entry {
  const inner = nestOf(nest, name);
  return { name, params, ...(inner && { state: initialState(inner, params) }) };
}

/** Whether one of these params has another value than in the entry. */
const asksForOther = ({ params: own }: Entry, params: Params) =>
  Object.entries(params).some(([name, value]) => {
    const known = (own as Params | undefined)?.[name];
    return typeof value === 'function'
      ? known !== value
      : JSON.stringify(known) !== JSON.stringify(value);
  });

/** Closes the screens above the first one of a stack. */
const atFirst = (entry: Entry): Entry =>
  entry.state ? { ...entry, state: truncate(entry.state, 0, entry.state.routes[0]!) } : entry;

/**
 * Shows a route in the navigator whose own table has its name. If the screen is already open, this returns
 * to it; with other params a new screen replaces it. A tab with params shows its first screen.
 */
function take({ nest, state }: Level, name: string, params?: Params): State {
  const at = state.routes.findLastIndex((route) => route.name === name);
  if (at < 0) return append(state, newEntry(nest, name, params));

  const open = state.routes[at]!;
  const entry = merge(open, params);
  const returned = params && nestOf(nest, name)?.kind === 'stack' ? atFirst(entry) : entry;
  if (nest.kind === 'tabs') return focusTab(nest, state, at, returned);
  if (!params || !asksForOther(open, params)) return truncate(state, at, returned);
  const anew = newEntry(nest, name, entry.params as Params);
  return truncate(state, at, { ...anew, key: newKey(name) });
}

/** Puts a changed navigator back into the navigators around it, and brings it to the front in each of them. */
const rebuild = (outer: Level[], changed: State) =>
  outer.reduceRight((state, { nest, state: around, at }) => {
    const entry = { ...around.routes[at]!, state };
    return nest.kind === 'tabs' ? focusTab(nest, around, at, entry) : truncate(around, at, entry);
  }, changed);

/**
 * Returns the state of a new navigator that opens with this route, which may also be in an
 * inner navigator. In a tab, the tab's first screen is below the route. Elsewhere, going back
 * leads to where the user came from.
 */
function enter(nest: Nest, name: string, params?: Params, inTab = false): State | undefined {
  if (holds(nest, name)) {
    if (nest.kind === 'stack' && !inTab)
      return { routes: [{ key: newKey(name), ...newEntry(nest, name, params) }] };
    const start = initialState(nest);
    return take({ nest, state: start, at: focused(start) }, name, params);
  }
  for (const route of Object.keys(nest.routes)) {
    const inner = nestOf(nest, route);
    const state = inner && enter(inner, name, params, nest.kind === 'tabs');
    if (state) {
      const start = initialState(nest);
      const at = start.routes.findIndex((entry) => entry.name === route);
      return nest.kind === 'tabs'
        ? focusTab(nest, start, at, { name: route, state })
        : append(start, { name: route, state });
    }
  }
  return undefined;
}

/**
 * Returns the navigation state after a request for a route. The name is searched first in the
 * navigators around the caller, from the innermost outward, and then in the others that are open, from
 * the root inward. If none has it, a stack around the caller opens a new navigator that does. Returns
 * undefined for an unknown name.
 */
export function openRoute(
  tree: Nest,
  state: State,
  from: string | undefined,
  name: string,
  params?: Params,
): State | undefined {
  const path = (from && pathTo(tree, state, from)) || pathTo(tree, state)!;

  const around = path.findLastIndex((level) => holds(level.nest, name));
  if (around >= 0) return rebuild(path.slice(0, around), take(path[around]!, name, params));

  const open = findNested(tree, state, name);
  if (open) return rebuild(open.slice(0, -1), take(open.at(-1)!, name, params));

  return openOver(path, name, params);
}

/** Opens a new navigator that has the name, in a stack around the caller. */
function openOver(path: Level[], name: string, params?: Params, onlyStacks = false) {
  for (let depth = path.length - 1; depth >= 0; depth--) {
    const { nest, state } = path[depth]!;
    if (nest.kind !== 'stack') continue;
    for (const route of Object.keys(nest.routes)) {
      const inner = nestOf(nest, route);
      if (!inner || (onlyStacks && inner.kind !== 'stack')) continue;
      const entered = enter(inner, name, params);
      if (entered) {
        return rebuild(path.slice(0, depth), append(state, { name: route, state: entered }));
      }
    }
  }
  return undefined;
}

/**
 * Puts a new entry on top of the innermost stack that has the name, even when the route is already open. If
 * no stack around the caller has it, the screen opens on top of the caller, in a new stack.
 */
export function pushRoute(
  tree: Nest,
  state: State,
  from: string | undefined,
  name: string,
  params?: Params,
): State | undefined {
  const path = (from && pathTo(tree, state, from)) || pathTo(tree, state)!;
  const at = path.findLastIndex(({ nest }) => nest.kind === 'stack' && holds(nest, name));
  if (at < 0) return openOver(path, name, params, true);
  const { nest, state: stackState } = path[at]!;
  return rebuild(path.slice(0, at), append(stackState, newEntry(nest, name, params)));
}

const is = ({ key, name }: Entry, screen: string) => key === screen || name === screen;

/**
 * Returns the state without an entry that others cover, found by its key or name. A navigator that had only this entry
 * is removed, too. An entry that has already closed changes nothing.
 */
export function closeCovered(state: State, screen: string): State {
  const at = state.routes.findIndex((entry) => is(entry, screen) || holdsOnly(entry.state, screen));
  if (at < 0) {
    const routes = state.routes.map((entry) =>
      entry.state ? { ...entry, state: closeCovered(entry.state, screen) } : entry,
    );
    return { ...state, routes };
  }
  if (state.routes.length === 1) return state;
  const index = focused(state);
  const routes = state.routes.filter((_, other) => other !== at);
  return { ...state, routes, index: at <= index ? index - 1 : index };
}

/**
 * Returns the state without this entry and the ones right below it, `steps` in all. The first entry always
 * stays.
 */
export function stepBack(state: State, key: string, steps: number): State {
  const at = state.routes.findIndex((entry) => entry.key === key);
  if (at < 0) {
    const routes = state.routes.map((entry) =>
      entry.state ? { ...entry, state: stepBack(entry.state, key, steps) } : entry,
    );
    return { ...state, routes };
  }
  const left = Math.max(1, at + 1 - steps);
  const routes = state.routes.filter((_, other) => other < left || other > at);
  return { ...state, routes, index: routes.length - 1 };
}

const holdsOnly = (state: State | undefined, screen: string): boolean =>
  state?.routes.length === 1 &&
  (is(state.routes[0]!, screen) || holdsOnly(state.routes[0]!.state, screen));

/** All open entries, with those of inner navigators. */
export const entriesIn = (state: State): Entry[] =>
  state.routes.flatMap((entry) => [entry, ...(entry.state ? entriesIn(entry.state) : [])]);

/** The entry on screen, after those of the navigators around it. */
export function frontEntries(state: State): Entry[] {
  const entry = state.routes[focused(state)]!;
  return [entry, ...(entry.state ? frontEntries(entry.state) : [])];
}

/** The entry on screen: the focused one of the innermost navigator. */
export const currentEntry = (state: State) => frontEntries(state).at(-1)!;

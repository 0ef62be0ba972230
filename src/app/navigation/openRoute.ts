import type { Params } from '#/utils/navigationService';
import { holds, type Nest, nestOf } from '#/utils/routeTable';

export interface Entry {
  key?: string;
  name: string;
  params?: object;
  state?: State;
}

/** The navigation library's state; a part that it has not drawn yet may lack the details. */
export interface State {
  routes: Entry[];
  index?: number;
  history?: unknown[];
}

/** One navigator on the way from the root inward, and the entry through which the way goes on. */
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

/** A navigator that has not been shown yet stands at its first route. */
const initialState = (nest: Nest, params?: Params): State =>
  nest.kind === 'tabs'
    ? {
        routes: Object.keys(nest.routes).map((name) =>
          keyed(name, name === nest.initial ? params : undefined),
        ),
        index: Object.keys(nest.routes).indexOf(nest.initial),
      }
    : { routes: [keyed(nest.initial, params)] };

/** The library has none yet for a navigator that opened a moment ago; what it was opened with still counts. */
const stateOf = ({ state, params }: Entry, inner: Nest) =>
  state ?? initialState(inner, params as Params | undefined);

/** The way from the root to the screen with this key, or to the focused one. */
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

/** The way to the first navigator, from the root inward, whose own table holds the name. */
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
  // Going back from another tab leads to the first one.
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

/** A new entry; its params also reach the first screen of the navigator that it holds. */
function newEntry(nest: Nest, name: string, params?: Params): Entry {
  const inner = nestOf(nest, name);
  return { name, params, ...(inner && { state: initialState(inner, params) }) };
}

/** Whether one of these params has another value than the entry was opened with. */
const asksForOther = ({ params: own }: Entry, params: Params) =>
  Object.entries(params).some(([name, value]) => {
    const known = (own as Params | undefined)?.[name];
    return typeof value === 'function'
      ? known !== value
      : JSON.stringify(known) !== JSON.stringify(value);
  });

/** Closes what lies above the first screen of a stack. */
const atFirst = (entry: Entry): Entry =>
  entry.state ? { ...entry, state: truncate(entry.state, 0, entry.state.routes[0]!) } : entry;

/**
 * The navigator whose own table holds the name shows it. A screen that is open already is returned to; one
 * that is asked for with other params begins anew in its place. A tab with params shows its first screen.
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

/** Puts a changed navigator back into those around it, each focusing the way that leads to it. */
const rebuild = (outer: Level[], changed: State) =>
  outer.reduceRight((state, { nest, state: around, at }) => {
    const entry = { ...around.routes[at]!, state };
    return nest.kind === 'tabs' ? focusTab(nest, around, at, entry) : truncate(around, at, entry);
  }, changed);

/**
 * The state of a navigator that opens on a name that it, or one inside it, holds. In a tab the first
 * screen lies below; elsewhere the way back leads to where the person came from.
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
 * Where a request for a route name leads. The navigators around the caller are asked first, from
 * the innermost outward; then those that are open elsewhere, from the root inward; then a stack
 * around the caller opens a navigator that holds the name. A name that nobody holds changes nothing.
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

/** A stack around the caller opens a navigator that holds the name. */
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
 * A new entry on top of the innermost stack that holds the name, even when one is open already. Where none
 * around the caller does, the screen opens over the caller in a stack of its own.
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

/**
 * The state without one entry that others cover. A navigator that held nothing else goes with it. An
 * entry that is no longer there changes nothing.
 */
export function closeCovered(state: State, key: string): State {
  const at = state.routes.findIndex((entry) => entry.key === key || holdsOnly(entry.state, key));
  if (at < 0) {
    const routes = state.routes.map((entry) =>
      entry.state ? { ...entry, state: closeCovered(entry.state, key) } : entry,
    );
    return { ...state, routes };
  }
  if (state.routes.length === 1) return state;
  const index = focused(state);
  const routes = state.routes.filter((_, other) => other !== at);
  return { ...state, routes, index: at <= index ? index - 1 : index };
}

/** The state without this entry and those right below it, as many in all; the first one stays. */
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

const holdsOnly = (state: State | undefined, key: string): boolean =>
  state?.routes.length === 1 &&
  (state.routes[0]!.key === key || holdsOnly(state.routes[0]!.state, key));

/** The entry on screen: the focused one of the innermost navigator. */
export function currentEntry(state: State): Entry {
  const entry = state.routes[focused(state)]!;
  return entry.state ? currentEntry(entry.state) : entry;
}

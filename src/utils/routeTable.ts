import type { ComponentType } from 'react';

import type { IconName } from '#/images/icons';

/** Returns a screen's component. Its module is loaded when the screen is first opened. */
export interface ScreenLoader {
  (): ComponentType;
  /** The screen slides in from the bottom. */
  rises?: true;
}

export const rising = (load: ScreenLoader) => Object.assign(load, { rises: true as const });

export interface Stack {
  kind: 'stack';
  routes: Routes;
  /** The first route of the table by default. */
  initial: string;
  modal?: boolean;
}

/** Whether the tab bar is visible, and whether a swipe opens the next tab. */
export interface Bar {
  shown: boolean;
  swipe: boolean;
}

export interface Tab {
  content: ScreenLoader | Stack;
  /** The same in every language. */
  label: string;
  icon: IconName;
  /** The icon shows the number of products in the mini market's cart. */
  countsCart?: true;
  /** Route names. When one of them is the tab's second screen, the bar is hidden and swiping is off. */
  hides?: readonly string[];
  /** `first`: the bar on the tab's first screen. `above`: the bar on any other second screen. */
  first?: Bar;
  above?: Bar;
}

export interface Tabs {
  kind: 'tabs';
  routes: Record<string, Tab>;
  initial: string;
  /** The look of the tab bar. */
  look: 'superApp' | 'selfCare' | 'kestrelMarket' | 'bexaMarket';
  /** Allows swiping between tabs that have a single screen. */
  swipe: boolean;
  /** The way back from the first tab leads to the app's home, not to where the user came from. */
  leadsHome?: true;
}

export type Nest = Stack | Tabs;
export type Routes = Record<string, ScreenLoader | Nest>;

export const stack = <Own extends Routes>(
  routes: Own,
  options: Partial<Omit<Stack, 'routes'>> = {},
): Omit<Stack, 'routes'> & { routes: Own } => ({
  kind: 'stack',
  routes,
  initial: Object.keys(routes)[0]!,
  ...options,
});

export const tabs = <Own extends Record<string, Tab>>(
  routes: Own,
  options: Pick<Tabs, 'look' | 'swipe'> & Partial<Omit<Tabs, 'routes'>>,
): Omit<Tabs, 'routes'> & { routes: Own } => ({
  kind: 'tabs',
  routes,
  initial: Object.keys(routes)[0]!,
  ...options,
});

/** The navigator inside a route, or undefined. */
export function nestOf(nest: Nest, name: string): Nest | undefined {
  const route = nest.kind === 'tabs' ? nest.routes[name]?.content : nest.routes[name];
  return typeof route === 'object' ? route : undefined;
}

/** All screens of a table with their route names, also those in its inner navigators. */
export function screensOf(nest: Nest): [string, ScreenLoader][] {
  return Object.entries(nest.routes).flatMap(([name, route]) => {
    const inner = nestOf(nest, name);
    if (inner) return screensOf(inner);
    return [[name, ('content' in route ? route.content : route) as ScreenLoader]];
  });
}

export const holds = (nest: Nest, name: string) => Object.hasOwn(nest.routes, name);

/** An area of the app that a customer would name. Its table is beside its screens. */
export interface Area {
  /** The routes that the root stack gets from this area. */
  routes: Routes;
  /**
   * Routes that are not in the released app. In a development build the link `/test/<route>` opens them.
   * `__DEV__ &&` before the table keeps their code out of the release.
   */
  development?: Routes | false;
}

/** All route names of a table, also those in its inner navigators. */
export type NamesIn<Table> = {
  [Name in keyof Table & string]:
    | Name
    | (Table[Name] extends { routes: infer Inner }
        ? NamesIn<Inner>
        : Table[Name] extends { content: { routes: infer Inner } }
          ? NamesIn<Inner>
          : never);
}[keyof Table & string];

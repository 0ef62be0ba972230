import type { ComponentType } from 'react';

import type { IconName } from '#/images/icons';

/** A screen's module is loaded when the screen is first opened. */
export type Screen = () => ComponentType;

export interface Stack {
  kind: 'stack';
  routes: Routes;
  /** The first route of the table, unless it says otherwise. */
  initial: string;
  modal?: boolean;
}

/** Whether the tab bar shows, and whether a swipe leads to the next tab. */
export interface Bar {
  shown: boolean;
  swipe: boolean;
}

export interface Tab {
  content: Screen | Stack;
  /** Fixed, the same in every language. */
  label: string;
  icon: IconName;
  /** The icon counts what lies in the mini market's cart. */
  countsCart?: true;
  /** With a second screen of these names the bar is hidden and swiping is off. */
  hides?: readonly string[];
  /** The bar at the tab's first screen, and with any other second screen. */
  first?: Bar;
  above?: Bar;
}

export interface Tabs {
  kind: 'tabs';
  routes: Record<string, Tab>;
  initial: string;
  /** The look of the tab bar. */
  look: 'superApp' | 'selfCare' | 'kestrelMarket' | 'bexaMarket';
  /** Swiping between tabs whose content is a single screen. */
  swipe: boolean;
}

export type Nest = Stack | Tabs;
export type Routes = Record<string, Screen | Nest>;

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

/** The navigator that a route holds, if it holds one. */
export function nestOf(nest: Nest, name: string): Nest | undefined {
  const route = nest.kind === 'tabs' ? nest.routes[name]?.content : nest.routes[name];
  return typeof route === 'object' ? route : undefined;
}

/** Every screen of a table by its route name, also those inside its navigators. */
export function screensOf(nest: Nest): [string, Screen][] {
  return Object.entries(nest.routes).flatMap(([name, route]) => {
    const inner = nestOf(nest, name);
    if (inner) return screensOf(inner);
    return [[name, ('content' in route ? route.content : route) as Screen]];
  });
}

export const holds = (nest: Nest, name: string) => Object.hasOwn(nest.routes, name);

/** A place in the app that a customer would name; its table lies beside its screens. */
export interface Area {
  /** What the root stack holds of it. */
  routes: Routes;
  /** What no navigator of the released app holds; in a development build the link `/test/<route>` leads there. */
  development?: Routes;
}

/** Every route name that a table holds, also inside its navigators. */
export type NamesIn<Table> = {
  [Name in keyof Table & string]:
    | Name
    | (Table[Name] extends { routes: infer Inner }
        ? NamesIn<Inner>
        : Table[Name] extends { content: { routes: infer Inner } }
          ? NamesIn<Inner>
          : never);
}[keyof Table & string];

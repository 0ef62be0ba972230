import type { Bar, Tabs } from '#/utils/routeTable';
import type { Entry } from './openRoute';

const hidden: Bar = { shown: false, swipe: false };

/**
 * Whether the tab bar shows and swiping works while this tab is in front. This depends only on the second
 * screen of the tab's stack, not on the ones above it.
 */
export function tabRule(nest: Tabs, { name, state }: Entry): Bar {
  const tab = nest.routes[name]!;
  const alone = { shown: true, swipe: nest.swipe };
  if (typeof tab.content === 'function') return alone;

  const second = state?.routes[1];
  if (!second) return tab.first ?? alone;
  return tab.hides?.includes(second.name) ? hidden : (tab.above ?? { shown: true, swipe: true });
}

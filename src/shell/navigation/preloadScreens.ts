import { type Routes, type ScreenLoader, screensOf, stack } from '#/utils/routeTable';
import { areas } from '../routes';

/** The areas that users often open next from an area. */
const leadsTo: Partial<Record<AreaName, AreaName[]>> = {
  superApp: ['auth', 'selfCare', 'payment', 'line', 'information'],
  selfCare: ['payment', 'line', 'plans', 'information'],
  line: ['payment', 'plans'],
  miniMarket: ['payment'],
  bexaMarket: ['payment'],
};

const screensIn = (routes: Routes) => (Object.keys(routes).length ? screensOf(stack(routes)) : []);

const placeOf: Record<string, AreaName> = {};
for (const [area, { routes }] of Object.entries(areas).reverse()) {
  for (const [name] of screensIn(routes)) placeOf[name] = area as AreaName;
}

const asked = new Set<AreaName>();
let waiting: ScreenLoader[] = [];

function loadNext() {
  try {
    waiting.shift()?.();
  } catch (failure) {
    // The screen itself shows the error when the user opens it.
    console.warn('A screen could not be loaded ahead:', failure);
  }
  if (waiting.length) requestIdleCallback(loadNext);
}

/**
 * Loads the screens that the user may open next. This happens one at a time while the app is idle, so
 * that a tap finds its screen ready.
 */
export function preloadAround(routeName: string | undefined) {
  const place = routeName && placeOf[routeName];
  if (!place) return;
  const idle = waiting.length === 0;
  for (const area of [place, ...(leadsTo[place] ?? [])]) {
    if (asked.has(area)) continue;
    asked.add(area);
    waiting = [...waiting, ...screensIn(areas[area].routes).map(([, screen]) => screen)];
  }
  if (idle && waiting.length) requestIdleCallback(loadNext);
}

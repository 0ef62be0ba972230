import { type Nest, nestOf, type Screen } from './routeTable';

function screensOf(nest: Nest): Screen[] {
  return Object.keys(nest.routes).flatMap((name) => {
    const inner = nestOf(nest, name);
    if (inner) return screensOf(inner);
    const route = nest.kind === 'tabs' ? nest.routes[name]!.content : nest.routes[name];
    return [route as Screen];
  });
}

/** Loads the screens one by one while nothing else is to do, so that a tap finds its screen ready. */
export function preloadScreens(nest: Nest) {
  const waiting = screensOf(nest);
  const loadNext = () => {
    waiting.shift()?.();
    if (waiting.length) requestIdleCallback(loadNext);
  };
  requestIdleCallback(loadNext);
}

import { readdirSync, readFileSync } from 'node:fs';

import { screenIndexes } from '#/config/screenIndexes';
import { screensOf, stack } from '#/utils/routeTable';
import { openRoute } from './navigation/openRoute';
import { areas, routes } from './routes';

test('every route has a screen, and every button that leads to one finds it', () => {
  expect(
    screensOf(routes)
      .filter(([, screen]) => !screen())
      .map(([name]) => name),
  ).toEqual([]);

  const home = { routes: [{ key: 'home', name: routes.initial }], index: 0 };
  const sources = readdirSync('src', { recursive: true, encoding: 'utf8' })
    .filter((file) => /(?<!\.test)\.tsx?$/.test(file))
    .map((file) => readFileSync(`src/${file}`, 'utf8'));
  const opened = sources.flatMap((text) =>
    [
      ...text.matchAll(
        /(?:router|Service|navigator\??)\.(?:open|push|replace|navigate)\w*(?:<.*>)?\(\s*'(\w+)'/g,
      ),
    ].map(([, name]) => name!),
  );
  expect(opened.filter((name) => !openRoute(routes, home, undefined, name))).toEqual([]);
});

test('the usage statistics know every screen of the released app', () => {
  const released = Object.values(areas).flatMap((area) => screensOf(stack({ ...area.routes })));
  expect(released.map(([name]) => name).filter((name) => !screenIndexes[name])).toEqual([]);
});

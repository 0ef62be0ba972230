import { screenIndexes } from '#/config/screenIndexes';
import { screensOf, stack } from '#/utils/routeTable';
import { areas, routes } from './routes';

test('every route has a screen', () => {
  expect(
    screensOf(routes)
      .filter(([, screen]) => !screen())
      .map(([name]) => name),
  ).toEqual([]);
});

test('the usage statistics know every screen of the released app', () => {
  const released = Object.values(areas).flatMap((area) => screensOf(stack({ ...area.routes })));
  expect(released.map(([name]) => name).filter((name) => !screenIndexes[name])).toEqual([]);
});

import { happens, press, putAway, see, signIn, start, unpack } from './phone';

beforeEach(unpack);
afterEach(putAway);

test('every screen can be drawn', async () => {
  await start();
  await press('Profile', 'tab');
  await signIn('60165550001');
  await see('Account Management');

  const { NavigationService } = require('#/utils/navigationService');
  const { routes } = require('#/shell/routes') as typeof import('#/shell/routes');
  const { screensOf } = require('#/utils/routeTable') as typeof import('#/utils/routeTable');
  let route = '';
  const broken: string[] = [];
  // The app logs a warning when it had to leave something out.
  jest.spyOn(console, 'warn').mockImplementation((text, failure) => {
    if (/could not be/.test(text)) broken.push(`${route}: ${failure}`);
  });
  // Many screens request data for params that they did not get here.
  jest.spyOn(console, 'debug').mockImplementation();
  for (route of new Set(screensOf(routes).map(([name]) => name))) {
    await happens(async () => {
      NavigationService.navigate(route);
      // Let its content arrive.
      await new Promise((resolve) => setTimeout(resolve, 20));
    });
    await happens(NavigationService.goBack);
  }
  expect(broken).toEqual([]);
});

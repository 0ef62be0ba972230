import { happens, press, putAway, see, signIn, start, unpack } from './phone';

beforeEach(unpack);
afterEach(putAway);

test('every screen can be drawn', async () => {
  await start();
  await press('Profile', 'tab');
  await signIn('60165550001');
  await see('Account Management');

  const { NavigationService } = require('#/utils/navigationService');
  const { routes } = require('#/app/routes') as typeof import('#/app/routes');
  const { screensOf } = require('#/utils/routeTable') as typeof import('#/utils/routeTable');
  let route = '';
  const broken: string[] = [];
  // The app tells it when something had to be left out.
  jest.spyOn(console, 'warn').mockImplementation((text, failure) => {
    if (/could not be/.test(text)) broken.push(`${route}: ${failure}`);
  });
  // Many a screen asks for what it was not given here.
  jest.spyOn(console, 'debug').mockImplementation();
  for (route of new Set(screensOf(routes).map(([name]) => name))) {
    await happens(async () => {
      NavigationService.navigate(route);
      // Its content arrives.
      await new Promise((resolve) => setTimeout(resolve, 20));
    });
    await happens(NavigationService.goBack);
  }
  expect(broken).toEqual([]);
});

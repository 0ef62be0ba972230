import { expect, test } from './app';

test('a first start leads through the intro and the tour, the next one straight to the home', async ({
  app,
}) => {
  const { page } = app;
  await page.goto('/');
  await expect(app.text('Welcome Back')).toBeVisible();
  for (let slide = 1; slide < 6; slide++) await app.button('Next').click();
  await app.button('Start').click();
  await expect(app.text('1/8')).toBeVisible();
  await app.button('Skip').click();

  await page.reload();
  await expect(app.tab('Home')).toBeVisible();
  await expect(app.button('Next')).toHaveCount(0);
});

test('after a maintenance the app continues, and a version that is too old must be updated', async ({
  app,
}) => {
  const { page } = app;
  let message = 9062;
  await page.route(/\/Maintenance$/, (route) => route.fulfill({ json: { message } }));
  await page.route(/\/checkVersion$/, (route) =>
    route.fulfill({ json: { messages: 8339, data: { android: '1', ios: '1', forceUpdate: 1 } } }),
  );
  await page.goto('/');
  await app.button('OK').click();
  await expect(app.text('Pardon the interruption')).toBeVisible();
  message = 9063;
  await app.button('OK').click();
  await expect(app.text('Update Available!')).toBeVisible();
  await expect(app.button('Later')).toHaveCount(0);
});

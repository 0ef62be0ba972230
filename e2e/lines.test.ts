import { expect, test } from './app';

const kumar = '60165550001';
const other = '60165550002';

test('the line in view is the one that is topped up, whatever a refresh brings', async ({
  app,
}) => {
  const { page } = app;
  await app.open();
  await app.signIn(kumar);
  await app.openSelfCare(other);
  await expect(app.button(`${other}: Credit Balance RM 2.00`)).toBeVisible();

  // The line itself cannot be read just now; the others can.
  await page.route('**/superapp/TARVOGetProfileInfoBulk', (route) =>
    route.request().postData()?.includes(other) ? route.abort() : route.continue(),
  );
  const others = page.waitForResponse('**/superapp/TARVOGetProfileInfoBulk');
  await app.pullDown(150, 200);
  await others;
  await expect(app.button(`${other}: Credit Balance RM 2.00`)).toBeVisible();

  await app.button('Reload').click();
  await expect(app.text(other).last()).toBeInViewport();
});

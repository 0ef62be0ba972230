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
  await page.mouse.move(200, 150);
  await page.mouse.down();
  await page.mouse.move(200, 350, { steps: 5 });
  await page.mouse.up();
  await others;
  await expect(app.button(`${other}: Credit Balance RM 2.00`)).toBeVisible();

  await app.button('Reload').click();
  await expect(app.text(other).last()).toBeInViewport();
});

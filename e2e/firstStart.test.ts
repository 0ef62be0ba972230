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

import { expect, test } from './app';

test('somebody without an account brings a SIM card to life', async ({ app }) => {
  const { page, button, text } = app;
  const next = () => button('Next').last().click();
  await app.open();
  await app.tab('Profile').click();
  await button('Received new SIM Card?').click();
  await button('Activate New SIM').click();
  await expect(button('Activate SIM')).toBeDisabled();
  await page.getByRole('checkbox').click();
  await button('Activate SIM').click();

  await page.getByLabel('Serial No').fill('8960 1926 0000 0000 11');
  await next();
  await expect(text('60171110011')).toBeVisible();
  await next();
  await page.getByRole('radio', { name: 'MyKad' }).click();
  await next();
  await page.getByLabel('Full Name').fill('Siti binti Ali');
  await page.getByLabel('NRIC Number').fill('950131105566');
  await next();
  await expect(text('1995-01-31')).toBeVisible();
  await next();
  await page.getByLabel('Email Address').fill('siti@example.com');
  await page.getByLabel("Mother's Maiden Name").fill('Aminah');
  await next();
  await expect(text('ORVIA35').last()).toBeVisible();
  await next();

  const site = page.frameLocator('iframe');
  await button('Begin Now').click();
  await site.getByRole('button', { name: 'Passed', exact: true }).click();
  await expect(text('Activation Successful')).toBeVisible();
  expect(app.backend.state.sims.get('896019260000000011')!.isActive).toBe(true);
  await button('Done').click();
  await expect(app.tab('Home')).toBeVisible();
});

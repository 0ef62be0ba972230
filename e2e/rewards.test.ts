import { expect, test } from './app';

test('a voucher whose code is lost on the way is not offered again, and shows it later', async ({
  app,
}) => {
  const { page, tab, button, text } = app;
  await app.open();
  await app.signIn('60123456789');
  await expect(text('Account Management')).toBeVisible();
  await page.goto('about:blank');
  await page.goto('/#kestreltarvo://rewards');

  const coffee = button(/A coffee of the house/);
  const dialog = page.getByRole('alertdialog');
  await coffee.click();
  await dialog.getByRole('button', { name: 'Redeem Now' }).click();
  await page.route('**/redeemReward', async (route) => {
    await route.fetch();
    await route.abort();
  });
  await page.getByRole('dialog').getByRole('button', { name: 'Redeem Now' }).click();
  await expect(text(/could not confirm/)).toBeVisible();
  await dialog.getByRole('button').click();
  await expect(coffee).toHaveCount(0);

  await tab('Claimed').click();
  await coffee.click();
  await expect(page.getByRole('img', { name: /^\d{13}$/ })).toBeVisible();
});

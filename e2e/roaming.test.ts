import { expect, test } from './app';

const kumar = '60165550001'; // abroad: gets a day of data automatically

test('a day of roaming whose answer is lost is neither reported as a failure nor offered again', async ({
  app,
}) => {
  const { page } = app;
  await app.open();
  await app.signIn(kumar);
  await expect(app.button(new RegExp(kumar)).first()).toBeVisible();
  await app.follow(`linemanagement/${kumar}`);

  const roaming = page.getByRole('switch', { name: 'Roaming' });
  await expect(roaming).toBeChecked();
  await page.route('**/line/dataRoamingSubscribe', async (route) => {
    await route.fetch();
    await route.fulfill({ status: 502 });
  });
  await app.button('Re-Subscribe').click();
  await app.button('Yes').click();
  const dialog = page.getByRole('alertdialog');
  await expect(dialog).toContainText('could not confirm');
  await expect(dialog.getByRole('button')).toHaveCount(1);
  await dialog.getByRole('button').click();
  // The cost is on the bill.
  await expect(app.text('RM 56.45')).toBeVisible();

  // Roaming is off, but the service can't confirm it: the old state must not show.
  await page.route('**/line/dataRoamingQueryStatus', (route) => route.abort());
  await roaming.click();
  await app.button('Yes').click();
  await expect(dialog).toContainText('could not be read');
  await expect(app.text('[–]')).toBeVisible();
});

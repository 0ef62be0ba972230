import { expect, test } from './app';

test('a line that does not answer a refresh keeps its card', async ({ app }) => {
  const { page } = app;
  await app.open();
  await app.signIn('60165550001');
  const card = app.button(/60165550001/);
  await expect(card).toContainText('RM 310.75');

  app.backend.state.lines.get('60165550002')!.SubscriberInfo!.MA = 50;
  await page.route('**/superapp/TARVOGetProfileInfoBulk', (route) =>
    route.request().postData()?.includes('60165550001') ? route.abort() : route.continue(),
  );
  await app.pullDown(300, 300);
  await expect(app.text('RM 50.00')).toHaveCount(1);
  await expect(card).toContainText('RM 310.75');
});

test('a new profile picture shows wherever the person does', async ({ app }) => {
  const { page } = app;
  await app.open();
  await app.signIn('60123456789');
  await app.tab('Profile').click();
  await app.button('Edit Profile').click();
  await app.button('Edit Profile Picture').click();

  const chooser = page.waitForEvent('filechooser');
  await app.button('Choose from Library...').click();
  await (await chooser).setFiles('assets/icon.png');
  await expect(app.text('Profile updated successfully')).toBeVisible();
  await app.button('OK').click();

  await app.button('Back').click();
  await expect(page.locator('img[src*="avatars"]').first()).toBeVisible();
});

test('a discarded name is not saved, and a refused name can be corrected', async ({ app }) => {
  const { page } = app;
  await app.open();
  await app.signIn('60123456789');
  await app.tab('Profile').click();
  await app.button('Edit Profile').click();
  const pencil = app.button('Edit Name');
  const first = page.getByPlaceholder('First Name');

  await pencil.click();
  await first.fill('Xyz');
  await pencil.click();
  await app.button('SAVE').click();
  await app.button('OK').click();
  await expect(app.text('Aisyah Rahman').last()).toBeVisible();

  await pencil.click();
  await first.fill('');
  await app.button('SAVE').click();
  await expect(app.text('Name field is required')).toBeVisible();
  await app.button('Back').last().click();
  await first.fill('Aishah');
  await app.button('SAVE').click();
  await app.button('OK').click();
  await expect(app.text('Aishah Rahman').last()).toBeVisible();
});

test('the search leads back from a language that the user cannot read', async ({ app }) => {
  const { page, button, text } = app;
  await app.open();
  await button('Search').click();
  await button('Search').last().click();
  const field = page.getByRole('textbox');
  await field.fill('lang');
  await button('Language').click();
  await page.getByRole('radio', { name: '中文' }).click();
  await app.closeDialog();
  await button('返回').last().click();
  await field.fill('english');
  await button('语言').click();
  await page.getByRole('radio', { name: 'English' }).click();
  await expect(text('Language has been updated')).toBeVisible();
});

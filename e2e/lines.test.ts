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

test('a favourite is added with a TAC, and its bill is opened from its own account', async ({
  app,
}) => {
  const { page } = app;
  const farid = '60198887777';
  await app.open();
  await app.signIn(kumar);
  await app.openSelfCare(kumar);
  await app.tab('Line').click();
  await app.tab('Favourite Number').click();
  await app.button('ADD NEW').click();
  await page.getByRole('textbox', { name: 'Nickname' }).fill('Farid');
  await page.getByRole('textbox', { name: 'Mobile Number' }).fill(farid);
  await app.button('Add').click();
  await expect(app.text('TAC Verification')).toBeVisible();
  await page.getByRole('textbox').last().fill(app.code(kumar));
  await app.button('OK').click();

  await app.button('Back').last().click();
  await app.button('Farid').click();
  await expect(app.text('RM 45.00')).toBeVisible();
  await app.button('Pay Now').click();
  await expect(page.getByRole('textbox', { name: 'Recipient Number' })).toHaveValue(
    '60 198 887 777',
  );
});

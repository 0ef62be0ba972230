import { expect, test } from './app';

const aisyah = '60123456789';
const prepaid = '60139876543';

test('data is bought once, even if the request is repeated and the user opens another line meanwhile', async ({
  app,
}) => {
  const { page, button, text } = app;
  const { SubscriberInfo: line } = app.backend.state.lines.get(prepaid)!;
  const buy = async () => {
    await page.getByRole('radio', { name: /^1GB - RM5/ }).click();
    await button('Add On').click();
    await button('Yes').click();
  };
  await app.open();
  await app.signIn(aisyah);
  await expect(text('Account Management')).toBeVisible();
  await app.follow(`addon/${prepaid}`);

  let answer = () => {};
  const late = new Promise<void>((resolve) => (answer = resolve));
  await page.route('**/dataPrepaidPurchase', async (route) => {
    // A browser repeats a request when its connection breaks before the answer.
    await route.fetch();
    await late;
    await route.continue();
  });
  await buy();
  await app.follow(`addon/${aisyah}`);
  await expect(text('Payment Method')).toBeVisible();
  await app.follow(`addon/${prepaid}`);
  await buy();
  await expect(text('Another payment is still open')).toBeVisible();
  await button('Back').last().click();
  answer();
  await expect(text(/is successful!/)).toBeVisible();
  expect(line!.DA! + line!.MA!).toBeCloseTo(18.2);
  await app.closeDialog();

  // The page that has bought the pack forgets it, so that one more tap can't buy it again.
  await buy();
  await expect(text(/is successful!/)).toBeVisible();
  await app.closeDialog();
  await expect(page.getByRole('radio', { checked: true })).toHaveCount(0);
});

test('data can be bought when one list fails to load, and an unconfirmed payment is not repeated by one tap', async ({
  app,
}) => {
  const { page, button, text } = app;
  await app.open();
  await app.signIn(aisyah);
  await expect(text('Account Management')).toBeVisible();
  await page.route('**/dataGetGrmProductList', (route) => route.abort());
  await app.follow(`addon/${aisyah}`);
  await expect(text('A network error has occurred').last()).toBeVisible();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Back' }).click();
  await page.getByRole('radio', { name: /^1GB/ }).click();
  await button('Add On').click();
  await button('Yes').click();
  await expect(app.payment).toBeVisible();
  await button('Back').last().click();
  await expect(text('Payment not confirmed')).toBeVisible();
  await button('Back').last().click();

  await button('Add On').click();
  await button('Yes').click();
  await expect(page.getByRole('alertdialog').getByText('Select Payment')).toBeVisible();
});

test('a refused end of a data subscription is told as refused', async ({ app }) => {
  const { page, button, text } = app;
  await app.open();
  await app.signIn(aisyah);
  await expect(text('Account Management')).toBeVisible();
  await page.route('**/dataUnsubscribe', (route) =>
    route.fulfill({ json: { status: false, message: 'Closed until nine.' } }),
  );
  await app.follow(`dataunsubscribe/${prepaid}`);
  await button('Unsubscribe Now').click();
  await button('Yes').click();
  await expect(text('Closed until nine.')).toBeVisible();
});

test('a special deal counts as bought only once it is paid', async ({ app }) => {
  const { page, button, text } = app;
  await app.open();
  await app.signIn(aisyah);
  await app.openSelfCare(aisyah);
  await button('Special Deals').click();
  await button(/^Weekend 10 GB/).click();
  await button('Purchase').click();
  await page.frameLocator('iframe').getByRole('radio').last().check();
  await app.payment.click();
  await expect(text('Payment Failed')).toBeVisible();
  await app.closeDialog();

  await button('Purchase').click();
  await app.payment.click();
  await expect(text('Special Deal Purchase Successful')).toBeVisible();
});

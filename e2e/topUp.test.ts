import { expect, test } from './app';

const aisyah = '60123456789';
const daniel = '60112223344';

test("a friend's line is topped up from the list, and is forgotten when one's own bill follows", async ({
  app,
}) => {
  const { page, tab, button, text } = app;
  await app.open();
  await app.signIn(aisyah);
  await app.openSelfCare(aisyah);
  await tab('Top-up').click();
  // A keyboard presses tabs, too.
  await tab('Top Up').press('Enter');
  await tab('Other').press('Space');

  // Missing values are reported beside their fields, before any request.
  await button('Top Up').click();
  await expect(page.getByRole('alert')).toHaveCount(3);

  await button('Select MSISDN').click();
  await button(/^Daniel/).click();
  await page.getByLabel('Enter Amount').fill('2000');
  await button(/Payment Method/).click();
  await button('Online Banking').click();
  await button('Top Up').click();
  await app.payment.click();
  await expect(text('Payment Successful')).toBeVisible();
  await button('OK').click();
  expect(app.backend.state.lines.get(daniel)!.SubscriberInfo!.MA).toBe(32.5);

  await tab('Home').last().click();
  await button('Pay Bill').click();
  await expect(text(aisyah).last()).toBeVisible();
  await expect(page.getByLabel('Enter Amount')).toHaveValue('128.50');
});

test('while the lines cannot be read, the form says so and reads them again', async ({ app }) => {
  const { page, tab, text } = app;
  await app.open();
  await app.signIn(aisyah);
  await expect(text('Account Management')).toBeVisible();
  await page.route('**/superapp/*', (route) => route.fulfill({ status: 503 }));
  await page.goto('about:blank');
  await page.goto('/#kestreltarvo://topup');
  const unread = page.getByRole('alert');
  await expect(unread).toContainText('Your lines could not be loaded.');
  await expect(tab('Other')).toBeEnabled();
  await page.unroute('**/superapp/*');
  await unread.getByRole('button').click();
  await expect(text('RM 15.00 (MA)')).toBeVisible();
});

test('what was typed stays when the lines come in late', async ({ app }) => {
  const { page, tab, text } = app;
  await app.open();
  await app.signIn(aisyah);
  await expect(text('Account Management')).toBeVisible();

  let answer = () => {};
  const late = new Promise<void>((resolve) => (answer = resolve));
  await page.route('**/getMsisdnByNRIC', (route) => late.then(() => route.continue()));
  await page.goto('about:blank');
  await page.goto('/#kestreltarvo://topup');
  await page.getByLabel('Enter Amount').fill('3000');
  await tab('Other').click();
  await page.getByLabel('Recipient Number').fill(daniel);
  answer();
  await expect(text('AISYAH BINTI RAHMAN')).toBeVisible();
  await expect(page.getByLabel('Recipient Number')).toHaveValue('60 112 223 344');
  await expect(page.getByLabel('Enter Amount')).toHaveValue('30.00');
});

test('a guest tops up a friend, and is told nothing about the line', async ({ app }) => {
  const { page, button, text } = app;
  await app.open();
  await button('Orvia Mobile').click();
  await button(/^Top Up for an TARVO User/).click();
  await page.getByPlaceholder('60').fill('0112223344');
  await page.getByPlaceholder('Email Address').fill('guest@example.com');
  await page.getByRole('radio', { name: 'RM50' }).click();
  const answer = page.waitForResponse('**/nonTarvoUserTopup');
  await button('Proceed').click();
  expect(await (await answer).text()).not.toMatch(/daniel|12\.5/i);

  await page.getByRole('checkbox').click();
  await button('Purchase').click();
  await app.payment.click();
  await expect(text('Payment Successful')).toBeVisible();
  await button('OK').click();
  await expect(text('Activate your TARVO SIM')).toBeVisible();
  expect(app.backend.state.lines.get(daniel)!.SubscriberInfo!.MA).toBe(62.5);
});

test('a season pass is bought by card, and the game that it wins opens', async ({ app }) => {
  const { page, button, text } = app;
  await app.open();
  await app.signIn('60198887777');
  await expect(text('Account Management')).toBeVisible();
  await app.follow('topup');
  await app.tab('Season Pass').click();
  await button(/Select Package/).click();
  await button('Select This Package').click();
  await button(/Payment Method/).click();
  await button('Credit Card').click();
  await button('Purchase').click();
  await button('Confirm').click();
  await app.payment.click();
  await button('OK').click();
  await button('Play Now').click();
  await expect(page.frameLocator('iframe').getByText('Pick a box')).toBeVisible();
});

test('a refusal is read at once, though the user has opened another screen or form meanwhile', async ({
  app,
}) => {
  const { page, tab, button, text } = app;
  await app.open();
  await app.signIn(aisyah);
  await expect(text('Account Management')).toBeVisible();
  for (const elsewhere of [`linemanagement/${aisyah}`, 'sp']) {
    await app.follow('topup');
    await tab('Validity').click();
    await page.getByRole('radio', { name: /6 Months/ }).click();
    let answer = () => {};
    const late = new Promise<void>((resolve) => (answer = resolve));
    await page.route('**/purchaseValidity', async (route) => {
      await late;
      await route.fulfill({ status: 400, json: { message: 'Closed until nine.' } });
    });
    await button('Purchase').click();
    const sent = page.waitForRequest('**/purchaseValidity');
    await button('Confirm').click();
    await sent;
    await app.follow(elsewhere);
    await expect(text('Counter').first()).toBeVisible();
    answer();
    await expect(text('Closed until nine.')).toBeVisible();
    await app.closeDialog();
    await page.unroute('**/purchaseValidity');
  }
});

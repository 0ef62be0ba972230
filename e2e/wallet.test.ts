import { expect, test } from './app';

const aisyah = '60123456789';

test('an e-wallet gets what was paid, up to what it may hold', async ({ app }) => {
  const { page, button, text } = app;
  const balance = () => app.backend.state.lines.get(aisyah)!.SubscriberInfo!.wallet;
  await app.open();
  await app.signIn(aisyah);
  await button(/E-Wallet/).click();

  await button('Top Up').click();
  await app.payment.click();
  await expect(text('Payment Successful')).toBeVisible();
  await button('OK').click();
  expect(balance()).toBe('160.00');

  await page.getByLabel('Enter Amount').fill('4001');
  await button('Top Up').click();
  await expect(text('The amount must be less than RM200')).toBeVisible();
  expect(balance()).toBe('160.00');
});

test('a card pays the bills of a line until its owner ends it', async ({ app }) => {
  const { page, button, text } = app;
  const { autoDebits } = app.backend.state;
  await app.open();
  await app.signIn(aisyah);
  // The selected line is not the one whose page opens.
  await app.openSelfCare('60139876543');
  await app.follow(`linemanagement/${aisyah}`);
  await button('Auto Debit').click();

  await button('Add New Card').click();
  await button('Accept').click();
  await app.payment.click();
  await expect(text('Your Auto Debit has been activated')).toBeVisible();
  expect(autoDebits.has(aisyah)).toBe(true);
  await button('Done').click();

  await expect(text('**** **** **** 4242')).toBeVisible();
  await button('Cancel Auto Debit').click();

  const refused = { status: false, message_extra: { message: 'Closed until nine.' } };
  await page.route('**/line/autoDebit*', (route) => route.fulfill({ json: refused }));
  await button('Confirm').click();
  await expect(text('Closed until nine.')).toBeVisible();
  await page.unroute('**/line/autoDebit*');
  await app.closeDialog();

  await button('Confirm').click();
  await button('Done').click();
  await expect(text('A card is required to proceed')).toBeVisible();
  expect(autoDebits.has(aisyah)).toBe(false);
});

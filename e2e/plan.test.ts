import { expect, test } from './app';

test('a line changes to the plan in view', async ({ app }) => {
  const { page, button, text, backend } = app;
  const line = '60198887777';
  await app.open();
  await app.signIn(line);
  await expect(text('Account Management')).toBeVisible();
  await app.follow(`linemanagement/${line}`);
  await button('Change Plan').click();
  await text('K150_FC').evaluate((name) => name.scrollIntoView({ inline: 'center' }));
  await page.waitForTimeout(500); // The carousel comes to rest.
  await button('Select This Plan').click();
  await button('Purchase').click();

  // A refused order is told once, and the costs stay.
  await page.route('**/*Quotation', (route) => route.abort());
  const no = { json: { status: 0, message: 'Not now' } };
  await page.route('**/ePaymentCreateOrder', (route) => route.fulfill(no), { times: 1 });
  await button('Proceed').click();
  await button('Cancel').click();
  await button('Proceed').click();
  await app.payment.click();
  await app.closeDialog();
  expect(backend.state.planChangeWaits(line)).toContain('K150_FC');
});

import { expect, test } from './app';

const aisyah = '60123456789';

test.beforeEach(async ({ app }) => {
  await app.open();
  await app.signIn(aisyah);
  await app.openSelfCare(aisyah);
  await app.button('Pay Bill').click();
  await app.button(/Payment Method/).click();
});

test('a bill paid by card is settled on every screen, and the person stays signed in', async ({
  app,
}) => {
  const { page } = app;
  await app.button('Credit Card').click();
  // Two quick taps make only one order.
  await app.button('Pay Bill').dblclick();
  await app.payment.click();
  await expect(app.text('Payment Successful')).toBeVisible();
  await app.button('OK').click();
  await expect(app.text('RM 0.00').last()).toBeVisible();
  expect(app.backend.state.orders.size).toBe(1);

  await page.reload();
  await expect(app.text('Account Management')).toBeVisible();
  await expect(app.button(new RegExp(aisyah))).toContainText('RM 0.00');
});

test('a payment that was left or cancelled changes nothing and says so', async ({ app }) => {
  await app.button('Credit Card').click();
  await app.button('Pay Bill').click();
  await app.button('Back').click();
  await expect(app.text('Payment not confirmed')).toBeVisible();
  await app.button('Back').click();
  // The bill is unknown until it has been read again.
  await expect(app.page.getByLabel('Enter Amount')).toHaveValue('128.50');

  await app.button(/Payment Method/).click();
  await app.button('Credit Card').click();
  await app.button('Pay Bill').click();
  await app.page.frameLocator('iframe').getByRole('button', { name: 'Cancel' }).click();
  await expect(app.text('Payment Cancelled')).toBeVisible();
  await expect(app.text('RM 128.50').last()).toBeVisible();
  await expect(app.page.getByRole('progressbar')).toHaveCount(0);
  await expect(app.button(/Payment Method: Credit Card/)).toBeVisible();
});

test('the e-wallet pays once the code for its line is right', async ({ app }) => {
  await app.button(/e-Wallet/).click();
  await app.button('Pay Bill').click();
  await expect(app.text(/TAC Verification/)).toBeVisible();
  // The first code was for the sign-in.
  await expect.poll(() => app.backend.state.outbox.length).toBe(2);
  await app.idle();
  const field = app.page.getByRole('textbox').last();
  const code = app.code(aisyah);
  await field.fill(code === '000000' ? '111111' : '000000');
  await expect(app.text('Wrong OTP')).toBeVisible();
  await app.button('Back').last().click();
  await field.fill(code);
  await expect(app.text('successfully paid RM 128.50')).toBeVisible();
  await app
    .button(/Back|OK/)
    .last()
    .click();
  await expect(app.text('RM 0.00').last()).toBeVisible();
});

test('a bill that was paid is not offered again while the balances cannot be read', async ({
  app,
}) => {
  const { page } = app;
  await app.button('Credit Card').click();
  await app.button('Pay Bill').click();
  await page.route(/getMsisdnByNRIC|ProfileInfoBulk|getSubscriberProfile/, (route) =>
    route.abort(),
  );
  await app.payment.click();
  await app.button('OK').click();
  await expect(page.getByLabel('Enter Amount')).toHaveValue('');
  await expect(app.text('RM 128.50')).toHaveCount(0);

  // The app reads the bill again by itself.
  await page.unroute(/getMsisdnByNRIC|ProfileInfoBulk|getSubscriberProfile/);
  await expect(app.text('RM 0.00').last()).toBeVisible({ timeout: 20_000 });
});

test('a wallet payment whose answer is lost is not reported as a failure', async ({ app }) => {
  const { page } = app;
  await app.button(/e-Wallet/).click();
  await app.button('Pay Bill').click();
  await expect.poll(() => app.backend.state.outbox.length).toBe(2);
  await app.idle();
  await page.route('**/payment/WalletToOWn', async (route) => {
    await route.fetch();
    await route.fulfill({ status: 200, contentType: 'text/html', body: '<html></html>' });
  });
  await page.getByRole('textbox').last().fill(app.code(aisyah));
  await expect(app.text(/could not confirm your payment/)).toBeVisible();
  await expect(app.button('Retry')).toHaveCount(0);
});

test('a bill that was paid elsewhere while the code was typed is not paid again', async ({
  app,
}) => {
  const { SubscriberInfo } = app.backend.state.lines.get(aisyah)!;
  await app.button(/e-Wallet/).click();
  await app.button('Pay Bill').click();
  await expect.poll(() => app.backend.state.outbox.length).toBe(2);
  await app.idle();
  SubscriberInfo!.amountDue = 0;
  await app.page.getByRole('textbox').last().fill(app.code(aisyah));
  await expect(app.text(/paid already/)).toBeVisible();
  expect(SubscriberInfo).toMatchObject({ amountDue: 0, wallet: '150.00' });
});

test('a bill that was paid elsewhere is not paid again, and the next payment goes through', async ({
  app,
}) => {
  await app.button('Credit Card').click();
  app.backend.state.lines.get(aisyah)!.SubscriberInfo!.amountDue = 0;
  await app.button('Pay Bill').click();
  await expect(app.text(/paid already/)).toBeVisible();
  await app.button('Back').last().click();

  await app.page.getByLabel('Enter Amount').fill('2000');
  await app.button('Pay Bill').click();
  await app.payment.click();
  await expect(app.text('Payment Successful')).toBeVisible();

  // The line now has a credit, and more can be paid in advance.
  await app.button('OK').click();
  await expect(app.text('RM -20.00').last()).toBeVisible();
  await app.page.getByLabel('Enter Amount').fill('2000');
  await app.button(/Payment Method/).click();
  await app.button('Credit Card').click();
  await app.button('Pay Bill').click();
  await expect(app.payment).toBeVisible();
});

import type { Route } from '@playwright/test';

import { type App, expect, test } from './app';

/** Presses a button, and holds back the answer to its request until the returned function is called. */
async function pressSlowly(
  { page, button }: App,
  name: string,
  request: string,
  reply = (route: Route) => route.continue(),
) {
  let answer = () => {};
  const late = new Promise<void>((resolve) => (answer = resolve));
  await page.route(`**/${request}`, (route) => late.then(() => reply(route)), { times: 1 });
  const sent = page.waitForRequest(`**/${request}`);
  await button(name).last().click();
  await sent;
  return answer;
}

const asking: Record<string, (app: App) => Promise<() => void>> = {
  async 'a checkout'(app) {
    await app.button('Kestrel Market').click();
    await app.tab(/Cart/).click();
    await app.page.getByRole('checkbox', { name: 'Rumah Senja' }).click();
    return pressSlowly(app, 'Checkout (1)', 'checkout_cart_selected_items');
  },
  async 'a code'(app) {
    await app.follow('linemanagement');
    await app.tab('Favourite Number').click();
    await app.button('ADD NEW').click();
    await app.page.getByLabel('Mobile Number').fill('60165550001');
    return pressSlowly(app, 'Add', 'requestTac');
  },
};

for (const [what, ask] of Object.entries(asking)) {
  test(`${what} that comes late leaves the bank's page to the user who pays there`, async ({
    app,
  }) => {
    const { page, button, text } = app;
    await app.open();
    await app.signIn('60123456789');
    await expect(text('Account Management')).toBeVisible();
    const answer = await ask(app);

    await app.follow('paybill');
    await button(/^Payment Method/).click();
    await button('Credit Card').click();
    await button('Pay Bill').click();
    await expect(app.payment).toBeVisible();
    const answered = page.waitForResponse(/checkout_cart_selected_items|requestTac/);
    answer();
    await answered;
    await page.waitForTimeout(500);
    await app.payment.click();
    await expect(text('Payment Successful')).toBeVisible();
  });
}

test("the bank's page opens over no other form, also in the same tab", async ({ app }) => {
  const { page, button, text } = app;
  await app.open();
  await app.signIn('60123456789');
  await expect(text('Account Management')).toBeVisible();
  await app.follow('topup');
  await page.getByLabel('Enter Amount').fill('3000');
  await button(/^Payment Method/).click();
  await button('Credit Card').click();
  const answer = await pressSlowly(app, 'Top Up', 'ePaymentCreateOrder');

  await app.follow('paybill');
  await expect(page.getByLabel('Enter Amount')).toHaveValue('128.50');
  await page.getByLabel('Enter Amount').fill('1700');
  answer();
  await expect(text('Payment Cancelled')).toBeVisible();
  await app.closeDialog();
  await expect(page.getByLabel('Enter Amount')).toHaveValue('17.00');
});

test('a question that comes late waits for the page that asks it', async ({ app }) => {
  const { button, text } = app;
  await app.open();
  await app.signIn('60123456789');
  await expect(text('Account Management')).toBeVisible();
  await app.follow('topup');
  const answer = await pressSlowly(app, 'Softpin Top Up', 'getSoftpinCategories');

  await app.follow('rewards');
  await expect(text('Active Rewards')).toBeVisible();
  const answered = app.page.waitForResponse('**/getSoftpinCategories');
  answer();
  await answered;
  await button('Back').last().click();
  await expect(text('SoftPin topup is not available temporary')).toBeVisible();
});

test('what a market refuses late or never answers is told on any page, and the way back leads to a page that works', async ({
  app,
}) => {
  const { page, button, text } = app;
  const refuse = (route: Route) => route.fulfill({ status: 409, json: { message: 'Not today.' } });
  const failLate = async (name: string, request: string, fail = refuse) => {
    const answer = await pressSlowly(app, name, request, fail);
    await app.follow('rewards');
    await expect(text('Active Rewards')).toBeVisible();
    answer();
    await expect(text(fail === refuse ? 'Not today.' : /^A network error/)).toBeVisible();
    await app.closeDialog();
    await button('Back').last().click();
  };
  await app.open();
  await app.signIn('60123456789');
  await button('Kestrel Market').click();
  await app.tab(/Cart/).click();
  await page.getByRole('checkbox', { name: 'Rumah Senja' }).click();
  await button('Edit').click();
  await button('Remove').click();
  await failLate('Yes, remove it', 'remove_cart_item');

  await button('Checkout (1)').click();
  await button(/PAYMENT OPTION/).click();
  await button('Online Banking').click();
  await failLate('Place Order', 'checkout');
  await failLate('Place Order', 'checkout', (route) => route.abort());
  await button('Place Order').click();
  await expect(app.payment).toBeVisible();
});

async function openSecurity({ tab, button }: App) {
  await tab('Profile').click();
  await button('Security').click();
}

/** Changes the PIN. The answer comes when the returned function is called. */
async function changePin(app: App) {
  const { page, button } = app;
  await openSecurity(app);
  await button(/Update your Kestrel App PIN/).click();
  const enter = (name: string, pin: string) =>
    page.getByRole('textbox', { name, exact: true }).fill(pin);
  await enter('Current PIN', '246810');
  await enter('New PIN', '975310');
  await enter('Confirm New PIN', '975310');
  await app.askForCode('Request TAC');
  await page.getByPlaceholder('Insert TAC').fill(app.code('60123456789'));
  return pressSlowly(app, 'Proceed', 'updatePin');
}

test('a warning about another request leads no user on who is choosing the first PIN', async ({
  app,
}) => {
  const { page, button, tab, text } = app;
  await app.open();
  await app.signIn('60112223344');
  await expect(text('KESTREL App PIN Code Setting')).toBeVisible();
  await app.follow('linemanagement');
  await tab('Family & Friends').click();
  await button(/^Delete/)
    .first()
    .click();
  const answer = await pressSlowly(app, 'Continue', 'removeFnFList', (route) => route.abort());

  await app.follow('topup');
  await tab('Share').click();
  await page.getByLabel('Recipient Number').fill('60123456789');
  await button('More Data').click();
  await button('Share').last().click();
  await button('Confirm').click();
  const heading = page.getByRole('heading', { name: 'PIN Code Setting' });
  await expect(heading).toBeVisible();
  answer();
  await expect(text(/^We could not confirm/)).toBeVisible();
  await app.closeDialog();
  await expect(text(/^We could not confirm/)).toHaveCount(0);
  await expect(heading).toBeVisible();
});

async function payBill({ page, button, follow }: App, method: string | RegExp) {
  await follow('paybill');
  await page.getByLabel('Enter Amount').fill('5000');
  await button(/^Payment Method/).click();
  await button(method).click();
  await button('Pay Bill').last().click();
}

test('the success of another page does not pass the code for an e-wallet', async ({ app }) => {
  const { page, text } = app;
  await app.open();
  await app.signIn('60123456789');
  await expect(text('Account Management')).toBeVisible();
  const answer = await changePin(app);

  await payBill(app, /e-Wallet/);
  await expect(text('TAC Verification')).toBeVisible();
  // The first two codes were for the sign-in and the PIN.
  await expect.poll(() => app.backend.state.outbox.length).toBe(3);
  answer();
  await expect(text('Your PIN has been changed.')).toBeVisible();
  await app.closeDialog();
  await expect(text('Your PIN has been changed.')).toHaveCount(0);
  expect(app.backend.state.lines.get('60123456789')!.SubscriberInfo!.wallet).toBe('150.00');
  await app.idle();
  await page.getByRole('textbox').last().fill(app.code('60123456789'));
  await expect(text('successfully paid RM 50.00')).toBeVisible();
});

test('a change that was told elsewhere leaves no page with a used code', async ({ app }) => {
  const { page, button, text } = app;
  await app.open();
  await app.signIn('60123456789');
  await expect(text('Account Management')).toBeVisible();
  const tellElsewhere = async (answer: () => void, news: string) => {
    await app.follow('rewards');
    await expect(text('Active Rewards')).toBeVisible();
    answer();
    await expect(text(news)).toBeVisible();
    await app.closeDialog();
    await button('Back').last().click();
  };
  await tellElsewhere(await changePin(app), 'Your PIN has been changed.');
  await expect(button(/Update your Kestrel App PIN/)).toBeVisible();

  await button('Back').click();
  await button('Profile details').click();
  await button('Edit Email Address').click();
  await page.getByPlaceholder('Password').fill('Kestrel123');
  await button('Next').last().click();
  await page.getByPlaceholder(/email address/i).fill('new@example.com');
  await button('Next').last().click();
  await page.getByRole('textbox', { name: 'OTP Verification' }).fill(app.code('new@example.com'));
  const answer = await pressSlowly(app, 'Next', 'verifyChangeEmail');
  await tellElsewhere(answer, 'EMAIL Changed Successfully');
  await expect(text('new@example.com').last()).toBeVisible();
  await expect(button('Edit Email Address')).toBeVisible();
});

test('a changed password signs out once an open payment has ended', async ({ app }) => {
  const { page, button, text } = app;
  await app.open();
  await app.signIn('60123456789');
  await expect(text('Account Management')).toBeVisible();
  await openSecurity(app);
  await button(/^Change\/Reset Password/).click();
  await page.getByPlaceholder('Current Password', { exact: true }).fill('Kestrel123');
  await page.getByPlaceholder('New Password', { exact: true }).fill('Kestrel124!');
  await page.getByPlaceholder('Current Confirm Password').fill('Kestrel124!');
  const answer = await pressSlowly(app, 'Reset', 'resetUserPassword');

  await payBill(app, 'Credit Card');
  await expect(app.payment).toBeVisible();
  answer();
  await button('Continue').click();
  await app.payment.click();
  await expect(text('Payment Successful')).toBeVisible();
  const restarted = page.waitForEvent('load');
  await button('OK').click();
  await restarted;
});

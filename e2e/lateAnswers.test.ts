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

test('what a market refuses late is told on any page, and the way back leads to a page that works', async ({
  app,
}) => {
  const { page, button, text } = app;
  const refuse = (route: Route) => route.fulfill({ status: 409, json: { message: 'Not today.' } });
  const refuseLate = async (name: string, request: string) => {
    const answer = await pressSlowly(app, name, request, refuse);
    await app.follow('rewards');
    await expect(text('Active Rewards')).toBeVisible();
    answer();
    await expect(text('Not today.')).toBeVisible();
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
  await refuseLate('Yes, remove it', 'remove_cart_item');

  await button('Checkout (1)').click();
  await button(/PAYMENT OPTION/).click();
  await button('Online Banking').click();
  await refuseLate('Place Order', 'checkout');
  await button('Place Order').click();
  await expect(app.payment).toBeVisible();
});

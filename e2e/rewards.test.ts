import type { Route } from '@playwright/test';

import { expect, test } from './app';

/** The service carries out the request, but its answer never arrives. */
async function lose(route: Route) {
  await route.fetch();
  await route.abort();
}

/** Another phone sends the same request first, so this one is refused. */
async function comeSecond(route: Route) {
  await route.fetch({ headers: { ...route.request().headers(), 'idempotency-key': 'other' } });
  await route.continue();
}

for (const [name, happens] of [
  ['a voucher whose answer is lost shows its code', lose],
  ['a voucher that another phone has redeemed is refused', comeSecond],
] as const) {
  test(name, async ({ app }) => {
    const { page, tab, button, text } = app;
    await app.open();
    await app.signIn('60123456789');
    await expect(text('Account Management')).toBeVisible();
    await app.follow('rewards');

    const coffee = button(/A coffee of the house/);
    const code = page.getByRole('img', { name: /^\d{13}$/ });
    await coffee.click();
    await page.getByRole('alertdialog').getByRole('button', { name: 'Redeem Now' }).click();
    const redeem = page.getByRole('dialog').getByRole('button', { name: 'Redeem Now' });
    // After a refusal, the voucher stays open for another try.
    const refusal = { data: { status: 0, message: 'Closed until nine.' } };
    await page.route('**/redeemReward', (route) => route.fulfill({ json: refusal }), { times: 1 });
    await redeem.click();
    await expect(text('Closed until nine.')).toBeVisible();
    await app.closeDialog();
    await page.route('**/redeemReward', happens);
    await redeem.click();
    if (happens === comeSecond) {
      await expect(text('This voucher has been redeemed already.')).toBeVisible();
      await app.closeDialog();
    } else {
      await expect(code).toBeVisible();
      await expect(redeem).toHaveCount(0);
    }

    await page.getByRole('dialog').getByRole('button', { name: 'Back' }).click();
    await expect(coffee).toHaveCount(0);
    await tab('Claimed').click();
    await coffee.click();
    await expect(code).toBeVisible();
  });
}

for (const [when, happens, told] of [
  ['whose transfer got no answer is not told as transferred', lose, /^We could not confirm/],
  ['that is gone already goes to nobody else', comeSecond, 'This voucher is not yours.'],
] as const) {
  test(`a voucher ${when}`, async ({ app }) => {
    const { page, button, text } = app;
    await app.open();
    await app.signIn('60123456789');
    await expect(text('Account Management')).toBeVisible();
    await app.follow('rewards');

    await button('Transfer').first().click();
    await page.getByLabel('Recipient Number').fill('60165550001');
    await button('Transfer').last().click();
    await page.route('**/transferReward', happens);
    await page.getByRole('alertdialog').getByRole('button', { name: 'Transfer' }).click();
    await expect(text(told)).toBeVisible();
    await page.getByRole('alertdialog').getByRole('button').click();
    if (happens === comeSecond) await button('Back').click();
    await expect(button(/Meranti Gadgets/)).toBeVisible();
    await expect(button(/A coffee of the house/)).toHaveCount(0);
  });
}

test('a voucher that gives data is told as redeemed when the answer is lost, and vouchers outlast a refusal', async ({
  app,
}) => {
  const { page, tab, button, text } = app;
  await app.open();
  await app.signIn('60123456789');
  await expect(text('Account Management')).toBeVisible();
  await app.follow('rewards');

  await button(/500 MB of data to give away/).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Redeem Now' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Redeem Now' }).click();
  await tab('Other').click();
  await page.getByLabel('Recipient Number').fill('60165550001');
  await app.loseAnswer('redeemReward');
  await button('Redeem Now').last().click();
  await expect(text('500 MB of data to give away has been redeemed.')).toBeVisible();
  await app.closeDialog();
  await expect(button(/500 MB of data to give away/)).toHaveCount(0);

  await page.route('**/rewardQuery', (route) => route.fulfill({ json: { status: 0 } }));
  await tab('Claimed').click();
  await expect(button(/500 MB of data to give away/)).toBeVisible();
});

test('a reward bought with points is confirmed even if the answer is empty', async ({ app }) => {
  const { page, button, text } = app;
  await app.open();
  await app.signIn('60123456789');
  await button('ZUNO').click();
  await button('All Rewards').click();
  await button(/^A coffee on us/).click();
  await page.route('**/redeemPoints', async (route) => {
    await route.fulfill({ response: await route.fetch(), body: '' });
  });
  await button('Redeem').last().click();
  await button('Yes').click();
  await expect(text('You will find it in My Rewards.')).toBeVisible();
});

test('an open voucher is not redeemed for a line that is selected later', async ({ app }) => {
  const { page, button, text } = app;
  await app.open();
  await app.signIn('60123456789');
  await expect(text('Account Management')).toBeVisible();
  await app.follow('rewards');
  await button(/A coffee of the house/).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Redeem Now' }).click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await app.follow('linemanagement');
  await button(/60139876543/).click();
  await expect(text('Season Pass Counter')).toBeVisible();
  await app.follow('rewards');
  await expect(button(/Breakfast for one/)).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

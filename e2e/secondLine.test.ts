import { expect, test } from './app';

const [main, second] = ['60123456789', '60139876543'];

test('what is paid or redeemed for a second line reaches that line, and no other', async ({
  app,
}) => {
  const { page, button, text } = app;
  const held = (msisdn: string) => {
    const { SubscriberInfo, SeasonPass } = app.backend.state.lines.get(msisdn)!;
    return [SubscriberInfo!.wallet, SeasonPass!.data];
  };
  const before = held(main);
  await app.open();
  await app.signIn(main);
  await expect(text('Account Management')).toBeVisible();

  await app.follow(`linemanagement/${second}`);
  await button('Top Up').last().click();
  await expect(text('RM 35.60').last()).toBeVisible();
  await button('Top Up').last().click();
  await app.payment.click();
  await button('OK').click();
  expect(held(second)).toEqual(['45.60', '12.5 GB']);

  await app.follow('rewards');
  await button(/1 GB of data/).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Redeem Now' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Redeem Now' }).click();
  await page.getByRole('radio', { name: second }).click();
  await button('Redeem Now').last().click();
  await button('Continue').click();
  expect(held(second)).toEqual(['45.60', '13.5 GB']);

  // The line's credit is too low, so the app must not report a purchase.
  app.backend.state.lines.get(second)!.SubscriberInfo!.MA = 0;
  await app.follow(`addon/${second}`);
  await page.getByRole('radio', { name: /RM20/ }).click();
  await button('Add On').last().click();
  await button('Yes').click();
  await expect(text(/not enough/)).toBeVisible();
  await button('Back').last().click();

  await app.follow('sp');
  await page
    .getByRole('group', { name: 'Line Account' })
    .getByText(second)
    .scrollIntoViewIfNeeded();
  await button(/Select Package/).click();
  await button('Select This Package').click();
  await button(/Payment Method/).click();
  await button('Credit Card').click();
  await button('Purchase').click();
  await button('Confirm').click();
  await app.payment.click();
  await expect(text('Payment Successful')).toBeVisible();
  expect(held(second)).not.toContain('13.5 GB');
  expect(held(main)).toEqual(before);
});

test('the home shows the line that is selected, also after a look at another line', async ({
  app,
}) => {
  const { tab, button } = app;
  await app.open();
  await app.signIn(main);
  await app.openSelfCare(main);
  await tab('Line').click();
  await button(new RegExp(second)).last().click();
  await button('Change Plan').waitFor();
  await button('Back').last().click();
  await tab('Home').last().click();
  await button('Pay Bill').waitFor();
  await button('Back').last().click();
  await expect(button(new RegExp(`${main}.*K89DB`, 's')).first()).toBeInViewport({ ratio: 0.9 });
});

test('a PIN tops up the line that is chosen, also when the answer is lost', async ({ app }) => {
  const { page, button, text } = app;
  const credit = () => Number(app.backend.state.lines.get(second)!.SubscriberInfo!.MA);
  const before = credit();
  await app.open();
  await app.signIn(main);
  await expect(text('Account Management')).toBeVisible();
  await app.follow('topup');
  await button('Softpin Top Up').click();
  // The page has such a button, too, which the dialog covers.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Purchase History' }).click();
  await button('Redeem').first().click();
  await button('Redeem Now').click();
  await button('Top Up').last().click();
  await app.loseAnswer('redeemPurchasedSoftpin');
  await page.getByRole('textbox').last().fill('246810');
  await expect(text('Success').first()).toBeVisible();
  expect(credit()).toBeGreaterThan(before);
});

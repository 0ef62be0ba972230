import { expect, test } from './app';

const aisyah = '60123456789';

test('a water bill is paid to the sen, once, and can be followed', async ({ app }) => {
  const { page, button, text, tab } = app;
  await app.open();
  await app.signIn(aisyah);
  await button('Kestrel Market').click();
  await tab('Mine').click();
  await button('Lifestyle').click();
  await button('Water').click();

  // Bills print the number in groups.
  const number = page.getByLabel('Account Number');
  await number.fill('2201 3344 5566');
  await expect(number).toHaveValue('220133445566');

  // A saved account fills in the number and the company.
  await button('Saved accounts').click();
  await page.getByRole('radio', { name: /Home/ }).click();
  await page.getByLabel('Enter Amount (RM)').fill('38.45');
  await button('Continue · RM 38.45').click();
  await button(/Payment Option/).click();
  await button('Online Banking').click();

  await app.leavePayment('Place Order');
  await button('Place Order').click();
  await expect(app.payment).toBeVisible();
  await app.loseAnswer('details');
  await app.payment.click();
  await expect(text('Payment not confirmed')).toBeVisible();
  await app.closeDialog();
  // The page reads the order again. It is paid, so it can only be followed.
  await button('See Activity').click();

  await expect(text('RM 38.45').last()).toBeVisible();
  // After the payment the form is empty.
  await button('Back').click();
  await expect(page.getByLabel('Enter Amount (RM)')).toHaveValue('');
  await expect(button('Continue')).toBeDisabled();
  await button('Back').click();
  await button('Activity').click();
  await expect(text('RM 38.45').last()).toBeVisible();
});

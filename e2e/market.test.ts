import { expect, test } from './app';

const aisyah = '60123456789';

test('an order goes to the address on the page, costs what it says there, and is placed once', async ({
  app,
}) => {
  const { page, button, text, tab } = app;
  const { shops, people } = app.backend.state;
  const member = shops.miniMarket.member(people[0]!);
  const before = member.orders.length;
  await app.open();
  await app.signIn(aisyah);
  await button('Kestrel Market').click();
  await tab('Cart').click();
  await page.getByRole('checkbox', { name: 'Rumah Senja' }).click();
  await button('Checkout (1)').click();

  await button(/^Delivery address/).click();
  const office = page.getByRole('radio', { name: /Menara Senja/ });
  await office.click();
  await expect(office).toBeChecked();
  await button('Back').click();
  await expect(button(/^Delivery address.*Menara Senja/)).toBeVisible();
  await expect(text('RM 231.00').last()).toBeVisible();

  await button(/PAYMENT OPTION/).click();
  await button('Online Banking').click();
  await app.leavePayment('Place Order');
  expect(member.orders).toHaveLength(before);

  await button('Place Order').click();
  await app.payment.click();
  await expect(text(/order confirmed/)).toBeVisible();
  await button('Close').click();
  await expect(tab('Home')).toHaveAttribute('aria-selected', 'true');

  expect(member.orders).toHaveLength(before + 1);
  expect(member.orders[0]).toMatchObject({ total: 231, deliveryAddress: { title: 'Office' } });
  expect(member.cart).toHaveLength(3);
  expect(member.checkout).toBeUndefined();
});

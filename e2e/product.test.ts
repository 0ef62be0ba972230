import { expect, test } from './app';

test('a guest who closes the sign-in is back at the product, also when a message has led there', async ({
  app,
}) => {
  const { page, button, tab, text } = app;
  const messages = [{ title: 'Sale', body: 'Today only', dl: 'SuperAppKestrelMarket' }];
  await page.addInitScript(() => localStorage.setItem('superAppFirebaseToken', 'device'));
  await app.open();
  await tab('Profile').click();
  await page.route('**/push/device', (route) => route.fulfill({ json: messages.splice(0) }));
  await text('Today only').click();
  await button(/Pulse fitness watch/)
    .first()
    .click();
  await button('Add to Cart').click();
  await page.getByRole('main').getByRole('button', { name: 'Close' }).click();
  await expect(text('Product Specification')).toBeVisible();
});

test('a guest signs in at a product, comes back to it, buys it and asks its merchant', async ({
  app,
}) => {
  const { page, button, text } = app;
  const { shops, people } = app.backend.state;
  const member = shops.miniMarket.member(people[0]!);
  const { length } = member.cart;
  await app.open();
  await button('Kestrel Market').click();
  await button(/Pulse fitness watch/)
    .first()
    .click();

  await button('Add to Cart').click();
  const number = '60123456789';
  await page.getByPlaceholder('Mobile No. or Email').fill(number);
  await button('Log In').click();
  await expect(text('OTP Sent!')).toBeVisible();
  await page.getByRole('textbox').last().fill(app.code(number));
  await button('Next').click();

  await button('Add to Cart').click();
  const sheet = page.getByRole('dialog', { name: 'Pulse fitness watch' });
  await sheet.getByRole('radio', { name: 'Sand' }).click();
  await sheet.getByRole('radio', { name: '44 mm' }).click();
  await sheet.getByRole('button', { name: 'More' }).click();
  await expect(sheet.getByText('MYR 322.15')).toBeVisible();
  // The cart is slow. The product doesn't wait for it.
  await page.route('**/get_cart', () => {});
  await sheet.getByRole('button', { name: 'Add to Cart' }).click();
  await button('OK').click();
  expect(member.cart).toHaveLength(length + 1);
  expect(member.cart.at(-1)).toMatchObject({ quantity: 2 });
  await page.unroute('**/get_cart');

  // After a lost answer the cart tells whether the product is there.
  await button('Add to Cart').click();
  await sheet.getByRole('radio', { name: 'Sand' }).click();
  await sheet.getByRole('radio', { name: '40 mm' }).click();
  await app.loseAnswer('add_product_to_cart');
  await sheet.getByRole('button', { name: 'Add to Cart' }).click();
  await expect(text(/We could not confirm/)).toBeVisible();
  await app.closeDialog();
  await sheet.getByRole('button', { name: 'Close' }).click();
  await expect(button(`Cart, ${length + 2}`)).toBeVisible();

  await button('Chat').click();
  await page.getByRole('textbox').fill('Is the strap leather?');
  await button('Send').click();
  // When the merchant has the message, it moves from the field into the conversation.
  await expect(page.getByRole('textbox')).toHaveValue('');
  await expect(text('Is the strap leather?')).toBeVisible();

  // The answer to "Hello?" is lost, but the buyer sees it in the conversation. So one more press can't send it again.
  const { messages } = member.conversations.find(({ goods }) => goods.slug === 'pulse-watch')!;
  const field = page.getByRole('textbox');
  await field.fill('Hello?');
  await app.loseAnswer('add_chat_and_chat_item');
  await button('Send').click();
  await app.closeDialog();
  await expect(field).toHaveValue('');
  await expect(text('Hello?')).toHaveCount(1);

  // The same words again are another message. It has not arrived, so it stays in the field.
  await field.fill('Hello?');
  await page.route('**/add_chat_and_chat_item', (route) => route.abort(), { times: 1 });
  await button('Send').click();
  const read = page.waitForResponse('**/get_chat_items');
  await app.closeDialog();
  await read;
  await expect(text('Hello?')).toHaveCount(2);
  await button('Send').click();
  await expect(field).toHaveValue('');
  expect(messages).toHaveLength(3);
});

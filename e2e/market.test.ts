import { type App, expect, test } from './app';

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
  await tab(/Cart/).click();
  await page.getByRole('checkbox', { name: 'Rumah Senja' }).click();
  await button('Checkout (1)').click();

  await button(/^Delivery address/i).click();
  const office = page.getByRole('radio', { name: /Menara Senja/ });
  await office.click();
  await expect(office).toBeChecked();
  await button('Back').click();
  await expect(button(/^Delivery address.*Menara Senja/i)).toBeVisible();
  await expect(text('RM 231.00').last()).toBeVisible();

  await button(/PAYMENT OPTION/).click();
  await button('Online Banking').click();
  await app.leavePayment('Place Order', 'get_checkout_items');
  expect(member.orders).toHaveLength(before);

  // Once the page has been read again, another phone applies a promo code.
  await button('Place Order').click({ trial: true });
  shops.miniMarket.applyPromo(member, 'KESTREL10');
  await button('Place Order').click();
  await expect(text(/^Your order has changed/)).toBeVisible();
  await app.closeDialog();
  await expect(text('RM 209.10').last()).toBeVisible();

  await button('Place Order').click();
  await app.payment.click();
  await expect(text(/order confirmed/)).toBeVisible();
  await button('Close').click();
  await expect(tab('Home')).toHaveAttribute('aria-selected', 'true');

  expect(member.orders).toHaveLength(before + 1);
  expect(member.orders[0]).toMatchObject({ total: 209.1, deliveryAddress: { title: 'Office' } });
  expect(member.cart).toHaveLength(3);
  await expect.poll(() => member.checkout).toBeUndefined();
});

test('on a bad network a cart counts every tap, and a change of variant never loses the product', async ({
  app,
}) => {
  const { page, button, tab } = app;
  const { shops, people } = app.backend.state;
  const member = shops.miniMarket.member(people[0]!);
  const entryOf = (slug: string) => member.cart.find(({ goods }) => goods.slug === slug);
  await app.open();
  await app.signIn(aisyah);
  await button('Kestrel Market').click();
  await tab(/Cart/).click();

  // Each answer takes longer than the next tap.
  await page.route('**/cart_item_*', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 300));
    await route.continue();
  });
  const more = button('More Drift wireless earbuds');
  for (let tap = 0; tap < 3; tap++) await more.click();
  for (const name of [/^Drift/, /^Aero/]) await page.getByRole('checkbox', { name }).click();
  await expect(button('Checkout (6)')).toBeEnabled();
  expect(entryOf('drift-earbuds')).toMatchObject({ quantity: 4, selected: true });

  const faults: [path: string, isCarriedOut: boolean, colour: string][] = [
    ['remove_cart_item', false, 'midnight'],
    ['remove_cart_item', true, 'midnight'],
    ['add_product_to_cart', false, 'midnight'],
    ['add_product_to_cart', true, 'silver'],
  ];
  for (const [path, isCarriedOut, colour] of faults) {
    await page.route(
      `**/${path}`,
      async (route) => {
        if (isCarriedOut) await route.fetch();
        await route.abort();
      },
      { times: 1 },
    );
    await button(/^Variant: Midnight/).click();
    await page.getByRole('radio', { name: 'Silver' }).click();
    await page.getByRole('radio', { name: '256 GB' }).click();
    await button('Confirm').click();
    await expect(app.text(/We could not confirm/)).toBeVisible();
    await app.closeDialog();
    // The window stays open as long as the cart has the old variant.
    if (colour === 'midnight') await button('Close').click();
    await expect(button(new RegExp(`^Variant: ${colour}`, 'i'))).toBeVisible();
    await expect
      .poll(() => entryOf('aero-s5'))
      .toMatchObject({ quantity: 2, selected: true, colour: { slug: colour } });
  }
});

test('of two equal entries in a cart, the one that the buyer has chosen gets another variant', async ({
  app,
}) => {
  const { page, button, tab } = app;
  const { shops, people } = app.backend.state;
  const shop = shops.miniMarket;
  const member = shop.member(people[0]!);
  const { slug, colours, specifications } = shop.find('pulse-watch')!;
  const choice = { colorSlug: colours[0]!.slug, specificationId: specifications[0]!.slug };
  // A market may make an entry of its own for each addition.
  shop.add = ({ cart }, added) => void cart.push(shop.entry(added));
  member.cart = [];
  for (const quantity of [1, 2]) {
    shop.add(member, { slug, currency: 'MYR', quantity, ...choice });
  }
  await app.open();
  await app.signIn(aisyah);
  await button('Kestrel Market').click();
  await tab(/Cart/).click();
  await button(/^Variant/)
    .last()
    .click();
  await page.getByRole('radio', { name: 'Sand' }).click();
  await page.getByRole('radio', { name: '44 mm' }).click();
  // After a refusal the entry is put back, and is still the one that changes.
  const soldOut = { json: { message: '2347' } };
  await page.route('**/add_product_to_cart', (route) => route.fulfill(soldOut), { times: 1 });
  await button('Confirm').click();
  await app.closeDialog();
  await expect.poll(() => member.cart.length).toBe(2);
  await button('Confirm').click();
  await expect
    .poll(() => member.cart.map(({ colour, quantity }) => [colour.name, quantity]))
    .toEqual([
      ['Black', 1],
      ['Sand', 2],
    ]);
});

/** Opens the cart of Kumar, who has checked out an order and not paid it. */
async function openCart(app: App) {
  await app.open();
  await app.signIn('60165550001');
  await app.button('Kestrel Market').click();
  await app.tab(/Cart/).click();
}

/** Places the order that waits for its payment. */
async function orderPending({ button }: App) {
  await button(/pending payments/).click();
  await button(/PAYMENT OPTION/).click();
  await button('Online Banking').click();
  await button('Place Order').click();
}

test('an order that may be paid is not paid again without a question, though its result was lost', async ({
  app,
}) => {
  const { page, button, text } = app;
  const { shops, people } = app.backend.state;
  const member = shops.miniMarket.member(people.find(({ user }) => user.firstName === 'Kumar')!);
  await openCart(app);
  // The bank takes the money, but its way back to the app is lost.
  await page.route('**/*', async (route) => {
    if (!route.request().isNavigationRequest() || route.request().method() !== 'POST') {
      return route.fallback();
    }
    await route.fetch({ maxRedirects: 0 });
    await route.abort();
  });
  await orderPending(app);
  await app.payment.click();
  await expect.poll(() => member.orders).toHaveLength(1);
  await button('Back').click();
  await expect(text('Payment not confirmed')).toBeVisible();
  await app.closeDialog();

  // The market keeps the checkout open. The buyer comes back to it later.
  await button('Back').click();
  await button('Back').last().click();
  await orderPending(app);
  await expect(text(/check your orders before you pay again/)).toBeVisible();
  await button('My Order').click();
  await expect(text(member.orders[0]!.orderId)).toBeVisible();
  expect(member.orders).toHaveLength(1);
});

test('a buyer who has paid reads only that, also when the market has closed the checkout', async ({
  app,
}) => {
  const { button, text } = app;
  const shop = app.backend.state.shops.miniMarket;
  const complete = shop.complete.bind(shop);
  shop.complete = (member) => {
    const orders = complete(member);
    member.checkout = undefined;
    return orders;
  };
  await openCart(app);
  await orderPending(app);
  await app.payment.click();
  await expect(text(/order confirmed/)).toBeVisible();
  await button('Close').click();
  await expect(text('Latest Collection')).toBeVisible();
  await expect(app.page.getByRole('alertdialog')).toHaveCount(0);
});

test('a buyer who cancels a checkout that may be paid is led to the orders', async ({ app }) => {
  const { button, text } = app;
  const { shops, people } = app.backend.state;
  const member = shops.miniMarket.member(people.find(({ user }) => user.firstName === 'Kumar')!);
  await openCart(app);
  await orderPending(app);
  await expect(app.payment).toBeVisible();
  await button('Back').click();
  await expect(text('Payment not confirmed')).toBeVisible();
  await app.closeDialog();

  await button('Place Order').click({ trial: true });
  shops.miniMarket.complete(member);
  await button('Back').click();
  await button('Yes').click();
  await expect(text(/If you have paid, you will find it under your orders/)).toBeVisible();
  await button('My Order').click();
  await expect(text(member.orders[0]!.orderId)).toBeVisible();
  expect(member.checkout).toBeUndefined();
});

test('a buyer reviews a product once, and answers a merchant once', async ({ app }) => {
  const { page, button, text, tab } = app;
  const { shops, people } = app.backend.state;
  const { complaints } = shops.miniMarket.member(people[0]!);
  await app.open();
  await app.signIn(aisyah);
  await button('Kestrel Market').click();
  await tab('Mine').click();
  await button('Completed').click();
  const reviewed = button('Reviewed');
  await expect(reviewed.first()).toBeVisible();
  const before = await reviewed.count();
  await button('Review').first().click();
  await button('Submit').click();
  await button('Yes').click();
  await expect(text('Review & Rate submit success')).toBeVisible();
  await app.closeDialog();
  await expect(reviewed).toHaveCount(before + 1);

  await button('Complaint List').click();
  await button(/^The box was open/).click();
  const field = page.getByPlaceholder('Write a message...');
  await field.fill('Thank you!');
  await app.loseAnswer('reply_complain');
  await button('Send').click();
  await expect(text(/We could not confirm/)).toBeVisible();
  await app.closeDialog();
  // The page reads the messages again, and the answer is among them. So it is no longer in the field.
  await expect(text('Thank you!')).toHaveCount(1);
  await expect(field).toHaveValue('');
  expect(complaints[0]!.replies).toHaveLength(2);
});

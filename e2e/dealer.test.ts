import type { Route } from '@playwright/test';

import { type App, expect, test } from './app';

async function signInDealer({ page, button }: App, id = 'KD1005') {
  await page.getByLabel('MSISDN or Partner ID').fill(id);
  await page.getByLabel('Password', { exact: true }).fill('Kestrel123');
  await button('Log In').last().click();
}

/** Opens the page where the dealer pays for the first entry of their cart. */
async function openCheckout(app: App) {
  const { people, shops } = app.backend.state;
  const shop = shops.bexaMarket;
  const member = shop.member(people.find(({ dealer }) => dealer === 'KD1005')!);
  shop.select([member.cart[0]!], true);
  shop.checkOut(member, false);
  await app.open();
  await app.signIn('60198887777');
  await app.button('BEXA').click();
  await signInDealer(app);
  await app.button(/^Cart/).click();
  await app.button('Payments').click();
  return { shop, member };
}

for (const [outcome, dealerId, added] of [
  ['is saved after they sign in again', 'KD1005', 1],
  ['is not saved for another dealer who signs in', 'KD1004', 0],
] as const) {
  test(`an address that a dealer enters as their session expires ${outcome}`, async ({ app }) => {
    const { page, tab, button, text } = app;
    const { people, shops, signOns } = app.backend.state;
    const person = people.find(({ dealer }) => dealer === dealerId)!;
    const { addresses } = shops.bexaMarket.member(person);
    const before = addresses.length;
    const choose = async (field: RegExp, choice: string) => {
      await button(field).click();
      await page.getByRole('dialog').getByRole('button', { name: choice }).click();
    };

    await app.open();
    await app.signIn('60198887777');
    await button('BEXA').click();
    await signInDealer(app);
    await tab('More').click();
    await button(/Address/).click();
    await page.getByLabel('Address', { exact: true }).fill('77 Jalan Baru');
    // The cities of a state that was chosen by mistake come late.
    const cities = '**/get_province_cities';
    const slowly = async (route: Route) => {
      await page.waitForTimeout(500);
      await route.continue();
    };
    await page.route(cities, slowly, { times: 1 });
    const mistaken = page.waitForRequest(cities);
    await choose(/^State/, 'Johor');
    await choose(/^State/, 'Kedah');
    await (await mistaken).response();
    await choose(/^City/, 'Alor Setar');
    await page.getByLabel('Zip Code').fill('05100');
    await page.getByLabel(/Phone/).last().fill('0198887777');

    signOns.clear();
    await button('Save Address').click();
    await signInDealer(app, dealerId);
    const sign = added ? 'Success add delivery address' : `+${person.user.MSISDN}`;
    await expect(text(sign).first()).toBeVisible();
    expect(addresses).toHaveLength(before + added);
    await expect(page.getByRole('alertdialog')).toHaveCount(added);
  });
}

test('credit pays only for the checkout that the dealer sees', async ({ app }) => {
  const { page, button, text } = app;
  const { shop, member } = await openCheckout(app);
  const more = [...member.checkout!.entries, member.cart[0]!];
  await page.getByRole('switch').click();
  await expect(text('Credit Points')).toBeVisible();

  // A colleague with the same partner ID checks out more.
  shop.cancel(member);
  shop.select(more, true);
  shop.checkOut(member, false);
  await button('Place Order').click();
  await expect(text('Your order has changed. Please check it again.')).toBeVisible();
  expect(member.checkout).toBeDefined();

  await app.closeDialog();
  await expect(text('Use 220.00 BEXA Credit')).toBeVisible();

  // Nobody knows whether this request has paid. One more press must not pay.
  await page.route('**/approve_checkout_with_credit', (route) => route.abort(), { times: 1 });
  await button('Place Order').click();
  await expect(text('Not confirmed')).toBeVisible();
  await app.closeDialog();
  await button('Place Order').click();
  await expect(text('Please select a payment method')).toBeVisible();
  await app.closeDialog();

  await page.getByRole('switch').click();
  await expect(text('Credit Points')).toBeVisible();
  await button('Place Order').click();
  await expect(text('Your order is paid with BEXA credit.')).toBeVisible();
  expect(member.checkout).toBeUndefined();
});

test('a checkout that is paid while the dealer reads a message has closed on the way back', async ({
  app,
}) => {
  const { page, button, text } = app;
  await openCheckout(app);
  await page.getByRole('switch').click();
  await expect(text('Credit Points')).toBeVisible();
  let answer = () => {};
  const late = new Promise<void>((resolve) => (answer = resolve));
  const credit = '**/approve_checkout_with_credit';
  await page.route(credit, (route) => late.then(() => route.continue()));
  const sent = page.waitForRequest(credit);
  await button('Place Order').click();
  await sent;

  await app.follow('rewards');
  await expect(text('Active Rewards')).toBeVisible();
  answer();
  await expect(text('Your order is paid with BEXA credit.')).toBeVisible();
  await app.closeDialog();
  await button('Back').last().click();
  await expect(text('Shopping Cart')).toBeVisible();
});

test('a dealer is not sent to the bank for goods or an address that they have not seen', async ({
  app,
}) => {
  const { button, text } = app;
  const { member } = await openCheckout(app);
  const checkout = member.checkout!;
  const [packs] = checkout.entries;
  // A colleague with the same partner ID changes the checkout. The total stays the same.
  const changes = [
    () => (checkout.address = member.addresses[1]),
    () => (packs!.specification = packs!.goods.specifications[1]!),
  ];
  for (const change of changes) {
    await expect(text('Phone Number')).toBeVisible();
    change();
    await button('Place Order').click();
    await expect(text('Your order has changed. Please check it again.')).toBeVisible();
    await app.closeDialog();
  }
  await expect(text(/88 Lorong Kilang/)).toBeVisible();
  // The credit doesn't pay here, so it may be spent elsewhere.
  member.credit = [];
  await button('Place Order').click();
  await expect(app.payment).toBeVisible();
});

test("a covered sign-in of a dealer doesn't keep the customer from paying", async ({ app }) => {
  const { page, button, text } = app;
  await openCheckout(app);
  await expect(text('Total').last()).toBeVisible();
  app.backend.state.signOns.clear();
  await button('Place Order').click();
  await page.getByLabel('MSISDN or Partner ID').waitFor();

  await app.follow('topup');
  await page.getByLabel('Recipient Number').fill('60112223344');
  await page.getByLabel('Enter Amount').fill('1000');
  await button(/^Payment Method/).click();
  await button('Online Banking').click();
  await button('Top Up').click();
  await app.payment.click();
  await expect(text('Payment Successful')).toBeVisible();
});

test('a payment that is pending at the bank is no purchase, and is not repeated by one press', async ({
  app,
}) => {
  const { page, button, text } = app;
  await openCheckout(app);
  await button('Place Order').click();
  await page.frameLocator('iframe').getByRole('button', { name: 'Cancel' }).click();
  await expect(text('Payment Cancelled')).toBeVisible();
  await app.closeDialog();

  await button('Place Order').click();
  await expect(app.payment).toBeVisible();
  for (const order of app.backend.state.orders.values()) order.pay = () => ({ message: 2093 });
  await app.payment.click();
  await expect(text(/^Your payment is pending through bank/)).toBeVisible();
  await button('Back').last().click();
  await button('Place Order').click();
  await expect(text('Please select a payment method')).toBeVisible();
});

test("a dealer stays signed in when the customer's session ends, until somebody else signs in", async ({
  app,
}) => {
  const { page, tab, button, text } = app;
  await app.open();
  // The dealer signs in before the customer does.
  await button('BEXA').click();
  await page.getByRole('checkbox', { name: 'Keep me signed in' }).click();
  await signInDealer(app);
  await tab('Orders').waitFor();
  await button('Back').click();
  await app.signIn('60198887777');
  await button('BEXA').click();
  await tab('Orders').waitFor();

  app.backend.state.sessions.clear();
  await button('Back').click();
  await expect(text(/Your session has expired/)).toBeVisible();
  const restarted = page.waitForEvent('load');
  await app.closeDialog();
  await restarted;
  await button('Close').click();
  await button('BEXA').click();
  await tab('Orders').click();
  await expect(text('Order ID: KM240100')).toBeVisible();

  await page.goto('/');
  await app.signIn('60123456789');
  await button('BEXA').click();
  await expect(page.getByLabel('MSISDN or Partner ID')).toBeVisible();
});

test("after signing out, a dealer's shop asks for their sign-in again", async ({ app }) => {
  const { page, tab, button } = app;
  await app.open();
  await app.signIn('60198887777');
  await button('BEXA').click();
  await page.getByLabel('Keep me signed in').click();
  await signInDealer(app);
  await tab('Explore').waitFor();
  await page.goto('/');
  await tab('Profile').click();
  await button('Log out').click();
  await expect(button('Finance')).toBeVisible();
  await app.signIn('60198887777');
  await button('BEXA').click();
  await expect(page.getByLabel('MSISDN or Partner ID')).toBeVisible();
});

test('the bin removes a product whose quantity was just typed, and an open order closes for another dealer', async ({
  app,
}) => {
  const { page, tab, button, text } = app;
  const { people, shops, signOns } = app.backend.state;
  const { cart } = shops.bexaMarket.member(people.find(({ dealer }) => dealer === 'KD1005')!);
  const { length } = cart;
  await app.open();
  await app.signIn('60198887777');
  await button('BEXA').click();
  await signInDealer(app);
  await button(/^Cart/).click();
  const quantities = page.getByLabel(/^Quantity/);
  await quantities.first().fill('33');
  await button(/^Delete/)
    .first()
    .click();
  await expect(quantities).toHaveCount(length - 1);

  await button('Back').click();
  await tab('Orders').click();
  await button(/KM240100/).click();
  signOns.clear();
  await button('Cancel Order').click();
  await button('Yes').click();
  const refusal = { status: 401, json: { message: '1002' } };
  await page.route('**/bexa/login', (route) => route.fulfill(refusal), { times: 1 });
  await signInDealer(app);
  await expect(text('Invalid user credentials')).toBeVisible();
  await app.closeDialog();
  await signInDealer(app, 'KD1004');
  await expect(text('Your orders will appear here.')).toBeVisible();
  await expect(text('KM240100')).toHaveCount(0);
});

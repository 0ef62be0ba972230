/*
 * Runs both markets from end to end: requests are looked up by their path and run with a Call,
 * while payments are driven through the entries of state.orders or the gateway. The tests share
 * one BackendState, so carts, orders and credit left by one test are there for the next. Where
 * earlier steps could matter, a value is read just before the action and compared afterwards,
 * instead of expecting a fixed one.
 */
import type { CreditSummary } from '#/api/bexaMarketApi';
import type { MarketCart, MarketOrder } from '#/api/market';
import { gateway } from '../pages/gateway';
import { Refused } from '../refused';
import { Call } from '../service';
import { BackendState } from '../state';
import { findFunction } from '.';

const state = new BackendState();
const [aisyah, daniel, , kumar] = state.people;

/** Sends a request like the app. Returns a refusal with a result code like any other answer. */
async function ask(path: string, token: string | undefined, request: object = {}) {
  // named holds the values found in the path itself, such as the ID in a reload's checkout path.
  // They are spread last below, so they win over a field of the same name in the request.
  const { run, signedOnTo, named } = findFunction(path)!;
  const call = new Call(state, token, 'http://localhost:4000', signedOnTo);
  // The async wrapper turns an exception that run throws at once into a rejection, which the catch
  // below can handle.
  const answer = (async () => run(call, { ...request, ...named }))();
  return (await answer.catch((failure: Refused) => {
    // Status 400 becomes an ordinary answer. A 404 or 409 stays a rejection, which is why some
    // checks use rejects and others compare a message.
    if (failure.status !== 400) throw failure;
    return { message: failure.message };
  })) as { message: string; cartJson?: MarketCart; [more: string]: unknown };
}

const signOn = (person = aisyah!) => {
  const session = state.openSession(person);
  // The two tokens are not interchangeable: the /v1 paths below take the session's token, the
  // /minimarket paths the shop's.
  return { session, shop: state.signOn('miniMarket', person, session) };
};

test('a market knows its callers by its own tokens, until their session ends', async () => {
  const { session, shop } = signOn();
  const searches = '/minimarket/api/getRecentSearch';

  expect(await ask(searches, shop)).toMatchObject({ message: 8489 });
  // The session's own token does not open the market; it is rejected as expired, just like a
  // market token whose session has been closed.
  await expect(ask(searches, session.token)).rejects.toThrow('expired');
  state.closeSession(session);
  await expect(ask(searches, shop)).rejects.toThrow('expired');
});

test('a fixed address may name what it is about', () => {
  expect(findFunction('/v1/checkpoint')).toBeTruthy();
  expect(findFunction('/v1/checkpoint/more')).toBeUndefined();
});

test('an order costs what the checkout says, is paid once, and becomes one order for each merchant', async () => {
  const { session, shop } = signOn();
  const entries = async () =>
    Object.values((await ask('/minimarket/api/get_cart', shop)).cartJson?.merchantProducts ?? {});
  for (const { itemsJson } of await entries()) {
    for (const { _id, quantity, stock } of itemsJson ?? []) {
      // An entry that asks for more than the stock is not selected and stays in the cart.
      if (quantity <= stock)
        await ask('/minimarket/api/select_cart_single_item', shop, { itemId: _id });
    }
  }
  const checkOut = () =>
    ask('/minimarket/api/checkout_cart_selected_items', shop, { selection: 1 });
  expect(await checkOut()).toMatchObject({ message: '1930' });
  expect(await checkOut()).toMatchObject({ message: '1424' });
  // Two phones, a pair of earbuds at 20 % off and a coffee maker, from two merchants who send parcels.
  const total = 2 * 1299 + 151.2 + 219 + 8 + 12;

  // map copies the address text into new objects, so the later change to addresses[0].address
  // leaves home as it was.
  const [home, office] = state.shops.miniMarket.member(aisyah!).addresses.map((address) => ({
    address1: address.address,
    city: address.cityName,
    postcode: address.postalCode,
  }));
  const order = (amount: number, orderAddress = home) =>
    ask('/v1/orders', session.token, { amount, orderAddress });
  // The amount sent is only compared with the computed total, here RM 2988.20, so RM 1 is refused
  // and not charged.
  await expect(order(1)).rejects.toThrow('total has changed');
  await expect(order(total, office)).rejects.toThrow('order has changed');
  const inParts = { amount: total, orderAddress: home, installmentPlanID: 'Senja Bank 6' };
  const unknown = { message: 'There is no such instalment plan.' };
  // An unknown plan is refused with status 400, so ask returns it as an answer; the two refusals
  // above are rejections with 409.
  expect(await ask('/v1/orders', session.token, inParts)).toEqual(unknown);
  const { data } = await order(total);
  const { ID } = data as { ID: string };
  const pay = { callbackURL: 'http://localhost:8081/back.html', paymentType: 'Fpx' };
  await expect(ask(`/v1/reload/${ID}/checkout`, signOn(daniel).session.token, pay)).rejects.toThrow(
    'no such order',
  );
  await ask(`/v1/reload/${ID}/checkout`, session.token, pay);

  const placed = () => ask('/minimarket/api/get_order_history', shop, { shippingStatus: 0 });
  const before = ((await placed()).result as { docs: unknown[] }).docs.length;
  const [page] = [...state.orders.values()];
  expect(page).toMatchObject({ amount: total });

  // The user changes the order on another phone while the payment page is open.
  const promo = (name: string) =>
    ask(`/minimarket/api/${name}_promo_code`, shop, {
      promoCode: 'RAYA20',
      promoCodeId: 'promo-RAYA20',
    });
  await promo('apply');
  // The code changes the total of the same checkout, and refuse computes it again on each call, so
  // the open payment page notices.
  expect(page!.refuse!()).toMatch('total has changed');
  await promo('remove');
  const { addresses } = state.shops.miniMarket.member(aisyah!);
  const sendTo = (at: number) =>
    ask('/minimarket/api/change_address_in_checkout', shop, { addressId: addresses[at]!._id });
  // A different address alone is enough for a refusal, and going back to the first one makes the
  // same page payable again.
  await sendTo(1);
  expect(page!.refuse!()).toMatch('order has changed');
  await sendTo(0);
  expect(page!.refuse!()).toBeUndefined();

  page!.pay();
  expect(page!.refuse!()).toBeTruthy();
  // A later change of the address applies only to later orders.
  addresses[0]!.address = '999 Jalan Lain';
  const { docs } = (await placed()).result as { docs: MarketOrder[] };
  expect(docs).toHaveLength(before + 2);
  expect(docs[0]!.deliveryAddress!.address).toBe(home!.address1);
  // The checkout stays until the app closes it. What was paid does not come back into the cart.
  const waiting = () => ask('/minimarket/api/get_checkout_items', shop);
  expect(await waiting()).toMatchObject({ message: '1426' });
  // The cart is read before and after the checkout is closed; equal entries show that closing puts
  // nothing back.
  const left = await entries();
  await ask('/minimarket/api/cancel_checkout_cart', shop);
  expect(await waiting()).toMatchObject({ message: '1424' });
  expect(await entries()).toEqual(left);
});

test('a cart takes no more than there is, and nothing from somebody without an address', async () => {
  const choice = {
    slug: 'aero-s5',
    currency: 'MYR',
    colorSlug: 'silver',
    specificationId: '256-gb',
  };
  const add = (token: string, more: object) =>
    ask('/minimarket/api/add_product_to_cart', token, { ...choice, ...more });
  const { shop } = signOn(kumar);

  // Each refusal differs from the accepted request at the end in one thing: the caller without an
  // address, the quantity or the colour.
  expect(await add(signOn(daniel).shop, { quantity: 1 })).toMatchObject({ message: '1411' });
  expect(await add(shop, { quantity: 3 })).toMatchObject({ message: '1417' });
  expect(await add(shop, { quantity: 1, colorSlug: 'coral' })).toMatchObject({ message: '2347' });
  expect(await add(shop, { quantity: -1 })).toMatchObject({ message: '1932' });
  expect(await add(shop, { quantity: 1 })).toMatchObject({ message: '1420' });
});

test('only its buyer reads a conversation', async () => {
  const read = (token: string) =>
    ask('/minimarket/api/get_chat_items', token, { chatId: 'chat-aero-s5', page: 1 });
  expect(await read(signOn(aisyah).shop)).toMatchObject({ message: '2113' });
  // toEqual allows no other field, so the answer to a stranger carries no part of the
  // conversation.
  expect(await read(signOn(daniel).shop)).toEqual({ message: '2123' });
});

test('the Bexa market asks dealers to sign in by a code', async () => {
  // No token and an unknown token have different codes, 1387 and 2152, and both come as answers
  // rather than rejections.
  expect(await ask('/bexamarket/api/bexa/get_cart', undefined)).toMatchObject({ message: '1387' });
  expect(await ask('/bexamarket/api/bexa/get_cart', 'old')).toMatchObject({ message: '2152' });
  const wrong = { dealerId: 'KD1005', password: 'no' };
  expect(await ask('/bexamarket/api/bexa/login', undefined, wrong)).toMatchObject({
    message: '1002',
  });
  const { token } = await ask('/bexamarket/api/bexa/login', undefined, {
    dealerId: 'kd1005',
    password: 'Kestrel123',
  });
  expect(await ask('/bexamarket/api/bexa/get_cart', token as string)).toMatchObject({
    message: '1426',
  });
});

test('a dealer pays what the market asks, once, at the gateway or from the credit', async () => {
  const [dealer, other] = ['KD1005', 'KD1004'].map((id) =>
    state.signOn(
      'bexaMarket',
      state.people.find((person) => person.dealer === id)!,
    ),
  ) as [string, string];
  const bexa = (path: string, request?: object) =>
    ask(`/bexamarket/api/bexa/${path}`, dealer, request);
  // Puts the first item of the first merchant into a checkout. It runs once before each of the two
  // ways to pay.
  const checkOutFirst = async () => {
    const { cartJson } = await bexa('get_cart');
    const [group] = Object.values(cartJson!.merchantProducts!);
    await bexa('select_cart_single_item', { itemId: group!.itemsJson![0]!._id });
    expect(await bexa('checkout_cart_selected_items', { selection: 1 })).toMatchObject({
      message: '1930',
    });
  };

  await checkOutFirst();
  // Twenty starter packs for RM 8 with 5 % off, and the parcel for RM 8.
  const { RefNo: referanceNo } = await bexa('select_payment_method', { code: 'IPAY' });
  // Twenty times RM 8 is 160, less 5 % is 152, and the parcel makes it 160.00 again.
  const order = { amount: '160.00', paymentMethod: 2, referanceNo, token: dealer };
  const create = (changes: object) =>
    ask('/payment/ePaymentCreateOrderBexaMarket', signOn().session.token, {
      ...order,
      returnUrl: 'http://localhost:8081/payment-return.html',
      ...changes,
    });
  // The amount and the dealer's token must both fit the reference; either one wrong gives 1052.
  expect(await create({ amount: '1.00' })).toMatchObject({ message: 1052 });
  expect(await create({ token: other })).toMatchObject({ message: 1052 });
  const { url } = await create({});
  // Asked by the reference, the market answers 2070 before the payment and 2068 after it.
  const isPaid = () => bexa('handle_ipay88_reterive_order', { RefNo: referanceNo });
  expect(await isPaid()).toMatchObject({ message: '2070' });
  // Stands for the form that the payment page posts when the user chooses to pay.
  const form = async () => Buffer.from('choice=pay&source=0');
  const page = await gateway(state, new URL(url as string), form);
  expect(page.headers!.Location).toContain('message=2068');
  expect(await isPaid()).toMatchObject({ message: '2068' });

  await checkOutFirst();
  const credit = async () =>
    ((await bexa('get_credit_info')).result as CreditSummary).creditAvailable!;
  const before = await credit();
  const { totalPayment } = (await bexa('get_checkout_items', { useBexaCredit: false })).cartJson!;
  expect(await bexa('approve_checkout_with_credit')).toMatchObject({ status: true });
  // A second approval is refused with 1425, and the credit below must have gone down by one total
  // only.
  expect(await bexa('approve_checkout_with_credit')).toMatchObject({ message: '1425' });
  expect(await credit()).toBeCloseTo(before - totalPayment!);
});

test('only its dealer cancels an order, and is paid back once', async () => {
  const dealer = (id: string) =>
    state.signOn(
      'bexaMarket',
      state.people.find((person) => person.dealer === id)!,
    );
  const token = dealer('KD1005');
  const bexa = (path: string, caller: string, request?: object) =>
    ask(`/bexamarket/api/bexa/${path}`, caller, request);
  const credit = async () =>
    ((await bexa('get_credit_info', token)).result as CreditSummary).creditAvailable!;

  const placed = await bexa('get_order_history', token, { shippingStatus: 0 });
  const [order] = (placed.result as { docs: MarketOrder[] }).docs;
  // The ID that the cancellation takes is that of the order's first detail, not of the order
  // itself.
  const cancel = (caller: string) =>
    bexa('cancel_order', caller, { orderId: order!.details![0]!._id });
  const before = await credit();

  expect(await cancel(dealer('KD1004'))).toMatchObject({ message: '1738' });
  expect(await cancel(token)).toMatchObject({ message: '2148' });
  expect(await cancel(token)).toMatchObject({ message: '1738' });
  // Of the three attempts only one pays back, so the credit rises by the order's total a single
  // time.
  expect(await credit()).toBeCloseTo(before + order!.total!);
});

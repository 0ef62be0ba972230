/*
 * Checks the sums, the order and the replacement address of a checkout, the totals of the cart,
 * and the price limits of the instalments. The helpers build small carts whose results can be
 * worked out by hand.
 */
import type { CartItem, MarketAddress, MarketCart } from '#/api/market';
import { cartView } from '#/utils/cartView';
import { orderOf, replacementFor, totalsOf } from './checkoutView';
import { instalmentsFor } from './instalments';

/**
 * The price before the discount is 1 higher, so the expected discount equals the number of units.
 */
const item = (price: number, quantity: number, more: Partial<CartItem> = {}) =>
  ({
    _id: `${price}`,
    productName: `For ${price}`,
    priceBeforeDiscount: price + 1,
    priceAfterDiscount: price,
    quantity,
    ...more,
  }) as CartItem;

const merchant = (merchantName: string, shippingFees: number, ...itemsJson: CartItem[]) => ({
  merchant: { _id: merchantName, merchantName, merchantEmail: merchantName, shippingFees },
  itemsJson,
});

const home: MarketAddress = { _id: 'home', main: true, nickname: 'Aisyah', phone: 60123456789 };
/**
 * The postcode is a number that has lost its leading zero; the order must have "05200".
 */
const office: MarketAddress = { _id: 'office', address: '9 Jalan Raja', postalCode: 5200 };

const checkout: MarketCart = {
  email: 'aisyah@example.com',
  deliveryAddress: office,
  promoDiscount: 0.1,
  merchantProducts: {
    a: merchant('A', 8, item(0.1, 3), item(1299.9, 2)),
    b: merchant('B', 4.2, item(59, 1)),
  },
  merchantServices: { a: merchant('A', 0, item(45, 1)) },
};

// The net sum is 0.3 + 2599.8 + 59 = 2659.1. Adding 12.2 for delivery and taking off 0.1 gives
// 2671.2. The service for 45 is left out.
test('a checkout adds up to the sen, without the services', () => {
  expect(totalsOf(checkout)).toEqual({
    count: 6,
    subtotal: 2665.1,
    discount: 6,
    promo: 0.1,
    delivery: 12.2,
    total: 2671.2,
  });
  // A missing price must make the total NaN, since counting it as 0 would show too low an amount.
  const unpriced = item(1, 1, { priceAfterDiscount: undefined });
  expect(totalsOf({ merchantProducts: { a: merchant('A', 0, unpriced) } }).total).toBeNaN();
});

test('an order has the address of the checkout, and a plan only when it is paid by instalments', () => {
  const order = orderOf(checkout, { type: 'Fpx' });
  expect(order).toMatchObject({ amount: 2671.2, installmentPlanID: undefined });
  expect(order.orderAddress).toMatchObject({
    title: 'aisyah@example.com',
    name: 'aisyah@example.com',
    address1: '9 Jalan Raja',
    postcode: '05200',
    isDefault: false,
  });
  expect(order.products.map(({ name }) => name)).toEqual(['For 0.1', 'For 1299.9', 'For 59']);
});

// Ticked are 10.10 and 3.2, which make 13.3 for 2 + 1 units; the unticked product only raises
// `units` to 4. Merchant B is put in first to show that the view sorts them.
test('the total of the cart is that of the ticked products, even when a price is a text', () => {
  const cart = {
    merchantProducts: {
      b: merchant('B', 0, item(5, 2, { selected: true, totalItemPrice: '10.10' })),
      a: merchant('A', 0, item(7, 1), item(3, 1, { selected: true, totalItemPrice: 3.2 })),
    },
  };
  const { merchants, units, tickedUnits, total } = cartView(cart);
  expect(merchants.map(({ merchant }) => merchant.merchantName)).toEqual(['A', 'B']);
  expect([units, tickedUnits, total]).toEqual([4, 3, 13.3]);
});

// Both limits are inclusive. The set removes repeated months, as several plans can share one.
test.each([
  [499.99, []],
  [500, [6]],
  [999.99, [6]],
  [1000, [6, 12]],
  [8000, [6, 12]],
  [8000.01, []],
])('RM %d may be paid in %j monthly parts', (total, months) => {
  expect([...new Set(instalmentsFor(total).map(({ month }) => month))]).toEqual(months);
});

const added: MarketAddress = { _id: 'added' };
test.each([
  ['one that is still in the book stays', [home, office], office, undefined, undefined],
  ['one that has gone makes way for the default', [home, added], office, undefined, home],
  ['the first address of all is taken', [added], undefined, added, added],
  ['a new one is taken before the default', [home, added], office, added, added],
  ['with an empty book nothing changes', [], office, undefined, undefined],
])('the address of a checkout: %s', (_, book, current, saved, expected) => {
  // `toBe` compares identity, so the result must be the very object from the book.
  expect(replacementFor(book, current, saved)).toBe(expected);
});

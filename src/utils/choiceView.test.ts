/*
 * Runs one product through `choiceView` for three kinds of purchase: a plain one, one that
 * replaces a cart entry, and a dealer's. Each row names only the fields that matter to it, and
 * `toMatchObject` ignores the others.
 */
import type { CartItem, MarketProduct } from '#/api/market';
import { choiceView } from './choiceView';

const variant = {
  slug: 'black',
  name: 'Black',
  specQuantity: [
    { specificationId: 'large', quantity: 5 },
    { specificationId: 'small', quantity: 0 },
  ],
};
const product: MarketProduct = {
  slug: 'watch',
  name: 'Watch',
  colors: [variant],
  specifications: [
    { id: 'small', name: '40 mm', price: [{ figure: 80, unit: 'MYR' }] },
    { id: 'large', name: '44 mm', price: [{ figure: 100, unit: 'MYR', discountPercent: 10 }] },
  ],
  discounts: [
    { quantity: 2, discount: 5 },
    { quantity: 4, discount: 20 },
  ],
};
const entry = { priceBeforeDiscount: 70, priceAfterDiscount: 60 } as CartItem;
const purchases = { buyer: {}, 'cart entry': { entry }, dealer: { trade: true } };

// Three pieces reach the dealer's tier of 2, so the total is 3 * 90 * 0.95 = 256.5. Six exceed the
// stock of 5 and the total is 0, yet the plain buyer stays ready, since for that purchase any
// stock is enough.
test.each([
  ['buyer', undefined, 1, { now: 80, stock: 0, isReady: false }],
  ['buyer', 'small', 1, { now: 80, stock: 0, isReady: false }],
  ['buyer', 'large', 2, { now: 90, before: 100, stock: 5, rate: 0, total: 180, isReady: true }],
  ['buyer', 'large', 6, { total: 0, isReady: true }],
  ['cart entry', undefined, 1, { now: 60, before: 70, held: entry, isReady: false }],
  ['cart entry', 'large', 5, { now: 90, held: undefined, isReady: true }],
  ['cart entry', 'large', 6, { isReady: false }],
  ['dealer', 'large', 0, { total: 0, isReady: false }],
  ['dealer', 'large', 3, { now: 90, rate: 5, total: 256.5, isReady: true }],
  ['dealer', 'large', 4, { rate: 20, total: 288, isReady: true }],
  ['dealer', 'large', 6, { rate: 0, total: 0, isReady: false }],
] as const)('%s, specification %s, quantity %i', (kind, specificationId, quantity, shown) => {
  const view = choiceView(product, { variant, specificationId, quantity }, purchases[kind]);
  expect(view).toMatchObject(shown);
});

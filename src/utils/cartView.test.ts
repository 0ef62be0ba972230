/*
 * Checks how `addedEntry` finds the entry that an addition went into, by comparing quantities
 * before and after.
 */
import type { CartItem } from '#/api/market';
import { addedEntry } from './cartView';

const entry = (_id: string, quantity: number, specificationId = '256') =>
  ({ _id, productId: 'phone', colorId: 'silver', specificationId, quantity }) as CartItem;
const choice = (quantity: number) => ({
  slug: 'phone',
  currency: 'MYR',
  colorSlug: 'silver',
  specificationId: '256',
  quantity,
});

// The new quantity less two must equal what was held: 5 - 2 = 3 fits, even under the new id. In
// the last row 2 - 2 = 0 does not.
test.each([
  ['a new entry', [entry('a', 3)], [entry('a', 3), entry('b', 2)], 'b'],
  ['an entry that has grown', [entry('a', 3)], [entry('a', 5)], 'a'],
  ['an entry that has grown and has a new id', [entry('a', 3)], [entry('b', 5)], 'b'],
  ['nothing', [entry('a', 2)], [entry('a', 2), entry('b', 2, '512')], undefined],
])('after an addition of two, the cart has %s', (_, before, itemsJson, expected) => {
  const merchant = { _id: 'm', merchantEmail: 'm' };
  const cart = { merchantProducts: { m: { merchant, itemsJson } } };
  expect(addedEntry(cart, choice(2), before)?._id).toBe(expected);
});

/*
 * Checks the order of sorted products, above all of equal ones, and the arithmetic of the average
 * rating.
 */
import type { MarketProduct } from '#/api/market';
import { averageRating, type SortBy, sortProducts } from './marketView';

const product = (
  slug: string,
  figure: number,
  createdAt: string,
  discountPercent = 0,
): MarketProduct => ({
  slug,
  name: slug,
  createdAt,
  price: [{ figure, unit: 'MYR', discountPercent }],
});
/**
 * The cup costs 40 less 50%, so it ties with the pen at 20. The lamp and the pen tie by date. The
 * last product has neither price nor date and counts as 0 in both orders.
 */
const loaded = [
  product('cup', 40, '2026-03-01 09:00:00', 50),
  product('lamp', 100, '2026-03-02 09:00:00'),
  product('pen', 20, '2026-03-02 09:00:00'),
  { slug: 'odd', name: 'odd' },
];

test.each<[SortBy, string]>([
  [1, 'odd cup pen lamp'],
  // Equal products swap places when the order is reversed.
  [2, 'lamp pen cup odd'],
  [3, 'odd cup lamp pen'],
  [4, 'pen lamp cup odd'],
])('order %i', (sortBy, slugs) => {
  const sorted = sortProducts(loaded, sortBy).map(({ slug }) => slug);
  expect(sorted.join(' ')).toBe(slugs);
});

// Two ratings of 5 and one of 1 make 11 stars, and 11 * 5 / 15 is 3.67. Without ratings the result
// is the number 0, not a text.
test.each([
  [{ totalRatings: 20, productRating: { rating4: 4 } }, '4.00'],
  [{ totalRatings: 15, productRating: { rating5: 2, rating1: 1 } }, '3.67'],
  [{ totalRatings: 0, productRating: { rating4: 4 } }, 0],
  [undefined, 0],
])('the average of %j is %s', (summary, average) => expect(averageRating(summary)).toBe(average));

import type { LineProfileEntry } from '#/api/dashboardApi';
import { shownLines } from './useLineInView';

const entries = Array.from({ length: 13 }, (_, at) => ({ data: { msisdn: String(at + 1) } }));

test.each([
  ['the third', '3', [1, 2, 3, 4, 5, 6, 7, 8, 9, 10]],
  ['the twelfth', '12', [1, 2, 3, 4, 5, 6, 7, 8, 9, 12]],
  ['none', undefined, [1, 2, 3, 4, 5, 6, 7, 8, 9, 10]],
])('of 13 lines ten have a card, also when the user has opened %s', (_, opened, numbers) => {
  const shown = shownLines(entries as LineProfileEntry[], opened);
  expect(shown.map(({ data }) => Number(data?.msisdn))).toEqual(numbers);
});

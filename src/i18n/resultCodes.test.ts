import { EcommerceResultCodes } from './resultCodes';

test('the market has a text for every code of its ranges and for no other', () => {
  const missing = [];
  for (let code = 999; code <= 2348; code++) {
    if (EcommerceResultCodes[code] === undefined) missing.push(code);
  }
  const between = (first: number, last: number) =>
    Array.from({ length: last - first + 1 }, (_, index) => first + index);
  expect(missing).toEqual([999, ...between(2273, 2281), ...between(2336, 2344), 2348]);
  expect(Object.keys(EcommerceResultCodes)).toHaveLength(1330);
});

test.each([
  ['1426', 'Get cartItem Success message'],
  ['1130', ''],
  [
    '1418',
    'Sorry, there was a problem with your cart or delivery address (1418). Please try again.',
  ],
])('market code %s reads "%s"', (code, text) => {
  expect(EcommerceResultCodes[code]).toBe(text);
});

import { maskCard } from './maskCard';

test.each([
  ['4242424242424242', '**** **** **** 4242'],
  ['4242 4242 4242 4242', '**** **** **** 4242'],
  ['4242-4242-4242-4242', '**** **** **** 4242'],
  ['424242xxxxxx4242', '**** **** **** 4242'],
  ['378282246310005', '**** **** ***0 005'],
])('of the card %s only the last four digits show', (number, shown) => {
  expect(maskCard(number)).toBe(shown);
});

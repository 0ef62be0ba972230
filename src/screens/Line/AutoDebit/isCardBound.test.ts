import { isCardBound } from './isCardBound';

const closed = { message: 4711, message_extra: { message: 'Closed until nine.' } };

test.each([
  [true, { status: 1 }],
  [false, { status: 0, message: 'no subscription found' }],
  [false, { status: false, message: 'no subscription found' }],
  [undefined, { status: false, ...closed }],
  [false, { status: 0, ...closed }],
  [undefined, { status: 2, ...closed }],
  [undefined, {}],
])('whether a card is bound: %s for %j', (isBound, answer) => {
  expect(isCardBound(answer)).toBe(isBound);
});

import { limits } from './limits';

test.each([
  ['as much as it may hold', 190, 10, [], undefined],
  ['a cent too much', 190.01, 10, ['TotalBalanceLimit'], 'TheAmountMustBeLessThanRM200'],
  ['cents that add up', 189.99, 10.01, [], undefined],
  ['too little', 50, 9.99, ['MinimumAmountRM10'], 'TheAmountMustBeMoreThanRM10'],
  [
    'too little, while it is almost full',
    195,
    9.99,
    ['MinimumAmountRM10', 'TotalBalanceLimit'],
    'TheAmountMustBeMoreThanRM10',
  ],
  ['less than is owed', -5, 10, [], 'TheAmountMustBeMoreThanRM10'],
])('a top-up of an e-wallet by %s', (_, balance, amount, notes, refusal) => {
  expect(limits(amount, balance)).toEqual({ notes, refusal });
});

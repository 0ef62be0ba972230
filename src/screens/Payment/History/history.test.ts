import { monthsBegun, rowsOf } from './history';

test('this year has its months up to today, last year has all twelve', () => {
  const march = new Date(2024, 2, 31);
  expect(monthsBegun(2024, march)).toEqual([3, 2, 1]);
  expect(monthsBegun(2023, march)).toHaveLength(12);
  expect(monthsBegun(2023, march)[0]).toBe(12);
});

test('an empty answer throws, so that it does not look like "no payments"', () => {
  expect(rowsOf({ status: 1 }, { paymentID: 'one' })).toEqual([{ paymentID: 'one' }]);
  expect(rowsOf({ message: 'no payment found' }, undefined)).toEqual([]);
  expect(() => rowsOf({}, undefined)).toThrow();
});

import { birthDate } from './activation';

test.each([
  ['890131-10-5566', '1989-01-31'],
  ['220101105566', '1922-01-01'],
  ['211231105566', '2021-12-31'],
  ['000229105566', '2000-02-29'],
  ['991301105566', ''],
  ['A1234567', ''],
  [undefined, ''],
])('the number %s begins with %s', (idNumber, date) => {
  expect(birthDate(idNumber)).toBe(date);
});

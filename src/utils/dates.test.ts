/*
 * Checks how dates are read and written. Tests that depend on today set the clock with `on`, and
 * the real timers come back after each test.
 */
import { billCycle, dateParser, dateParserDigit, stringToDateTime } from './dates';

/**
 * A time without a zone is local, so today is the same day wherever the tests run.
 */
const on = (date: string) => jest.useFakeTimers({ now: new Date(`${date}T10:00:00`) });
afterEach(() => jest.useRealTimers());

// A day beyond the month's end moves back to its last day. On 31 January that day's bill counts as
// past, so 28 February follows.
test.each([
  ['2025-06-10', 15, '15 Jun 2025'],
  ['2025-06-15', '15', '15 Jul 2025'],
  ['2025-06-20', 15, '15 Jul 2025'],
  ['2025-04-10', 31, '30 Apr 2025'],
  ['2025-01-31', 31, '28 Feb 2025'],
  ['2025-12-31', '31', '31 Jan 2026'],
  ['2025-06-10', '', '-'],
  ['2025-06-10', 0, '-'],
])('on %s the next bill for day %s comes on %s', (today, day, next) => {
  on(today);
  expect(billCycle(day)).toBe(next);
});

test('dates are written in local time with English months', () => {
  on('2025-06-10');
  expect(dateParser('2024-03-05', 'DD MMMM YYYY')).toBe('05 March 2024');
  expect(dateParserDigit('2024-03-05 08:00:00')).toBe('05-03-2024');
  expect(dateParserDigit(15, 'billCycle')).toBe('15-06-2025');
});

/** A moment, which is this day and hour on the phone that runs the test, in any time zone. */
const evening = new Date(2027, 1, 1, 20, 15);

test.each([
  evening,
  evening.getTime(),
  evening.getTime() / 1000,
  String(evening.getTime() / 1000),
  evening.toISOString(),
  '2027-02-01 20:15',
  '01-02-2027 20:15:00',
  '1/2/2027 8:15:00 PM',
  '20270201201500',
  20270201201500,
])('services write the same time as %p, too', (value) => {
  expect(dateParser(value, 'DD MMM YYYY HH:mm')).toBe('01 Feb 2027 20:15');
});

// 31 can't be a month, so "12/31/2024" is read with the month first.
test.each([
  ['31/12/2024', '31 Dec 2024'],
  ['12/31/2024 12:15 AM', '31 Dec 2024'],
  ['20241231', '31 Dec 2024'],
  [20241231, '31 Dec 2024'],
  ['0000-00-00 00:00:00', '-'],
  ['soon', '-'],
  [null, '-'],
  [undefined, '-'],
])('the date %p is shown as %s', (value, shown) => expect(dateParser(value)).toBe(shown));

// `Date` would turn 29 February 2023 into 1 March, and hour 24 into the next day. The text written
// back then differs, which gives null.
test.each([
  ['2024-02-29 13:05:00', '29/02/2024 01:05 PM'],
  ['2024-02-09 00:30:00', '09/02/2024 12:30 AM'],
  ['2023-02-29 13:05:00', null],
  ['2024-2-9 13:05:00', null],
  ['2024-02-09 24:00:00', null],
])('%s reads as %s', (text, expected) => {
  expect(stringToDateTime(text)).toBe(expected);
});

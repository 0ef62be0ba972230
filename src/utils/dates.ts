const months = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
];

export type DateValue = Date | number | string | null | undefined;

const tokens = /YYYY|YY|MMMM|MMM|MM|DD|D|HH|hh|h|mm|ss|A|a/g;
const two = (value: number) => String(value).padStart(2, '0');

function write(date: Date, pattern: string): string {
  if (Number.isNaN(date.getTime())) return '-';
  const parts: Record<string, string> = {
    YYYY: String(date.getFullYear()),
    YY: String(date.getFullYear()).slice(-2),
    MMMM: months[date.getMonth()]!,
    MMM: months[date.getMonth()]!.slice(0, 3),
    MM: two(date.getMonth() + 1),
    DD: two(date.getDate()),
    D: String(date.getDate()),
    HH: two(date.getHours()),
    hh: two(date.getHours() % 12 || 12),
    h: String(date.getHours() % 12 || 12),
    mm: two(date.getMinutes()),
    ss: two(date.getSeconds()),
    A: date.getHours() < 12 ? 'AM' : 'PM',
    a: date.getHours() < 12 ? 'am' : 'pm',
  };
  return pattern.replace(tokens, (token) => parts[token]!);
}

/** Writes the "8:15:00 PM" at the end of a date as "20:15:00". */
const in24Hours = (text: string) =>
  text.replace(/(\d\d?)(:[\d:]+) ?([AP])M$/i, (_, hour: string, rest: string, half: string) => {
    const afternoon = half.toUpperCase() === 'P' ? 12 : 0;
    return two((Number(hour) % 12) + afternoon) + rest;
  });

/**
 * Reads the forms in which services send dates: a date, (milli)seconds as a number or a text, ISO 8601, "05 Mar
 * 2024", "5/3/2024 8:00 AM", "05-03-2024 08:00:00" or "20240305080000". A missing value is an unknown date, never now.
 */
export function readDate(value: DateValue): Date {
  if (value == null) return new Date(NaN);
  if (value instanceof Date) return new Date(value);
  const text = in24Hours(String(value).trim());

  const digits = /^(\d{4})(0[1-9]|1[0-2])([0-2]\d|3[01])(?:(\d\d)(\d\d)(\d\d))?$/.exec(text);
  if (digits) {
    const [year, month, day, ...time] = digits.slice(1).map((part) => Number(part ?? 0));
    return new Date(year!, month! - 1, day, ...(time as [number, number, number]));
  }
  if (typeof value === 'number' || /^\d{9,}$/.test(text)) {
    const count = Number(value);
    // So small a number must be seconds: as milliseconds it would be a day in the early seventies.
    return new Date(count < 100_000_000_000 ? count * 1000 : count);
  }

  const yearLast = /^(\d\d?)[-/](\d\d?)[-/](\d{4})(.*)$/.exec(text);
  if (yearLast) {
    const [, first, second, year, time] = yearLast;
    // The day comes first, unless the second number can't be a month.
    const [day, month] = Number(second) > 12 ? [second, first] : [first, second];
    return readDate(`${year}-${two(Number(month))}-${two(Number(day))}${time}`);
  }
  const named = /^(\d{1,2}) ([A-Z][a-z]{2})[a-z]* (\d{4})$/.exec(text);
  if (named) {
    const month = months.findIndex((name) => name.startsWith(named[2]!));
    return new Date(Number(named[3]), month, Number(named[1]));
  }
  // A date without a time zone is in local time.
  const withoutZone =
    /^(\d{4})-(0[1-9]|1[0-2])-([0-2]\d|3[01])(?:[T ](\d\d?):(\d\d)(?::(\d\d)(?:\.\d+)?)?)?$/;
  const local = withoutZone.exec(text);
  if (local) {
    const [year, month, day, hour, minute, second] = local
      .slice(1)
      .map((part) => Number(part ?? 0));
    return new Date(year!, month! - 1, day, hour, minute, second);
  }
  return new Date(text);
}

export const dateParser = (value: DateValue, pattern = 'DD MMM YYYY') =>
  write(readDate(value), pattern);

/**
 * The next bill date for this day of the month, as "15 Jun 2024". If the day is today, the date is next
 * month's. A month that is too short uses its last day. Returns "-" for a line without a bill day.
 */
export function billCycle(day: number | string | null | undefined): string {
  const now = new Date();
  const inMonth = (month: number) => {
    const last = new Date(now.getFullYear(), month + 1, 0).getDate();
    return new Date(now.getFullYear(), month, Math.min(Number(day) || NaN, last));
  };
  const next = inMonth(now.getMonth());
  return write(now < next ? next : inMonth(now.getMonth() + 1), 'DD MMM YYYY');
}

export function dateParserDigit(value: DateValue, kind = '', pattern = 'DD-MM-YYYY') {
  const date =
    kind === 'billCycle' ? readDate(billCycle(value as number | string)) : readDate(value);
  return write(date, pattern);
}

const widths: Record<string, string> = { YYYY: '\\d{4}', A: 'AM|PM' };

/** Writes "2024-02-29 13:05:00" as "29/02/2024 01:05 PM". Returns null unless the text is exactly such a date. */
export function stringToDateTime(text: string, pattern = 'YYYY-MM-DD HH:mm:ss'): string | null {
  const names: string[] = pattern.match(tokens) ?? [];
  const shape = pattern
    .split(tokens)
    .map((rest) => rest.replace(/[.*+?^${}()|[\]\\]/g, '\\$&'))
    .reduce((all, rest, index) => `${all}(${widths[names[index - 1]!] ?? '\\d{2}'})${rest}`);
  const found = new RegExp(`^${shape}$`).exec(text);
  if (!found) return null;

  const part = (name: string, otherwise: number) =>
    names.includes(name) ? Number(found[names.indexOf(name) + 1]) : otherwise;
  const date = new Date(
    part('YYYY', 1970),
    part('MM', 1) - 1,
    part('DD', 1),
    part('HH', 0),
    part('mm', 0),
    part('ss', 0),
  );
  return write(date, pattern) === text ? write(date, 'DD/MM/YYYY hh:mm A') : null;
}

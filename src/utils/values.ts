/** Answers write yes as true, 1 or "1". */
export const isYes = (value: unknown) => value === true || value === 1 || value === '1';

/** The same digits are the same number, whether held as text or as a number. */
export const sameNumber = (one: unknown, other: unknown) =>
  one != null && other != null && String(one) === String(other);

/** Result codes arrive as numbers or as their digits. */
export const hasCode = (code: unknown, ...expected: number[]) => expected.includes(Number(code));

/** "12.50"; a missing or unreadable amount is "0.00". */
export const money = (amount: unknown) => {
  const value = Number(amount);
  return (Number.isFinite(value) ? value : 0).toFixed(2);
};

/** "RM 1,012.50"; what is not known is a dash, never nothing. */
export const rm = (amount: unknown) => {
  const known = amount != null && amount !== '' && Number.isFinite(Number(amount));
  return known ? `RM ${money(amount).replace(/\d(?=(\d{3})+\.)/g, '$&,')}` : 'RM –';
};

/** Amounts added up to the sen; with one that is not known there is no sum. */
export const sumOf = (...amounts: unknown[]) =>
  amounts.reduce<number>((sum, amount) => sum + Math.round(Number(amount ?? NaN) * 100), 0) / 100;

/** The same without empty objects: services that translate XML send one where a text is missing. */
export const withoutEmpty = <Value>(value: Value): Value =>
  JSON.parse(JSON.stringify(value), (_, part) =>
    JSON.stringify(part) === '{}' ? undefined : part,
  );

/** The records of a list; what is no record, or no list at all, is left out. */
export const recordsIn = <Row extends object>(list: readonly Row[] | Row | undefined): Row[] =>
  [list ?? []].flat().filter((row): row is Row => typeof row === 'object' && row !== null);

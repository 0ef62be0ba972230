const means = (words: string[]) => (value: unknown) => words.includes(String(value).toLowerCase());

/** Services send yes as true, 1 or one of these texts. */
export const isYes = means(['1', 'true', 'yes', 'y']);
/** The same for no. A missing value is neither a yes nor a no. */
export const isNo = means(['0', 'false', 'no', 'n']);
/** True for a yes and false for a no. Undefined when nobody has said. */
export const yesOrNo = (value: unknown) => isYes(value) || (isNo(value) ? false : undefined);

/** Compares two phone numbers. Services send them as a text or as a number. */
export const sameNumber = (one: unknown, other: unknown) =>
  one != null && other != null && String(one) === String(other);

/** Result codes come as numbers or as texts. */
export const hasCode = (code: unknown, ...expected: number[]) => expected.includes(Number(code));

/** Writes "12.50". A missing or unreadable amount becomes "0.00". */
export const money = (amount: unknown) => {
  const value = Number(amount);
  // `toFixed` alone would write 45.305 as 45.30, while `sumOf` makes 45.31 of it.
  return (Number.isFinite(value) ? Math.round(value * 100) / 100 : 0).toFixed(2);
};

/** Writes "RM 1,012.50". An unknown amount becomes "RM –", never 0. */
export const rm = (amount: unknown) => {
  const known = amount != null && amount !== '' && Number.isFinite(Number(amount));
  return known ? `RM ${money(amount).replace(/\d(?=(\d{3})+\.)/g, '$&,')}` : 'RM –';
};

/** The same without commas, as the dealers' market has it: "RM 1012.50". */
export const plainRm = (amount: unknown) => rm(amount).replaceAll(',', '');

/** The sum of amounts, exact to the sen. NaN if one of them is unknown. */
export const sumOf = (...amounts: unknown[]) =>
  amounts.reduce<number>((sum, amount) => sum + Math.round(Number(amount ?? NaN) * 100), 0) / 100;

/** The records of a list. Anything else in it is left out, and a missing list is empty. */
export const recordsIn = <Row extends object>(list: readonly Row[] | Row | undefined): Row[] =>
  [list ?? []].flat().filter((row): row is Row => typeof row === 'object' && row !== null);

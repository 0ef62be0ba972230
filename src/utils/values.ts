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

/** "RM 12.50" */
export const rm = (amount: unknown) => `RM ${money(amount)}`;

import type { TextKey } from '#/i18n/types';

const cents = (amount: number) => Math.round(amount * 100);
const least = cents(10);
const most = cents(200);

/**
 * Checks a top-up against its minimum and against the most that an e-wallet may hold. `notes` show while the
 * user types, `refusal` after a tap on the button.
 */
export function limits(amount: number, balance: number) {
  const total = cents(amount) + cents(balance);
  const isTooLittle = cents(amount) < least;
  const isTooMuch = total > most;
  const notes: TextKey[] = [];
  if (isTooLittle) notes.push('MinimumAmountRM10');
  if (isTooMuch) notes.push('TotalBalanceLimit');

  let refusal: TextKey | undefined;
  if (isTooLittle) refusal = 'TheAmountMustBeMoreThanRM10';
  else if (isTooMuch) refusal = 'TheAmountMustBeLessThanRM200';
  // The balance can be negative.
  else if (total < least) refusal = 'TheAmountMustBeMoreThanRM10';
  return { notes, refusal };
}

import type { BillerOperator } from '#/api/lifestyleApi';

/** What a biller sells, in RM; none when it takes what the person types. */
export const soldAmounts = ({ AllowedPinReloadAmount = [] }: BillerOperator) =>
  AllowedPinReloadAmount.map(({ amountInCents }) => amountInCents / 100).filter(Number.isFinite);

/** The least and the most that can be typed, in RM. */
export function limitsOf({ ReloadAmountConstraint = [] }: BillerOperator) {
  const [limit] = ReloadAmountConstraint;
  return limit && [limit.minimumReloadAmountInCents / 100, limit.maximumReloadAmountInCents / 100];
}

interface Reading {
  /** In RM, once it can be paid. */
  amount?: number;
  problem?: string;
}

/** What a chosen or typed amount is worth to a biller. Another biller may not take the same one. */
export function readAmount(biller: BillerOperator, text: string): Reading {
  if (!text) return {};
  const amount = Number(text);
  if (soldAmounts(biller).length) {
    return soldAmounts(biller).includes(amount) ? { amount } : {};
  }
  const limits = limitsOf(biller);
  if (!limits) return {};
  const [least = 0, most = 0] = limits;
  if (!/^(\d+\.?\d*|\.\d+)$/.test(text)) return { problem: 'Only number input is allowed' };
  if (amount % 1 && !biller.isPaymentIncludeCents) {
    return { problem: 'Please enter amount in whole number ringgit only' };
  }
  if (/\.\d{3}/.test(text)) return { problem: 'Please enter two decimals at most' };
  if (amount < least) return { problem: `Reload amount must be at least RM ${least}` };
  if (amount > most) return { problem: `Reload amount cannot be more than RM ${most}` };
  return { amount };
}

import type { BillerOperator } from '#/api/lifestyleApi';

/** The fixed amounts that a biller sells, in RM. Empty when the user types the amount. */
export const soldAmounts = ({ AllowedPinReloadAmount = [] }: BillerOperator) =>
  AllowedPinReloadAmount.map(({ amountInCents }) => amountInCents / 100).filter(Number.isFinite);

/** The lowest and the highest amount that the user can type, in RM. */
export function limitsOf({ ReloadAmountConstraint = [] }: BillerOperator) {
  const [limit] = ReloadAmountConstraint;
  return limit && [limit.minimumReloadAmountInCents / 100, limit.maximumReloadAmountInCents / 100];
}

/** A biller without amounts and limits can't be paid. */
export const hasAmounts = (biller: BillerOperator) =>
  soldAmounts(biller).length > 0 || !!limitsOf(biller);

interface Reading {
  /** In RM. Undefined unless the biller takes it. */
  amount?: number;
  problem?: string;
}

/** Reads a chosen or typed amount. Each biller takes other amounts, so the result depends on the biller. */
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

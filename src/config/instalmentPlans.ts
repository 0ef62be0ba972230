/** A plan for paying by a bank's credit card in equal monthly instalments. */
export interface BankInstallmentPlan {
  /** The name by which the bill service knows the plan. */
  ID: string | number;
  bank: string;
  /** The number of instalments. */
  month: number;
  /** In per cent. */
  interest: number;
}

/** The plans of the stand-in. Those of the real service come from EXPO_PUBLIC_INSTALMENT_PLANS. */
export const standInPlans: BankInstallmentPlan[] = [
  'Meranti Bank',
  'Senja Bank',
  'Kenari Bank',
  'Rimba Bank',
  'Cengal Bank',
  'Teluk Bank',
  'Purnama Bank',
].flatMap((bank, at) =>
  [6, 12].map((month) => ({ ID: 100 * (at + 1) + month, bank, month, interest: 0 })),
);

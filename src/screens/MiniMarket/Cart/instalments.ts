/** A plan for paying by a bank's credit card in equal monthly instalments. */
export interface BankInstallmentPlan {
  ID: string;
  bank: string;
  /** The number of instalments. */
  month: number;
  /** In per cent. */
  interest: number;
}

/** The plans, with the lowest and the highest price that each can pay, in RM. */
export const tenures = [
  { month: 6, least: 500, most: 8000 },
  { month: 12, least: 1000, most: 8000 },
];

export const tenuresFor = (total: number) =>
  tenures.filter(({ least, most }) => total >= least && total <= most);

export const participatingBanks = [
  'Meranti Bank',
  'Senja Bank',
  'Kenari Bank',
  'Rimba Bank',
  'Cengal Bank',
  'Teluk Bank',
  'Purnama Bank',
];

export const planOf = (bank: string, month: number): BankInstallmentPlan => ({
  ID: `${bank} ${month}`,
  bank,
  month,
  interest: 0,
});

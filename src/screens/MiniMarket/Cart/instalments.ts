/** A card of this bank pays in equal monthly parts. */
export interface BankInstallmentPlan {
  ID: string;
  bank: string;
  /** How many parts. */
  month: number;
  /** In per cent. */
  interest: number;
}

/** The plans, and the least and the most that can be paid by one, in RM. */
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

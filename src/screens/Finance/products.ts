import type { FinancePage } from '#/api/financeApi';
import type { IconName } from '#/images/icons';

/** The one bank whose products the app shows. */
export const bank = 'Alliance Bank';

/** The parameters of the bank's pages. Each page reads some of them. */
export interface FinanceRouteData {
  title?: string;
  type?: string;
  code?: string;
  url?: string;
}

interface FinanceProductEntry {
  title: string;
  type: string;
  code: FinancePage;
  icon: IconName;
}

export const loan: FinanceProductEntry = {
  title: 'Pinjaman Peribadi',
  type: '1',
  code: 'PP',
  icon: 'wallet',
};
export const creditCard: FinanceProductEntry = {
  title: 'Kad Kredit',
  type: '2',
  code: 'KK',
  icon: 'card',
};
export const products = [loan, creditCard];

/** Who can get the loan. */
export const eligibility = [
  'A Malaysian Citizen with the latest Mykad (dual image).',
  'Only for Malaysians working and residing in Malaysia.',
  'Aged between 21 to 60 years old (upon maturity of Facility).',
  'Minimum gross monthly income of RM3,000 or RM36,000 per annum.',
];

/** The advantages of the loan. */
export const features: [IconName, string][] = [
  ['clock', 'Approval in 10 minutes* for initial loan or financing'],
  ['globe', 'Application from anywhere & anytime'],
  ['send', 'Disbursement within 24 hours* upon approval'],
  ['wallet', 'Loan or financing from RM5,000 to RM200,000'],
  ['bill', 'No processing fees'],
  ['lock', 'No collateral required'],
  ['person', 'No guarantor required'],
  ['calendar', 'Loan or financing tenure up to 7 years'],
];

export interface CreditCardOffer {
  name: string;
  description: string;
  /** In RM a year. */
  income: string;
  /** The yearly fee of the principal card. */
  fee: string;
  footnote: string;
  /** The colours of its face. */
  ground: readonly [string, string];
}

const waivedBySpending =
  "* First year fee is waived. Subsequent years' fees will be waived with minimum spend of RM12,000 p.a.";

export const creditCards: CreditCardOffer[] = [
  {
    name: 'Visa Infinite',
    description:
      'Enjoy INFINITE luxuries of life with 8x Timeless Bonus Points on all online purchases and e-wallet top up.',
    income: '60,000',
    fee: 'RM438*',
    footnote: waivedBySpending,
    ground: ['#1B2F4B', '#0A121D'],
  },
  {
    name: 'Visa Platinum',
    description:
      'Paint your life PLATINUM with 8x Timeless Bonus Points on all online purchases and e-wallet top up.',
    income: '24,000',
    fee: 'RM120*',
    footnote:
      "* First year fee is waived. Subsequent years' fees will be waived upon 12 swipes with no minimum spend p.a.",
    ground: ['#7C8CA3', '#46536A'],
  },
  {
    name: 'Visa Signature',
    description: 'Indulge in extraordinary cashback of up to 5% on all purchases.',
    income: '48,000',
    fee: 'RM148*',
    footnote: waivedBySpending,
    ground: ['#2356D5', '#122B66'],
  },
];

export const incomes = ['RM24,000 - RM47,999', 'RM48,000 - RM99,999', 'RM100,000 and Above'];

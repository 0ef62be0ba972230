import { AppConfig } from '#/config/appConfig';
import { type BankInstallmentPlan, standInPlans } from '#/config/instalmentPlans';

const plans: BankInstallmentPlan[] = AppConfig.instalmentPlans
  ? JSON.parse(AppConfig.instalmentPlans)
  : standInPlans;

/** The numbers of instalments, with the lowest and the highest price that each can pay, in RM. */
export const tenures = [
  { month: 6, least: 500, most: 8000 },
  { month: 12, least: 1000, most: 8000 },
];

/** The plans that can pay this price. */
export const instalmentsFor = (total: number) =>
  plans.filter((plan) =>
    tenures.some(
      ({ month, least, most }) => month === plan.month && total >= least && total <= most,
    ),
  );

export const participatingBanks = [...new Set(plans.map(({ bank }) => bank))];

import type { BillerOperator } from '#/api/lifestyleApi';
import type { BillCategory } from '#/config/lifestyle';
import { cents } from '../lines/balances';

type Sells = Pick<
  BillerOperator,
  'AllowedPinReloadAmount' | 'ReloadAmountConstraint' | 'isPaymentIncludeCents'
>;

/** Amounts in RM. */
const only = (...amounts: number[]): Sells => ({
  AllowedPinReloadAmount: amounts.map((amount) => ({ amountInCents: cents(amount) })),
});
const between = (least: number, most: number, isPaymentIncludeCents = true): Sells => ({
  AllowedPinReloadAmount: [],
  ReloadAmountConstraint: [
    {
      minimumReloadAmountInCents: cents(least),
      maximumReloadAmountInCents: cents(most),
    },
  ],
  isPaymentIncludeCents,
});

const biller = (name: string, picture: string, sells: Sells): BillerOperator => ({
  name,
  pictureURL: `biller-${picture}.webp`,
  maximumTransactionPerDay: 3,
  updateTimeHours: 24,
  updateTimeMinutes: 30,
  ...sells,
});

export const billers: Record<BillCategory, BillerOperator[]> = {
  Prepaid: [
    biller('Tarvo', 'tarvo', only(5, 10, 30, 50, 100)),
    biller('Selara', 'selara', only(10, 20, 50)),
    biller('Orbika', 'orbika', between(5, 100, false)),
    biller('Timuran', 'timuran', between(5, 200, false)),
  ],
  MobilePIN: [
    biller('Tarvo', 'tarvo', only(5, 10, 30, 50)),
    biller('Selara', 'selara', only(5.5, 10, 20)),
    biller('Timuran', 'timuran', only(10, 30)),
  ],
  Data: [
    biller('Tarvo Data', 'tarvo', only(6, 15, 35)),
    biller('Selara Data', 'selara', only(8, 20)),
  ],
  Postpaid: [
    biller('Tarvo Postpaid', 'tarvo', between(5, 1000)),
    biller('Selara Postpaid', 'selara', between(10, 1000)),
    biller('Orbika Postpaid', 'orbika', between(1, 500)),
  ],
  Broadband: [
    biller('Kilat Fibre', 'kilat', between(10, 1000)),
    biller('Bayu Net', 'bayu', between(10, 500)),
  ],
  Water: [
    biller('Air Selasih', 'selasih', between(1, 500)),
    biller('Air Lembayung', 'lembayung', between(5, 500)),
  ],
  Electricity: [
    biller('Tenaga Cempaka', 'cempaka', between(1, 2000)),
    biller('Kuasa Lestari', 'lestari', between(10, 1000)),
  ],
  Entertainment: [
    biller('Layar Nusa', 'layar', between(10, 500)),
    biller('Pawagam Rumah', 'pawagam', only(15, 30, 45)),
  ],
  LocalCouncils: [
    biller('Meranti Town Council', 'meranti', between(1, 5000)),
    biller('Senja City Council', 'senja', between(10, 5000, false)),
  ],
};

/** Whether a biller accepts this amount, in RM. */
export function acceptsAmount(biller: BillerOperator, amount: number) {
  const asked = cents(amount);
  const { AllowedPinReloadAmount: sold = [], ReloadAmountConstraint: limits = [] } = biller;
  if (sold.length) return sold.some(({ amountInCents }) => amountInCents === asked);
  const [limit] = limits;
  return (
    !!limit &&
    asked >= limit.minimumReloadAmountInCents &&
    asked <= limit.maximumReloadAmountInCents &&
    (!!biller.isPaymentIncludeCents || asked % 100 === 0)
  );
}

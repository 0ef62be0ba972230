import type { SubscriberLine } from '#/api/dashboardApi';
import { dateParserDigit } from './dates';
import { offerCodeManager } from './utilities';
import { isYes, sumOf } from './values';

/** The offer of a partner's lines. They have no wallet, no validity and no data subscription. */
export const partnerOffer = 'Zimmo Offer';

export interface Allowance {
  /** True when there is no limit. */
  unlimited: boolean;
  /** The amount as text, without its unit. */
  value: string;
}

const statusColors: Record<string, string> = {
  Activated: 'green',
  Barred: '#FFC107',
  Blocked: 'yellow',
};

const none: Allowance = { unlimited: false, value: '0' };

const allowance = (value: string | undefined, unit: string, unlimited: unknown): Allowance => ({
  unlimited: isYes(unlimited),
  value:
    String(value ?? '')
      .replace(unit, '')
      .trim() || '0',
});

/** Who the line belongs to, wherever the record has it. */
export function subscriberOf(line: SubscriberLine | null | undefined) {
  const { SubscriberInfo: info, customerName, postalAddress, postalCode, City } = line ?? {};
  return {
    name: customerName || info?.name,
    address: postalAddress || info?.address,
    postalCode: postalCode || info?.postalCode,
    city: City || info?.city,
  };
}

/** Everything that cards and pages show of a line. */
export function lineView(line: SubscriberLine) {
  const info = line.SubscriberInfo ?? {};
  const isPrepaid = line.userType === 'PREPAID';
  const offer = info.offerCode ?? '';
  const offerName = offerCodeManager(offer);
  const plan = isPrepaid
    ? info.prepaidPlan || offerName
    : offer === 'Tigra'
      ? offerName
      : (info.plan ?? '');

  // Of a prepaid line's two amounts, a missing one is zero. Without both, the balance is unknown.
  const isCreditKnown = info.DA != null || info.MA != null;
  const [DA, MA] = isCreditKnown ? [info.DA || 0, info.MA || 0] : [];
  const billDate = info.billCycleDay ? dateParserDigit(info.billCycleDay, 'billCycle') : '';

  const isPartner = offer === partnerOffer;
  const quotas = {
    data: allowance(line.SeasonPass?.data, 'GB', info.UnlimitedData),
    talk: allowance(line.SeasonPass?.minutes, 'Mins', info.UnlimitedVoice),
    sms: allowance(line.SeasonPass?.SMS, 'SMS', info.UnlimitedSMS),
  };

  return {
    number: line.msisdn,
    isPrepaid,
    isFamily: !!line.isFamily,
    isPartner,
    name: info.name ?? '',
    plan,
    status: info.status === 'Activated' ? 'Active' : (info.status ?? ''),
    statusColor: statusColors[info.status ?? ''] ?? '#E44F4F',
    wallet: info.wallet,
    DA,
    MA,
    amountDue: info.amountDue,
    /** What users want to know first: the credit left on a prepaid line, or the amount of the bill. */
    balance: isPrepaid ? sumOf(DA, MA) : info.amountDue,
    balanceName: isPrepaid ? ('CreditBalance' as const) : ('DueAmount' as const),
    /**
     * Prepaid: the end of the validity, empty once the line is terminated. Postpaid: the date of the next
     * bill.
     */
    date: isPrepaid
      ? info.status === 'Terminated' || !info.prepaidExpired
        ? ''
        : dateParserDigit(info.prepaidExpired)
      : billDate,
    /**
     * The day until which the bill must be paid. A form that isn't certain is shown as it comes: "05/01/2027"
     * could be read as a day in May.
     */
    payBefore: /^\d{4}-/.test(info.payBefore ?? '')
      ? dateParserDigit(info.payBefore)
      : info.payBefore || billDate,
    ...(isPrepaid && isPartner ? { data: none, talk: none, sms: none } : quotas),
  };
}

export type LineView = ReturnType<typeof lineView>;

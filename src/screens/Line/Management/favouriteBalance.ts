import type { SubscriberLine } from '#/api/dashboardApi';
import { segment } from '#/config/topUpSegments';
import type { Translate } from '#/i18n/i18n';
import type { TextKey, Wording } from '#/i18n/types';
import { billCycle, dateParser } from '#/utils/dates';
import { isYes, rm } from '#/utils/values';

interface Amount {
  label: TextKey;
  /** In RM. */
  amount?: number | string;
  /** The segment of the top-up tab that pays the amount, and the amount that it starts with. */
  payment?: { tx: TextKey; subRoute: number; due?: number };
}

interface Balance {
  amounts: Amount[];
  details: [label: Wording, value?: string | number][];
}

const isGiven = ({ amount }: Amount) => amount != null && amount !== '';

/** A line without details counts as prepaid. */
export const isPrepaid = ({ userType, SubscriberInfo }: SubscriberLine) =>
  !SubscriberInfo || userType === 'PREPAID';

/** Returns what a favourite number owes or has left, with further details of the line. */
export function favouriteBalance(line: SubscriberLine): Balance {
  const { SubscriberInfo: info = {}, GroupInfo: group = {} } = line;
  if (isPrepaid(line)) {
    const amounts: Amount[] = [
      { label: 'PrepaidBalanceMa', amount: info.MA },
      {
        label: 'CreditBalance',
        amount: info.DA,
        payment: { tx: 'TopUp', subRoute: segment.topUp },
      },
    ];
    return {
      amounts: amounts.filter(isGiven),
      details: [
        ['ExpiryDate', info.prepaidExpired && dateParser(info.prepaidExpired)],
        ['FreeSMS', info.RemainedFreeSMSes],
      ],
    };
  }
  // The bill of a family plan goes to its principal line.
  if (line.isFamily) {
    return {
      amounts: [{ label: 'DueAmount', amount: group.amount_due }],
      details: [
        ['UnbillAmount', rm(group.unbilled)],
        [{ words: 'Account Number' }, info.account_number],
        ['Status', group.status === 'activated' ? 'Active' : (info.state ?? info.status)],
        ['BillingCycle', group.billing_cycle && billCycle(group.billing_cycle)],
        ['AutoDebit', info.AutoDebit || 'No'],
      ],
    };
  }
  return {
    amounts: [
      {
        label: 'DueAmount',
        amount: info.amountDue,
        payment: { tx: 'PayNow', subRoute: segment.payBill, due: info.amountDue },
      },
    ],
    details: [
      ['MonthlyCharges', rm(info.minCommitment)],
      ['UnbillAmount', rm(info.unbilledAmount)],
      ['BillingCycle', info.billCycleDay && billCycle(info.billCycleDay)],
      ['AutoDebit', info.AutoDebit || '–'],
    ],
  };
}

/** Returns what a family plan includes. The counters show it if there is no season pass. */
export function familyCounters(line: SubscriberLine, translate: Translate) {
  const { GroupInfo: group, SubscriberInfo: info } = line;
  const { init_data: data, unli_off_net_voice: voice } = group?.parameters ?? {};
  const sms = line.isFamily ? info?.parameter_set?.init_off_net_sms : undefined;
  return {
    data: data == null ? undefined : `${data / 2 ** 30} ${translate('GB')}`,
    minutes: voice == null ? undefined : isYes(voice) ? translate('Unlimited') : '–',
    SMS: sms == null ? undefined : `${sms} ${translate('SMS')}`,
  };
}

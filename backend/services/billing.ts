/*
 * Answers questions about the bills and payments of a line. Each method passes the asked number
 * through call.ownLine, which throws if the number belongs to somebody else, so that call must
 * stay ahead of the answer. Other refusals are normal answers, and their shape differs between the
 * methods.
 */
import type { BillingService } from '#/api/billingApi';
import { dateParser } from '#/utils/dates';
import { billOf, billPayments, statementsOf } from '../data/past';
import { publishDocument } from '../pages/documents';
import type { Implementation } from '../service';

const refuse = (message: string) => ({ status: 0, message_extra: { message } });

export const billingService: Implementation<BillingService> = {
  getAmountDue(call, { msisdn }) {
    // The total does not go below zero: -10 billed and 4 not billed give 0.00. The two parts are
    // still shown with their own signs.
    const { amountDue = 0, unbilledAmount = 0 } = call.ownLine(msisdn).SubscriberInfo ?? {};
    const total = Math.max(0, amountDue + unbilledAmount).toFixed(2);
    return {
      status: true,
      message: `The total amount for ${msisdn} as of today is RM ${total}: RM ${amountDue.toFixed(2)} billed and RM ${unbilledAmount.toFixed(2)} not billed yet.`,
    };
  },

  invoiceList(call, { msisdn }) {
    const line = call.ownLine(msisdn);
    if (line.userType !== 'POSTPAID') return refuse('Is not postpaid account');
    // A family line gets an empty list, not a refusal.
    return { status: 1, data: { list: line.isFamily ? [] : statementsOf(line) } };
  },

  getBillPayment(call, { msisdn, month, year }) {
    const line = call.ownLine(msisdn);
    // The comparison is strict, so month and year must have the same form as in the answer of
    // invoiceList.
    const found = statementsOf(line).find(
      ({ invmonth, invyear }) => invmonth === month && invyear === year,
    );
    if (!found) return refuse('This bill is not available.');
    const { name = '', plan = '', account_number = '' } = line.SubscriberInfo ?? {};
    const url = publishDocument(call, {
      title: `Bill of ${dateParser(found.invdate, 'DD MMMM YYYY')}`,
      total: billOf(call, line),
      rows: [
        ['Name', name],
        ['Account', account_number],
        ['Number', msisdn],
        ['Plan', plan],
      ],
    });
    return { status: 1, data: { url } };
  },

  getBillPaymentByQuery(call, { msisdn, month, year }) {
    // Month 3 of 2024 becomes 2024-03, the start of a payment date such as 2024-03-06 09:30.
    // Without the padding, month 1 would also match October to December.
    const asked = `${year}-${String(month).padStart(2, '0')}`;
    const rows = billPayments(call, call.ownLine(msisdn)).filter(({ paymentDate }) =>
      paymentDate.startsWith(asked),
    );
    if (!rows.length) return { message: 'no payment found' };
    // The real service sends a single payment without a list.
    return {
      message: 'success',
      status: 1,
      data: { payment: rows.length === 1 ? rows[0]! : rows },
    };
  },

  getBillPaymentByQueryFam(call, { msisdn, month, year }) {
    // Called only for its check; the line itself is not needed.
    call.ownLine(msisdn);
    // The family line is looked for among all lines of the person, not just the asked one. The
    // second argument of map keeps call as this inside ownLine.
    const family = call.person.lines.map(call.ownLine, call).find(({ isFamily }) => isFamily);
    if (!family) return { message: 'no order found', status: 0 };
    const FpOrders = {
      OrderDate: `${year}-${String(month).padStart(2, '0')}-01`,
      Amount: family.SubscriberInfo?.minCommitment ?? 0,
      OrderType: 'Family plan',
    };
    return { message: 'success', status: 1, data: { GetFpOrdersResult: { FpOrders } } };
  },
};

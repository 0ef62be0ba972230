/*
 * Makes the history of a line: statements, bill payments, pass purchases and quota transfers.
 * Entries recorded in the state of the call come first, then fixed older ones whose dates count
 * back from today. Those older purchases and transfers go only to the user's first line. Nothing
 * is stored or sorted here: recorded entries keep the order of the state, which has to be newest
 * first.
 */
import type { BillPayment, BillStatement } from '#/api/billingApi';
import type { SubscriberLine } from '#/api/dashboardApi';
import type { SeasonPassPurchase, SeasonPassTransfer } from '#/api/seasonPassApi';
import { AppConstants } from '#/config/appConstants';
import { dateParser } from '#/utils/dates';
import { infoOf } from '../lines/balances';
import type { Call } from '../service';
import { findPass, quotaIn } from './seasonPasses';

const { payBill, purchaseSeasonPassKestrel, purchaseSeasonPassPrepaid } = AppConstants.actionCodes;
const passes: number[] = [purchaseSeasonPassKestrel, purchaseSeasonPassPrepaid];
/**
 * Year first and padded with zeros, so these texts compare in the order of time.
 */
const time = (at: string | Date) => dateParser(at, 'YYYY-MM-DD HH:mm');
const daysAgo = (days: number) => new Date(Date.now() - days * 24 * 60 * 60 * 1000);

/** Returns the billing days of a postpaid line in the last year, newest first. */
function billingDays({ SubscriberInfo }: SubscriberLine) {
  // A line without a billing day gets the first. A day after the 28th would slip into the next
  // month in a short February.
  const day = Number(SubscriberInfo?.billCycleDay ?? 1);
  const now = new Date();
  // Before the billing day, the last bill is that of the month before. In January this gives -1,
  // which `Date` reads as December of the year before. With day 15, on 10 March the list starts at
  // 15 February and ends at 15 March of last year.
  const latest = now.getMonth() - (now.getDate() < day ? 1 : 0);
  return Array.from({ length: 12 }, (_, at) => new Date(now.getFullYear(), latest - at, day));
}

export const statementsOf = (line: SubscriberLine): BillStatement[] =>
  billingDays(line).map((date) => ({
    invdate: dateParser(date, 'YYYY-MM-DD'),
    invmonth: dateParser(date, 'MM'),
    invyear: dateParser(date, 'YYYY'),
    billingCycle: date.getDate(),
  }));

/**
 * People are compared as objects, so a payment must hold the same `person` object as the call.
 */
const billsPaid = ({ state, person }: Call, msisdn: string) =>
  state.activity.filter(
    (payment) =>
      payment.person === person && payment.action === payBill && payment.msisdn === msisdn,
  );

/** Returns a line's monthly bill, always the same amount: what is due plus what was paid since. */
export function billOf(call: Call, line: SubscriberLine) {
  const { amountDue = 0, minCommitment = 0 } = infoOf(line);
  const paid = billsPaid(call, String(line.msisdn)).reduce((sum, { amount }) => sum + amount, 0);
  // 78.50 due and 50 paid make 128.50. Only when that sum is 0 does `minCommitment` stand in.
  return amountDue + paid || minCommitment;
}

/** Returns the user's payments for the bills of a line, newest first. */
export function billPayments(call: Call, line: SubscriberLine): BillPayment[] {
  if (line.userType !== 'POSTPAID') return [];
  const msisdn = String(line.msisdn);
  const buyerID = call.person.user.MSISDN;
  const recent = billsPaid(call, msisdn).map(({ id, at, amount, method = '' }) => ({
    paymentDate: time(at),
    amount,
    paymentMethod: method,
    paymentID: id,
    buyerID,
  }));
  const amount = billOf(call, line);
  // The latest bill is left out: payments for it come from the state. Each older one counts as
  // paid 20 days after its date, at 9:30; `Date` carries 15 January plus 20 days over to 4
  // February.
  const earlier = billingDays(line)
    .slice(1)
    .map((date) => ({
      paymentDate: time(new Date(date.getFullYear(), date.getMonth(), date.getDate() + 20, 9, 30)),
      amount,
      paymentMethod: 'Online Banking',
      paymentID: `${msisdn}-${dateParser(date, 'YYYYMM')}`,
      buyerID,
    }))
    .filter(({ paymentDate }) => paymentDate < time(new Date()));
  return [...recent, ...earlier];
}

/** Whether this is the user's main line: only this line has a history from the start. */
const isMain = ({ person }: Call, msisdn: string) => person.lines[0] === msisdn;

/**
 * An unknown product still gives a row, with an empty `prodCode` and no quota.
 */
const bought = (product: unknown) => {
  const pass = findPass(product);
  if (!pass) return { prodCode: '' };
  const { data, minutes, sms } = quotaIn(pass);
  return { prodCode: pass.prodcode, Data: data * 1024, Voice: minutes, Sms: sms };
};

export function passPurchases(call: Call, msisdn: string): SeasonPassPurchase[] {
  const { state, person } = call;
  const recent = state.activity
    .filter(
      (payment) =>
        payment.person === person &&
        passes.includes(payment.action) &&
        // A pass for another person's line is listed at each of the user's lines.
        (payment.msisdn === msisdn || !person.lines.includes(payment.msisdn)),
    )
    .map(({ id, at, amount, product, msisdn: to }) => ({
      idcounterHist: id,
      transOn: time(at),
      receipient: to === msisdn ? '' : to,
      amount,
      ...bought(product),
    }));
  // The product code serves as the id of the row too, so each code can stand here only once.
  const earlier = [
    { product: 'SP-7', days: 26, amount: 10, receipient: '60198887777' },
    { product: 'SP-30', days: 61, amount: 35, receipient: '' },
    { product: 'SP-K30', days: 92, amount: 28, receipient: '' },
  ].map(({ product, days, ...row }) => ({
    idcounterHist: product,
    transOn: time(daysAgo(days)),
    ...row,
    ...bought(product),
  }));
  return isMain(call, msisdn) ? [...recent, ...earlier] : recent;
}

export function quotaTransfers(call: Call, msisdn: string): SeasonPassTransfer[] {
  // Only transfers away from this line count; what it received is not listed.
  const recent = call.state.shares
    .filter(({ person, from }) => person === call.person && from === msisdn)
    .map(({ at, to, data, voice, sms }) => ({
      idcounterHist: at,
      transOn: time(at),
      receipient: to,
      amount: 0,
      Data: Math.round(data * 1024),
      Voice: voice,
      Sms: sms,
    }));
  const earlier = [
    { idcounterHist: 'T-2', days: 18, receipient: '60112223344', Data: 512, Voice: 0, Sms: 10 },
    { idcounterHist: 'T-1', days: 75, receipient: '60198887777', Data: 2048, Voice: 30, Sms: 0 },
  ].map(({ days, ...row }) => ({ ...row, transOn: time(daysAgo(days)), amount: 0 }));
  return isMain(call, msisdn) ? [...recent, ...earlier] : recent;
}

import { randomUUID } from 'node:crypto';

import type { SubscriberInfo, SubscriberLine } from '#/api/dashboardApi';
import type { PaymentOrder, PaymentService, WalletAnswer, WalletPayment } from '#/api/paymentApi';
import { AppConstants } from '#/config/appConstants';
import type { Call, Implementation } from '../service';
import { type Activity, isRecent, type Person, type State } from '../state';

const { payBill, topUpPrepaid, autoDebit } = AppConstants.actionCodes;

/** An order waits on the gateway page until it is paid, refused or cancelled, once and for all. */
export interface Order extends PaymentOrder {
  id: string;
  person: Person;
  returnUrl: string;
  outcome?: 'paid' | 'refused' | 'cancelled';
}

const cents = (amount: unknown) => Math.round(Number(amount ?? 0) * 100);
const sum = (balance: unknown, amount: number) => (cents(balance) + cents(amount)) / 100;

interface Rule {
  userType: SubscriberLine['userType'];
  /** Only for the person's own lines; a bill and a top-up may be anybody's. */
  own?: boolean;
  /** What the payment changes at the line. */
  settle(info: SubscriberInfo, amount: number, line: SubscriberLine): void;
}

const rules: Record<number, Rule> = {
  [payBill]: {
    userType: 'POSTPAID',
    settle(info, amount, line) {
      info.amountDue = line.amountDue = sum(info.amountDue, -amount);
    },
  },
  [topUpPrepaid]: {
    userType: 'PREPAID',
    settle(info, amount, line) {
      info.MA = sum(info.MA, amount);
      const [main] = line.subAccount ?? [];
      if (main) main.balance = sum(main.balance, amount);
    },
  },
  [autoDebit]: {
    userType: 'POSTPAID',
    own: true,
    settle(info) {
      info.AutoDebit = 'Yes';
    },
  },
};

const isAmount = (amount: unknown, least: number) =>
  typeof amount === 'number' &&
  amount >= least &&
  amount <= 1000 &&
  Math.abs(amount * 100 - cents(amount)) < 1e-6;

/** Why a line cannot be paid for in this way, if it cannot. */
function wrongLine(call: Call, action: number, msisdn: unknown): string | undefined {
  const rule = rules[Number(action)];
  if (!rule) return 'This payment is not available.';
  const line = rule.own ? call.ownLine(msisdn) : call.state.lines.get(String(msisdn));
  if (!line) return "Can't find subscription by given msisdn!";
  if (line.userType === rule.userType) return undefined;
  return `Is not ${rule.userType.toLowerCase()} account`;
}

/** The gateway leads only to where the app itself may live: on the machine that serves it. */
const leadsBack = (call: Call, address: string) =>
  /^https?:\/\/([^/:?#@\\]+)(:\d+)?\//.exec(address)?.[1] === new URL(call.origin).hostname;

/** Carries a payment out: it changes the line's balance and stays on record. */
export function settle(state: State, payment: Omit<Activity, 'at'>) {
  const line = state.lines.get(payment.msisdn)!;
  rules[payment.action]!.settle((line.SubscriberInfo ??= {}), payment.amount, line);
  state.activity.unshift({ ...payment, at: new Date().toISOString() });
}

/** The e-wallet of the person's own line pays, once a code sent to that line has unlocked it. */
function payFromWallet(call: Call, payment: WalletPayment, msisdn: unknown): WalletAnswer | true {
  const refuse = (message: string) => ({ status: 0, message_extra: { message } });
  const { person, session, state } = call;
  const { amount, description } = payment;
  const payer = call.ownLine(payment.msisdn);
  const wallet = payer.SubscriberInfo!;
  const action = payment.isPrepaid ? topUpPrepaid : payBill;

  if (payer.isFamily || wallet.offerCode === 'Zimmo Offer') {
    return refuse('This line cannot pay from its e-wallet.');
  }
  const problem = wrongLine(call, action, msisdn);
  if (problem) return refuse(problem);
  if (!isAmount(amount, 0.01)) return refuse('The amount is not valid.');
  if (cents(wallet.wallet) < cents(amount)) {
    return refuse('Your e-wallet balance is not enough for this payment.');
  }
  const number = String(payer.msisdn);
  if (!isRecent(session.walletTacs.get(number))) return refuse('Please verify with a new TAC.');

  session.walletTacs.delete(number);
  wallet.wallet = sum(wallet.wallet, -amount).toFixed(2);
  settle(state, {
    person,
    action,
    msisdn: String(msisdn),
    amount,
    description,
  });
  return true;
}

export const payment: Implementation<PaymentService> = {
  ePaymentCreateOrder(call, order) {
    const refuse = (message: string) => ({ message: 1052, data: { message } });
    const { person, state } = call;
    const { actionKey, msisdn, amount, paymentMethod, returnUrl } = order;

    const problem = wrongLine(call, actionKey, msisdn);
    if (problem) return refuse(problem);
    if (actionKey !== autoDebit && !isAmount(amount, 10)) return refuse('The amount is not valid.');
    if (paymentMethod !== 2 && paymentMethod !== 999) {
      return refuse('This payment method is not available.');
    }
    if (!leadsBack(call, returnUrl)) return refuse('The return address is not valid.');

    const id = randomUUID();
    state.orders.set(id, { ...order, id, person });
    return { message: 1051, status: true, url: `${call.origin}/payment?order=${id}` };
  },

  getSavedCards: ({ person }) => ({
    status: true,
    data: { data: { SavedCardListResult: { SavedCardList: person.cards } } },
  }),

  WalletToOther(call, request) {
    const outcome = payFromWallet(call, request, request.tmsisdn);
    return outcome === true ? { status: 1, message: 8013 } : outcome;
  },

  WalletToOWn(call, request) {
    const outcome = payFromWallet(call, request, request.msisdn);
    return outcome === true ? { status: 1, message: 8015 } : outcome;
  },
};

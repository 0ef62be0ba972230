import type { PaymentOrder } from '#/api/paymentApi';
import { AppConstants } from '#/config/appConstants';

const { actionCodes, orderFrom } = AppConstants;

/** A payment without an account, as the form passes it to the confirmation. */
export interface GuestChoice {
  /** In whole ringgit, as typed. */
  amount: string;
  emailText: string;
  /** The number without the 60 at its beginning. */
  userNumber: string;
  /** 0 = credit card, 1 = online banking. */
  selectedPayment: 0 | 1;
  customerName?: string;
  useridproduct?: string;
  userprodcode?: string;
}

/** Returns why an amount can't be paid. Undefined for a good amount and for an empty field. */
export function amountProblem(amount: string): string | undefined {
  if (!amount) return undefined;
  const problems = [
    Number(amount) < 10 && 'Amount must be at least RM 10',
    // A comma is refused, too: "10,50" must not become 10 or 1050.
    !/^\d+$/.test(amount) && 'No decimals are allowed',
  ];
  return problems.filter(Boolean).join('\n') || undefined;
}

export function guestOrder(choice: GuestChoice): PaymentOrder {
  const msisdn = `60${choice.userNumber}`;
  const isBill = choice.userprodcode === 'PostpaidPayment';
  return {
    actionKey: isBill ? actionCodes.guestBill : actionCodes.guestTopUp,
    amount: Number(choice.amount),
    orderFrom,
    msisdn,
    description: `TARVO Fast Payment of ${choice.amount}RM for ${msisdn} from ${orderFrom}`,
    paymentMethod: choice.selectedPayment === 0 ? 2 : 999,
    userName: choice.customerName,
    email: choice.emailText,
    idProduct: choice.useridproduct,
  };
}

import type { PaymentResult, WalletAnswer } from '#/api/paymentApi';
import { refusalOf } from './messages';
import { hasCode } from './values';

/** "unknown": the money may have moved. So never tell the user that nothing was paid, nor to pay again. */
export type Outcome = 'paid' | 'cancelled' | 'refused' | 'unknown';

/** The answers of the gateway that mean paid, for each purchase. */
const paidWhen = {
  payBill: ['true', '1'],
  topUp: ['true', '1'],
  seasonPass: ['true', '1'],
  eWalletTopUp: ['true', '1'],
  softPin: ['true'],
  oneTimeDeal: ['true'],
  premiumPlan: ['true', '1'],
  changePlan: ['true'],
  downgradeToPrepaid: ['true', '1'],
  dataAddOn: ['true'],
  autoDebit: ['1'],
  simCard: ['true'],
} satisfies Record<string, string[]>;

export type GatewayPurchase = keyof typeof paidWhen;

/** The outcome of a payment at the gateway. Without a purchase from the table, any yes means paid. */
export function gatewayOutcome(
  result: PaymentResult | undefined,
  purchase?: GatewayPurchase,
): Outcome {
  const { paymentStatus, message } = result ?? {};
  // The user left the page, or its return address has no result.
  if (!paymentStatus && !message) return 'unknown';
  const status = String(paymentStatus);
  const isYes = status === 'true' || status === '1';
  if (purchase ? paidWhen[purchase].includes(status) : isYes) return 'paid';
  // A yes that doesn't mean paid for this purchase. But it is no refusal either.
  if (isYes) return 'unknown';
  return paymentStatus === 'cancelled' ? 'cancelled' : 'refused';
}

/** The codes of the services for "nothing was paid". */
const refusals = [8001, 8004, 8014, 8016, 8055];

/**
 * The outcome of a payment without the gateway. Only a clear refusal counts as refused: a code for it, a
 * status, or words for the user. With `onlyPaidIsYes`, any other code is a refusal as well.
 */
export function answerOutcome(
  answer: WalletAnswer,
  paid: readonly number[],
  onlyPaidIsYes = false,
): Outcome {
  const { message, code, status } = answer;
  const says = (codes: readonly number[]) => hasCode(message, ...codes) || hasCode(code, ...codes);
  if (says(paid)) return 'paid';
  const isNo = refusalOf(answer) || status === 0 || status === false || says(refusals);
  const hasCodeOfItsOwn = Number(message ?? code) > 0;
  return isNo || (onlyPaidIsYes && hasCodeOfItsOwn) ? 'refused' : 'unknown';
}

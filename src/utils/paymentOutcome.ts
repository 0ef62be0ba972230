import type { PaymentResult, WalletAnswer } from '#/api/paymentApi';
import { hasCode } from './values';

/** "unknown": the money may have moved, so nobody is told that it has not, nor to pay again. */
export type Outcome = 'paid' | 'cancelled' | 'refused' | 'unknown';

/** What became of a payment at the gateway. Purchases differ in what they count as paid. */
export function gatewayOutcome(
  result: PaymentResult | undefined,
  paidWhen: readonly string[],
): Outcome {
  const { paymentStatus, message } = result ?? {};
  // The person left the page, or the way back says nothing.
  if (!paymentStatus && !message) return 'unknown';
  const status = String(paymentStatus);
  if (paidWhen.includes(status)) return 'paid';
  // A yes that this purchase does not count is no refusal either.
  if (status === 'true' || status === '1') return 'unknown';
  return paymentStatus === 'cancelled' ? 'cancelled' : 'refused';
}

/** Codes with which the services say that nothing was paid. */
const refusals = [8001, 8004, 8014, 8016, 8055];

/** What became of a payment without the gateway: only a refusal that is known counts as one. */
export function answerOutcome(answer: WalletAnswer, paid: readonly number[]): Outcome {
  const { message, code, status, message_extra } = answer;
  const says = (codes: readonly number[]) => hasCode(message, ...codes) || hasCode(code, ...codes);
  if (says(paid)) return 'paid';
  const isNo = message_extra || status === 0 || status === false || says(refusals);
  return isNo ? 'refused' : 'unknown';
}

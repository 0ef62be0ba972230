import type { PaymentResult } from '#/api/paymentApi';
import { translate } from '#/i18n/i18n';
import { Warning } from './answers';

/** "unknown": the money may have moved. So never tell the user that nothing was paid, nor to pay again. */
type Outcome = 'paid' | 'cancelled' | 'refused' | 'unknown';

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

/**
 * The outcome of a payment at a payment page. Without a purchase from the table, any yes means paid. Only a few
 * words have a meaning. With any other, such as "pending", the payment may still arrive.
 */
export function gatewayOutcome(
  result: PaymentResult | undefined,
  purchase?: GatewayPurchase,
): Outcome {
  const status = String(result?.paymentStatus);
  const paid = purchase ? paidWhen[purchase] : ['true', '1'];
  if (paid.includes(status)) return 'paid';
  if (status === 'cancelled') return 'cancelled';
  return status === 'false' || status === '0' ? 'refused' : 'unknown';
}

/** The payment page has said no, so nothing was paid. */
export class NotPaid extends Warning {
  constructor(
    readonly outcome: 'cancelled' | 'refused',
    text?: string,
  ) {
    super(text, outcome === 'cancelled' ? translate('PaymentCancelled') : 'Payment Failed');
  }
}

import type { PaymentResult, PurchaseReward } from '#/api/paymentApi';
import { fromBase64 } from './base64';
import { queryOfReturn } from './returnAddress';

/** Reads the result of a payment from an address. Returns undefined unless it is the order's return address. */
export function paymentResult(address: string, returnUrl: string): PaymentResult | undefined {
  const query = queryOfReturn(address, returnUrl);
  if (!query) return undefined;
  const { reward, gameUrl, ...values } = Object.fromEntries(query) as Record<string, string>;
  return {
    ...values,
    ...(gameUrl && { gameUrl: fromBase64(gameUrl) }),
    ...(reward && { reward: readReward(reward) }),
  };
}

/**
 * Reads the result from any address in the payment window. The markets' card gateway ends on a page of its
 * own, with the result in the address.
 */
export function resultAnywhere(address: string): PaymentResult | undefined {
  const [, paymentStatus] = /[?&]paymentStatus=([01])(?=[&#]|$)/.exec(address) ?? [];
  return paymentStatus ? { paymentStatus } : undefined;
}

/** The reward is JSON text. Returns undefined when it can't be read. */
function readReward(text: string): PurchaseReward | undefined {
  try {
    const reward: unknown = JSON.parse(text);
    return typeof reward === 'object' && reward !== null ? reward : undefined;
  } catch {
    return undefined;
  }
}

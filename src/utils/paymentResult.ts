import type { PaymentResult, PurchaseReward } from '#/api/paymentApi';

/**
 * Reads the result of a payment from an address. Returns undefined unless it is the order's return address:
 * the same page, with all values that the order put there.
 */
export function paymentResult(address: string, returnUrl: string): PaymentResult | undefined {
  const [page, query] = address.split('?');
  const [expectedPage, expectedQuery] = returnUrl.split('?');
  if (page !== expectedPage) return undefined;
  const result = new URLSearchParams(query?.replace(/#.*$/s, ''));
  for (const [name, value] of new URLSearchParams(expectedQuery)) {
    if (result.get(name) !== value) return undefined;
    result.delete(name);
  }
  const { reward, ...values } = Object.fromEntries(result) as Record<string, string>;
  return reward ? { ...values, reward: readReward(reward) } : values;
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

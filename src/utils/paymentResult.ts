import type { PaymentResult, PurchaseReward } from '#/api/paymentApi';

/**
 * What an address says of a payment, if it is the one that the order named for the way back: the same
 * page, with every value that the order put there.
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

/** The reward comes as JSON text; what can't be read is none. */
function readReward(text: string): PurchaseReward | undefined {
  try {
    const reward: unknown = JSON.parse(text);
    return typeof reward === 'object' && reward !== null ? reward : undefined;
  } catch {
    return undefined;
  }
}

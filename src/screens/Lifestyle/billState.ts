import type { ReloadOrder } from '#/api/lifestyleApi';

/** The id of an order. The service may write its name in either way. */
export const idOf = ({ ID, id }: ReloadOrder & { id?: ReloadOrder['ID'] }) => ID ?? id;

const ended: ReloadOrder['status'][] = ['Completed', 'Process Failed', 'Refunded'];

/**
 * Whether an order can't be paid any more. Also one that the biller has refused was paid. A new order may say
 * "Processing", too, but has no number of a transaction.
 */
export const isSettled = ({ status, reference }: ReloadOrder) =>
  status === 'Processing' ? !!reference : ended.includes(status);

/**
 * How a payment went, by its order, when the payment page did not say it. `before` is the order just before the
 * page opened. "over": it was paid, but the biller has refused it. A number of a transaction proves a payment only
 * if the order did not have it before.
 */
export function outcomeOf(now: ReloadOrder, before: ReloadOrder | undefined) {
  const { status, reference } = now;
  if (status === 'Process Failed' || status === 'Refunded') return 'over';
  if (status === 'Completed') return 'paid';
  if (!before) return 'unknown';
  if (status === 'Processing' && reference && !before.reference) return 'paid';
  return status === 'Payment Failed' && before.status !== status ? 'refused' : 'unknown';
}

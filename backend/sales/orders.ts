import { randomUUID } from 'node:crypto';

import type { Order } from '../records';
import type { Call } from '../service';
import type { BackendState } from '../state';

/** Whether a return address is allowed: it must be on the machine that serves the app. */
export const leadsBack = (call: Call, address: string) =>
  /^https?:\/\/([^/:?#@\\]+)(:\d+)?\//.exec(address)?.[1] === new URL(call.origin).hostname;

/** Cancels the waiting orders with this name, so that the same thing can't be paid twice. */
export function callOff({ orders }: BackendState, only?: string) {
  for (const other of orders.values()) {
    if (only && other.only === only) other.outcome ??= 'cancelled';
  }
}

/** Opens the gateway page for an order. Returns its address, or an error text. */
export function openOrder(
  call: Call,
  order: Omit<Order, 'id' | 'paidAs'> & { paidAs?: string },
): { url: string } | string {
  if (order.channel !== 2 && order.channel !== 999) return 'This payment method is not available.';
  if (!leadsBack(call, order.returnUrl)) return 'The return address is not valid.';
  callOff(call.state, order.only);
  const id = randomUUID();
  call.state.orders.set(id, { paidAs: 'true', ...order, id });
  return { url: `${call.origin}/payment?order=${id}` };
}

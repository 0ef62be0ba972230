import { randomUUID } from 'node:crypto';

import type { PurchaseReward } from '#/api/paymentApi';
import type { Call } from '../service';
import type { State } from '../state';

/** What the gateway's way back carries besides the outcome. */
export interface Outcome {
  reward?: PurchaseReward;
  [more: string]: unknown;
}

/** An order waits on the gateway page until it is paid, refused or cancelled, once and for all. */
export interface Order {
  id: string;
  /** In RM; nothing is taken for a binding but the amount that proves the card. */
  amount: number;
  /** Whom or what it is for, and what it is. */
  payee: string;
  description: string;
  /** 2 = card, 999 = online banking. */
  channel: 2 | 999;
  returnUrl: string;
  /** How the way back names a payment that was made, and one that was not. */
  paidAs: string;
  notPaidAs?: string;
  /** While it waits it is the only one of this name: a later one takes its place. */
  only?: string;
  /** Says why nothing can be paid any more. */
  refuse?(): string | undefined;
  /** Carries out what was paid for. */
  pay(): Outcome | void;
  /** Hears that it was not paid, and may say why. */
  fail?(): Outcome | void;
  outcome?: 'paid' | 'refused' | 'cancelled';
  result?: Outcome;
}

/** The gateway leads only to where the app itself may live: on the machine that serves it. */
export const leadsBack = (call: Call, address: string) =>
  /^https?:\/\/([^/:?#@\\]+)(:\d+)?\//.exec(address)?.[1] === new URL(call.origin).hostname;

/** What is paid once is paid by the latest way alone: an order for it that still waits is called off. */
export function callOff({ orders }: State, only?: string) {
  for (const other of orders.values()) {
    if (only && other.only === only) other.outcome ??= 'cancelled';
  }
}

/** Opens the gateway page for an order; a text says why there is none. */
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

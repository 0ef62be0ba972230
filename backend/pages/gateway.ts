import type { Order } from '../records';
import type { BackendState } from '../state';
import { escape, layout, type Page } from './html';

/** The cards and banks on the gateway page. The last one of each is always refused. */
const sources = {
  2: { title: 'Card', names: ['Visa ending in 4242', 'Mastercard ending in 0002 (declined)'] },
  999: { title: 'Bank', names: ['Meranti Bank', 'Senja Bank (under maintenance)'] },
};

/** Opens the gateway page for a payment in instalments. The app sends a form with the order's id. */
export async function instalmentWindow(body: () => Promise<Buffer>): Promise<Page> {
  const order = new URLSearchParams((await body()).toString()).get('MERCHANT_TRANID') ?? '';
  const Location = `/payment?order=${encodeURIComponent(order)}`;
  return { status: 303, headers: { Location }, body: '' };
}

/** The amount in RM that proves a new card. It is refunded. */
const proof = 1;

function ask({ amount, description, payee, channel }: Order) {
  const { title, names } = sources[channel];
  const choices = names.map(
    (name, index) =>
      `<label><input type="radio" name="source" value="${index}" ${index ? '' : 'checked'}>${name}</label>`,
  );
  return layout(`
<header><small>Amount</small><h1>RM ${(amount || proof).toFixed(2)}</h1></header>
<section><small>Payment for ${escape(payee)}</small><p>${escape(description)}</p></section>
<form method="post">
  <fieldset><legend>${title}</legend>${choices.join('')}</fieldset>
  <button name="choice" value="pay">Pay</button>
  <button name="choice" value="cancel">Cancel</button>
</form>`);
}

function decide(order: Order, form: URLSearchParams): Order['outcome'] {
  if (form.get('choice') === 'pay' && form.get('source') === '0' && !order.refuse?.()) {
    order.result = order.pay() ?? undefined;
    return 'paid';
  }
  order.result = order.fail?.() ?? undefined;
  return form.get('choice') === 'pay' ? 'refused' : 'cancelled';
}

/**
 * The page on which an order is paid. It needs no session, only the order's address. After the
 * order is decided, the page leads to the return address, even if the form is sent again.
 */
export async function gateway(
  state: BackendState,
  url: URL,
  body?: () => Promise<Buffer>,
): Promise<Page> {
  const order = state.orders.get(url.searchParams.get('order') ?? '');
  if (!order) {
    return layout('<h1>Nothing to pay</h1><p>Please go back to the app and try again.</p>', 404);
  }
  if (!order.outcome) {
    if (!body) return ask(order);
    const form = new URLSearchParams((await body()).toString());
    order.outcome ??= decide(order, form);
  }
  const back = new URL(order.returnUrl);
  const { outcome, paidAs } = order;
  const { notPaidAs = outcome === 'refused' ? 'false' : outcome! } = order;
  if (order.silent) return { status: 303, headers: { Location: back.href }, body: '' };
  back.searchParams.set('paymentStatus', outcome === 'paid' ? paidAs : notPaidAs);
  for (const [name, value] of Object.entries(order.result ?? {})) {
    back.searchParams.set(name, typeof value === 'object' ? JSON.stringify(value) : String(value));
  }
  return { status: 303, headers: { Location: back.href }, body: '' };
}

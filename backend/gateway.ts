import { escape, layout } from './html';
import type { Page } from './pages';
import { type Order, settle } from './services/payment';
import type { State } from './state';

/** What the person can pay with on the gateway page; the last of each kind is always refused. */
const sources = {
  2: { title: 'Card', names: ['Visa ending in 4242', 'Mastercard ending in 0002 (declined)'] },
  999: { title: 'Bank', names: ['Meranti Bank', 'Senja Bank (under maintenance)'] },
};

function ask({ amount, description, msisdn, paymentMethod }: Order) {
  const { title, names } = sources[paymentMethod];
  const choices = names.map(
    (name, index) =>
      `<label><input type="radio" name="source" value="${index}" ${index ? '' : 'checked'}>${name}</label>`,
  );
  return layout(`
<header><small>Amount</small><h1>RM ${(amount ?? 0).toFixed(2)}</h1></header>
<section><small>Payment for ${escape(msisdn)}</small><p>${escape(description)}</p></section>
<form method="post">
  <fieldset><legend>${title}</legend>${choices.join('')}</fieldset>
  <button name="choice" value="pay">Pay</button>
  <button name="choice" value="cancel">Cancel</button>
</form>`);
}

function decide(state: State, order: Order, form: URLSearchParams): Order['outcome'] {
  if (form.get('choice') !== 'pay') return 'cancelled';
  if (form.get('source') !== '0') return 'refused';
  const { person, actionKey: action, msisdn, amount = 0, description } = order;
  settle(state, { person, action, msisdn: String(msisdn), amount, description });
  return 'paid';
}

/** The operator's words for the end of a payment; binding a card has its own. */
const statusOf = ({ outcome, autoDebit }: Order) =>
  outcome === 'paid' ? (autoDebit === undefined ? 'true' : '1') : outcome!;

/**
 * The page on which an order is paid. Whoever holds the order's address may pay it. Once decided, it
 * leads to the return address that the order named, however often the form is sent.
 */
export async function gateway(state: State, url: URL, body?: () => Promise<Buffer>): Promise<Page> {
  const order = state.orders.get(url.searchParams.get('order') ?? '');
  if (!order) {
    return layout('<h1>Nothing to pay</h1><p>Please go back to the app and try again.</p>', 404);
  }
  if (!order.outcome) {
    if (!body) return ask(order);
    const form = new URLSearchParams((await body()).toString());
    order.outcome ??= decide(state, order, form);
  }
  const back = new URL(order.returnUrl);
  back.searchParams.set('paymentStatus', statusOf(order));
  return { status: 303, headers: { Location: back.href }, body: '' };
}

import type { Page } from './pages';
import { type Order, settle } from './services/payment';
import type { State } from './state';

/** What the person can pay with on the gateway page; the last of each kind is always refused. */
const sources = {
  2: { title: 'Card', names: ['Visa ending in 4242', 'Mastercard ending in 0002 (declined)'] },
  999: { title: 'Bank', names: ['Meranti Bank', 'Senja Bank (under maintenance)'] },
};

const escape = (text: unknown) =>
  String(text ?? '').replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

const layout = (content: string, status = 200): Page => ({
  status,
  headers: {
    'Content-Type': 'text/html; charset=utf-8',
    'Content-Security-Policy': "default-src 'none'; style-src 'unsafe-inline'",
    'Cache-Control': 'no-store',
  },
  body: `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Secure payment</title>
<style>
  * { box-sizing: border-box; margin: 0 }
  body { min-height: 100vh; max-width: 480px; margin: auto; padding: 24px 16px; display: flex;
    flex-direction: column; gap: 24px; background: #fff; color: #16202b;
    font: 16px/1.4 Roboto, system-ui, sans-serif }
  small, legend { color: #5d6b7a; font-size: 14px }
  h1 { font-size: 36px; line-height: 1.2 }
  p { white-space: pre-line; overflow-wrap: anywhere }
  form { flex: 1; display: flex; flex-direction: column; gap: 12px }
  fieldset { flex: 1; border: 0; padding: 0 }
  label { display: flex; align-items: center; gap: 12px; min-height: 56px; margin-top: 8px;
    padding: 0 16px; border: 1px solid #e3e8ee; border-radius: 12px }
  label:has(:checked) { border-color: #2356d5; background: #e6edfc }
  input { width: 20px; height: 20px; accent-color: #2356d5 }
  button { min-height: 52px; border: 0; border-radius: 12px; font: 700 16px Roboto, sans-serif }
  [value=pay] { background: #2356d5; color: #fff }
  [value=cancel] { background: #eef1f6; color: #16202b }
</style>
${content}`,
});

function ask({ amount, description, paymentMethod }: Order) {
  const { title, names } = sources[paymentMethod] ?? sources[2];
  const choices = names.map(
    (name, index) =>
      `<label><input type="radio" name="source" value="${index}" ${index ? '' : 'checked'}>${name}</label>`,
  );
  return layout(`
<header><small>Amount</small><h1>RM ${(amount ?? 0).toFixed(2)}</h1></header>
<section><small>Payment for</small><p>${escape(description)}</p></section>
<form method="post">
  <fieldset><legend>${title}</legend>${choices.join('')}</fieldset>
  <button name="choice" value="pay">Pay</button>
  <button name="choice" value="cancel">Cancel</button>
</form>`);
}

function decide(state: State, order: Order, form: URLSearchParams): Order['outcome'] {
  if (form.get('choice') !== 'pay') return 'cancelled';
  if (form.get('source') !== '0') return 'refused';
  const { person, actionKey: action, msisdn, amount = 0, paymentMethod, description } = order;
  const method = paymentMethod === 2 ? 'Credit Card' : 'Online Banking';
  settle(state, { person, action, msisdn: String(msisdn), amount, method, description });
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

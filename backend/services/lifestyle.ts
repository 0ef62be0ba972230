/*
 * Serves reloads, saved accounts and the payment of orders. Paying takes two steps: createOrder
 * puts a payable under a new ID into the person's payables, and postCheckout looks an ID up there,
 * checks it and opens a payment with openOrder. The payable carries its own refuse and settle
 * functions, so postCheckout needs to know nothing about what is sold. Refusals are thrown as
 * Refused with status 400, 404 or 409.
 */
import { randomUUID } from 'node:crypto';

import type { LifestyleService, OrderAddress } from '#/api/lifestyleApi';
import type { MarketAddress } from '#/api/market';
import { standInPlans } from '#/config/instalmentPlans';
import { PaymentStatus } from '#/config/lifestyle';
import { billers } from '../data/billers';
import { cents } from '../lines/balances';
import { paginate } from '../lists';
import { Refused } from '../refused';
import { openOrder } from '../sales/orders';
import { payablesOf } from '../sales/payables';
import { accountsOf, readReload, orderReload, reloadsOf, saveAccount } from '../sales/reloads';
import type { Implementation } from '../service';
import { completeOrder } from './minimarket';

/** The states that have another name in an order than in the request for the list. */
const shownAs: Record<string, string> = {
  [PaymentStatus.PROCESSING_FAILED]: 'Process Failed',
  [PaymentStatus.PAYMENT_FAILED]: 'Payment Failed',
};

/**
 * The market's postal code is made a string first, since a number would never be strictly equal to
 * the request's text.
 */
const leadsTo = ({ address1, city, postcode }: OrderAddress, address: MarketAddress) =>
  address1 === address.address &&
  city === address.cityName &&
  postcode === String(address.postalCode);

/** The limits for a payment in instalments, in RM. */
const instalments = { least: 500, most: 8000 };

/**
 * No ID means payment without a plan and passes; an ID that is given must be in standInPlans.
 */
function checkPlan(id: unknown) {
  if (id !== undefined && !standInPlans.some(({ ID }) => ID === id)) {
    throw new Refused(400, 'There is no such instalment plan.');
  }
}

export const lifestyleService: Implementation<LifestyleService> = {
  checkpoint: (call) => ({ status: call.person ? 1 : 0 }),

  getOperator: (_, { category, limit }) => ({
    data: { items: (billers[category] ?? []).slice(0, limit) },
  }),

  reloadPrepaid: ({ person }, request) => ({ data: orderReload(person, request) }),
  reloadPostpaid: ({ person }, request) => ({ data: orderReload(person, request) }),
  getReload({ person }, { categories, status, limit, page }) {
    // An order that is Processing without a reference has not been paid yet and is left out. An
    // empty category or status does not filter. A status goes through shownAs before it is
    // compared, because the orders carry the other name.
    const found = reloadsOf(person).filter(
      (order) =>
        (order.reference || order.status !== 'Processing') &&
        (!categories || order.category === categories) &&
        (!status || order.status === (shownAs[status] ?? status)),
    );
    const { docs, totalPages } = paginate(found, page, limit);
    return { data: { items: docs.map(readReload), pagination: { totalPages } } };
  },
  getSingleReload({ person }, { ID }) {
    const order = reloadsOf(person).find((one) => one.ID === ID);
    if (!order) throw new Refused(404, 'There is no such order.');
    // A failed order is refunded when the user opens it.
    if (order.status === 'Process Failed') order.status = 'Refunded';
    return { data: readReload(order) };
  },

  getAccounts({ person }, { categories, limit }) {
    const found = accountsOf(person).filter(
      ({ category }) => !categories || category === categories,
    );
    return { data: { items: found.slice(0, limit) } };
  },
  saveAccount: ({ person }, entry) => ({ data: saveAccount(person, entry) }),
  deleteFavouriteAccount({ person }, { ID }) {
    const accounts = accountsOf(person);
    const at = accounts.findIndex((one) => one.ID === ID);
    if (at < 0) throw new Refused(404, 'There is no such account.');
    accounts.splice(at, 1);
  },

  createOrder(call, { amount, orderAddress, installmentPlanID }) {
    checkPlan(installmentPlanID);
    const { person } = call;
    const shop = call.state.shops.miniMarket;
    const { checkout } = shop.member(person);
    if (!checkout) throw new Refused(409, 'There is nothing to pay.');
    // The total and the address must be those that the user saw. The products are the checkout's.
    const refuse = () => {
      // refuse runs here and again at checkout and payment, so it computes the totals anew each
      // time while it holds on to this one checkout.
      const refusal = shop.refusalOf(shop.member(person), checkout);
      if (refusal) return refusal;
      const { total } = shop.totals(checkout);
      // Comparing in cents keeps floating-point residue, as in 0.1 + 0.2, from looking like a
      // changed total.
      if (cents(amount) !== cents(total)) {
        return 'The total has changed. Please look at your order again.';
      }
      if (!checkout.address) return 'Please choose a delivery address.';
      if (!leadsTo(orderAddress, checkout.address)) {
        return 'Your order has changed. Please look at it again.';
      }
    };
    const refusal = refuse();
    if (refusal) throw new Refused(409, refusal);
    const id = randomUUID();
    payablesOf(person).set(id, {
      id,
      amount,
      payee: 'Kestrel Market',
      description: checkout.entries.map(({ goods }) => goods.name).join(', '),
      refuse,
      // Nothing is sold when the order is created; the checkout is completed when the payment
      // calls settle.
      settle: () => completeOrder(call, person),
    });
    return { data: { ID: id } };
  },

  postCheckout(call, { ID, callbackURL, paymentType, installmentPlanID }) {
    checkPlan(installmentPlanID);
    // The search covers the caller's own payables, so another person's ID gets the same 404 as an
    // unknown one.
    const order = payablesOf(call.person).get(String(ID));
    if (!order) throw new Refused(404, 'There is no such order.');
    // The order may have changed since it was created, so it is checked again before a payment
    // opens.
    const refusal = order.refuse?.();
    if (refusal) throw new Refused(409, refusal);
    const inParts = paymentType === 'Installment';
    // Both limits are included: RM 500 and RM 8000 pass, RM 499.99 does not.
    if (inParts && (order.amount < instalments.least || order.amount > instalments.most)) {
      throw new Refused(409, 'This amount cannot be paid in instalments.');
    }
    const opened = openOrder(call, {
      amount: order.amount,
      payee: order.payee,
      description: order.description,
      channel: paymentType === 'Fpx' ? 999 : 2,
      returnUrl: callbackURL,
      silent: order.silent,
      paidAs: '1',
      notPaidAs: '0',
      refuse: order.refuse,
      pay: () => order.settle(),
      fail: order.fail,
    });
    // openOrder returns a string when it refuses, otherwise the opened payment with its url.
    if (typeof opened === 'string') throw new Refused(400, opened);
    if (!inParts) return { data: opened };
    // For instalments the app gets transaction fields instead of the url, and the transaction
    // number is the order parameter of that url.
    const MERCHANT_TRANID = new URL(opened.url).searchParams.get('order')!;
    return {
      data: {
        MERCHANT_TRANID,
        AMOUNT: order.amount.toFixed(2),
        CURRENCYCODE: 'MYR',
        TXN_TYPE: 'A',
      },
    };
  },
};

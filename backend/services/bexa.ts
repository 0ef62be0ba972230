/*
 * Answers the calls of the BEXA market, with the shared market functions as a base and its own
 * functions laid over them. A dealer's credit is a list of movements with the newest first, where
 * payments are negative and refunds positive. getCheckoutItems stores on the waiting checkout how
 * much credit to use. After that, approveCheckoutWithCredit completes the order at once, or
 * selectPaymentMethod gives out the checkout's id as the reference that handleIpay88RetrieveOrder
 * looks up among the paid ones.
 */
import type { BexaMarketService } from '#/api/bexaMarketApi';
import { AppConstants } from '#/config/appConstants';
import { cents } from '../lines/balances';
import {
  changeAddress,
  sharedMarketFunctions,
  memberOf,
  noSuchOrder,
  findOrder,
  marketPage,
  removeAddress,
  selectMerchant,
  unselectItem,
} from '../market/functions';
import { productInFull, productInList } from '../market/goods';
import type { Member } from '../market/member';
import { creditOf, refuseWith, type Shop } from '../market/shop';
import type { Person } from '../records';
import type { Implementation } from '../service';
import type { BackendState } from '../state';

const day = 24 * 60 * 60 * 1000;

/** The result code for a payment that was not made. */
export const unpaidCode = '2070';

/** Returns how much of the checkout the dealer's credit can pay, in RM. */
const usable = (shop: Shop, member: Member) =>
  Math.min(creditOf(member), shop.totals(shop.waiting(member)).total);

/** Completes the dealer's checkout. `fromCredit` is the part that their credit pays, in RM. */
export function completeDealerOrder(state: BackendState, person: Person, fromCredit: number) {
  const shop = state.shops.bexaMarket;
  const member = shop.member(person);
  // The total belongs to the waiting checkout, so it is read before complete turns that checkout
  // into orders.
  const { total } = shop.totals(shop.waiting(member));
  const orders = shop.complete(member);
  const description = orders.map(({ orderId }) => orderId).join(', ');
  // Without credit no movement is written. For a total of RM 100 with 30 from credit, the movement
  // is -30, while the note below records the full 100.
  if (fromCredit) {
    member.credit.unshift({
      description: `Paid ${description}`,
      amount: -fromCredit,
      at: new Date(),
    });
  }
  state.note({
    person,
    action: AppConstants.actionCodes.bexaMarketOrder,
    msisdn: person.user.MSISDN,
    amount: total,
    description: `BEXA ${description}`,
  });
}

/**
 * The shared functions are spread first, so a function of the same name below replaces the shared
 * one, as cancelOrder does.
 */
export const bexaMarketService: Implementation<BexaMarketService> = {
  ...sharedMarketFunctions,

  signInDealer({ state }, { dealerId, password }) {
    // The input can be a dealer id or a phone number. Ids are compared in upper case, and numbers
    // by their digits alone, so "+60 12-345 6789" matches 60123456789. A person without a dealer
    // id is not found by either.
    const id = String(dealerId).trim().toUpperCase();
    const person = state.people.find(
      ({ dealer, user }) => dealer && (dealer === id || user.MSISDN === id.replace(/\D/g, '')),
    );
    if (!person) return { message: '2500' };
    if (state.checkSecret('password', person, password) !== 'accepted') return { message: '1002' };
    return { token: state.signOn('bexaMarket', person), email: person.user.email };
  },

  getFeaturedProducts: ({ shop }, wanted) =>
    marketPage('1302', shop.goods.map(productInList), wanted),
  getLatestProduct: ({ shop }, wanted) => marketPage('1315', shop.goods.map(productInList), wanted),
  getProductDetail({ shop }, { slug }) {
    const goods = shop.find(slug);
    return goods ? { message: '1171', product: productInFull(goods) } : { message: '1932' };
  },

  unselectCartSingleItem: unselectItem,
  unselectCartMerchantProducts: (call, { merchantEmail }) =>
    selectMerchant(call, merchantEmail, { services: false, selected: false }),

  getCheckoutItems(call, { useBexaCredit }) {
    const { shop } = call;
    const member = memberOf(call);
    const cartJson = shop.checkoutOf(member);
    const checkout = shop.waiting(member);
    const credit = usable(shop, member);
    // The choice is written on each call, so switching the credit off sets an earlier amount back
    // to 0.
    checkout.fromCredit = useBexaCredit ? credit : 0;
    // bexaCredit is the part that can be used here, and bexaCreditBalance is all the dealer has:
    // with 50 in credit and a total of 30 they are 30 and 50. The rest to pay is worked out in
    // cents to avoid rounding errors, so 100.10 less 30 gives 70.10.
    return {
      message: '1426',
      cartJson: {
        ...cartJson,
        bexaCredit: credit,
        bexaCreditBalance: creditOf(member),
        useBexaCredit: checkout.fromCredit > 0,
        totalPayment: (cents(cartJson.totalPayment ?? 0) - cents(checkout.fromCredit)) / 100,
      },
    };
  },
  selectPaymentMethod(call, { code }) {
    if (code !== 'IPAY') refuseWith('1427');
    // RefNo is the id of the waiting checkout, the key by which the payment is found later.
    return { message: '2069', RefNo: call.shop.waiting(memberOf(call)).id };
  },
  approveCheckoutWithCredit(call) {
    const member = memberOf(call);
    const { total } = call.shop.totals(call.shop.waiting(member));
    // Credit has to cover the whole total here, and an exact match is enough. Comparing in cents
    // keeps tiny decimal differences from deciding.
    if (cents(creditOf(member)) < cents(total)) return { message: '1427' };
    completeDealerOrder(call.state, member.person, total);
    return { status: true, message: 'Your order is paid with BEXA credit.' };
  },
  // The phone's report of a payment is no proof. Only the market's own record counts.
  handleIpay88RetrieveOrder: (call, { RefNo = '' }) => ({
    message: memberOf(call).paid.has(RefNo) ? '2068' : unpaidCode,
  }),

  /** Refunds the order as credit. */
  cancelOrder(call, request) {
    const member = memberOf(call);
    const { orderId, total = 0 } = findOrder(member, request.orderId);
    // The refund is written only after the shared function has returned. If that throws, the
    // credit stays as it was.
    const answer = sharedMarketFunctions.cancelOrder(call, request);
    member.credit.unshift({ description: `Refund of ${orderId}`, amount: total, at: new Date() });
    return answer;
  },

  updateAddress: (call, entry) => changeAddress(memberOf(call), entry),
  removeUserAddress: (call, { locationSlug }) => removeAddress(memberOf(call), locationSlug),

  getTrackingLink(call, { trackingNo }) {
    // Only the tracking number of one of the member's own orders gets a link. It is encoded so
    // that it stays a single part of the path.
    const known = memberOf(call).orders.some(
      ({ consignmentNumber }) => consignmentNumber === trackingNo,
    );
    if (!known) refuseWith(noSuchOrder);
    const link = `${call.origin}/courier/order/${encodeURIComponent(trackingNo)}`;
    return { message: '7401', link };
  },
  getCreditInfo(call) {
    const creditAvailable = creditOf(memberOf(call));
    // Keeps the amount between 0 and 120: a credit of 300 gives 120, 45 gives 45, and a negative
    // one gives 0. The expiry time is counted from now, so it moves with each call.
    const expiringCredit = Math.min(120, Math.max(0, creditAvailable));
    const expiryTime = new Date(Date.now() + 20 * day).toISOString();
    return { message: '7203', result: { creditAvailable, expiringCredit, expiryTime } };
  },
  getCreditTransactions(call, wanted) {
    // The sign decides the direction: an amount of -30 becomes type 2 with 0 in and 30 out. The
    // index keeps the ids of movements from the same millisecond apart.
    const movements = memberOf(call).credit.map(({ description, amount, at }, index) => ({
      _id: `movement-${at.getTime()}-${index}`,
      description,
      createdAt: at.toISOString(),
      transactionType: amount > 0 ? 1 : 2,
      creditIn: Math.max(0, amount),
      creditOut: Math.max(0, -amount),
    }));
    return marketPage('7400', movements, wanted);
  },
};

import type { BexaMarketService } from '#/api/bexaMarketApi';
import { AppConstants } from '#/config/appConstants';
import {
  changeAddress,
  market,
  memberOf,
  noSuchOrder,
  orderOf,
  page,
  removeAddress,
  selectOf,
  unselect,
} from '../market/functions';
import { inFull, inList, sen } from '../market/goods';
import { creditOf, type Member, refuseWith, type Shop } from '../market/shop';
import type { Implementation } from '../service';
import type { Person } from '../records';
import type { State } from '../state';

const day = 24 * 60 * 60 * 1000;

/** The market's code for a payment that has brought nothing. */
export const unpaid = '2070';

/** How much of a checkout the dealer's credit pays. */
const usable = (shop: Shop, member: Member) =>
  Math.min(creditOf(member), shop.totals(shop.waiting(member)).total);

/** Pays what waits, partly or wholly from the dealer's credit. */
export function completeDealerOrder(state: State, person: Person, fromCredit: number) {
  const shop = state.shops.bexaMarket;
  const member = shop.member(person);
  const { total } = shop.totals(shop.waiting(member));
  const orders = shop.complete(member);
  const description = orders.map(({ orderId }) => orderId).join(', ');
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

export const bexa: Implementation<BexaMarketService> = {
  ...market,

  signInDealer({ state }, { dealerId, password }) {
    const id = String(dealerId).trim().toUpperCase();
    const person = state.people.find(
      ({ dealer, user }) => dealer && (dealer === id || user.MSISDN === id.replace(/\D/g, '')),
    );
    if (!person) return { message: '2500' };
    if (state.checkSecret('password', person, password) !== 'accepted') return { message: '1002' };
    return { token: state.signOn('bexaMarket', person), email: person.user.email };
  },

  getFeaturedProducts: ({ shop }, wanted) => page('1302', shop.goods.map(inList), wanted),
  getLatestProduct: ({ shop }, wanted) => page('1315', shop.goods.map(inList), wanted),
  getProductDetail({ shop }, { slug }) {
    const goods = shop.find(slug);
    return goods ? { message: '1171', product: inFull(goods) } : { message: '1932' };
  },

  unselectCartSingleItem: unselect,
  unselectCartMerchantProducts: (call, { merchantEmail }) =>
    selectOf(call, merchantEmail, { services: false, selected: false }),

  getCheckoutItems(call, { useBexaCredit }) {
    const { shop } = call;
    const member = memberOf(call);
    const cartJson = shop.checkoutOf(member);
    const checkout = shop.waiting(member);
    const credit = usable(shop, member);
    checkout.fromCredit = useBexaCredit ? credit : 0;
    return {
      message: '1426',
      cartJson: {
        ...cartJson,
        bexaCredit: credit,
        bexaCreditBalance: creditOf(member),
        useBexaCredit: checkout.fromCredit > 0,
        totalPayment: (sen(cartJson.totalPayment ?? 0) - sen(checkout.fromCredit)) / 100,
      },
    };
  },
  selectPaymentMethod(call, { code }) {
    if (code !== 'IPAY') refuseWith('1427');
    return { message: '2069', RefNo: call.shop.waiting(memberOf(call)).id };
  },
  approveCheckoutWithCredit(call) {
    const member = memberOf(call);
    const { total } = call.shop.totals(call.shop.waiting(member));
    if (sen(creditOf(member)) < sen(total)) return { message: '1427' };
    completeDealerOrder(call.state, member.person, total);
    return { status: true, message: 'Your order is paid with BEXA credit.' };
  },
  // The phone's word that money came is no proof: the market's own record counts.
  handleIpay88RetrieveOrder: (call, { RefNo = '' }) => ({
    message: memberOf(call).paid.has(RefNo) ? '2068' : unpaid,
  }),

  /** What was paid comes back as credit. */
  cancelOrder(call, request) {
    const member = memberOf(call);
    const { orderId, total = 0 } = orderOf(member, request.orderId);
    const answer = market.cancelOrder(call, request);
    member.credit.unshift({ description: `Refund of ${orderId}`, amount: total, at: new Date() });
    return answer;
  },

  updateAddress: (call, entry) => changeAddress(memberOf(call), entry),
  removeUserAddress: (call, { locationSlug }) => removeAddress(memberOf(call), locationSlug),

  getTrackingLink(call, { trackingNo }) {
    const known = memberOf(call).orders.some(
      ({ consignmentNumber }) => consignmentNumber === trackingNo,
    );
    if (!known) refuseWith(noSuchOrder);
    const link = `${call.origin}/courier/order/${encodeURIComponent(trackingNo)}`;
    return { message: '7401', link };
  },
  getCreditInfo(call) {
    const creditAvailable = creditOf(memberOf(call));
    const expiringCredit = Math.min(120, Math.max(0, creditAvailable));
    const expiryTime = new Date(Date.now() + 20 * day).toISOString();
    return { message: '7203', result: { creditAvailable, expiringCredit, expiryTime } };
  },
  getCreditTransactions(call, wanted) {
    const movements = memberOf(call).credit.map(({ description, amount, at }, index) => ({
      _id: `movement-${at.getTime()}-${index}`,
      description,
      createdAt: at.toISOString(),
      transactionType: amount > 0 ? 1 : 2,
      creditIn: Math.max(0, amount),
      creditOut: Math.max(0, -amount),
    }));
    return page('7400', movements, wanted);
  },
};

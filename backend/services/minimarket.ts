/*
 * Implements the mini market's requests: product lists, searches, cart and checkout, payment in
 * parts, complaints and chats. Many functions take the shop or the member from the call, filter
 * what they find there and hand it to marketPage with a message code. The functions of
 * sharedMarketFunctions are spread in first, so one of the same name here would replace it.
 * completeOrder turns a waiting checkout into orders, both for checkoutBnpl and for payments that
 * come through the lifestyle service.
 */
import { randomUUID } from 'node:crypto';

import type { MiniMarketService } from '#/api/miniMarketApi';
import { AppConstants } from '#/config/appConstants';
import { banners, recommendations } from '../data/home';
import { searchesOf } from '../data/searches';
import { cents } from '../lines/balances';
import { marketCategories, merchants } from '../market/catalogue';
import {
  changeAddress,
  sharedMarketFunctions,
  memberOf,
  marketPage,
  removeAddress,
  selectMerchant,
  unselectItem,
} from '../market/functions';
import { type Goods, productInFull, productInList } from '../market/goods';
import type { Conversation } from '../market/member';
import { refuseWith } from '../market/shop';
import { Refused } from '../refused';
import type { Call, Implementation } from '../service';

const paid = ({ price }: Goods) => price > 0;
/**
 * A missing or empty category lets all goods through, so callers can filter without checking for
 * one first.
 */
const ofCategory =
  (category?: string | null) =>
  ({ category: own }: Goods) =>
    !category || own === category;

function detail({ shop }: Call, { slug }: { slug: string }) {
  const goods = shop.find(slug);
  return goods ? { message: '1171', product: productInFull(goods) } : { message: '1932' };
}

/** Completes the user's checkout and records the payment. */
export function completeOrder(call: Call, person = call.person) {
  // The shop is taken from the state and not from call.shop, because a payment made through the
  // lifestyle service arrives with a call for that service.
  const shop = call.state.shops.miniMarket;
  const member = shop.member(person);
  // The total is taken before complete runs, while the checkout is still as it was paid.
  const { total } = shop.totals(shop.waiting(member));
  const orders = shop.complete(member);
  call.state.note({
    person,
    action: AppConstants.actionCodes.miniMarketOrder,
    msisdn: person.user.MSISDN,
    amount: total,
    description: orders.flatMap(({ details }) => details?.[0]?.productName ?? []).join(', '),
  });
}

const chat = (call: Call, { slug, goods, messages }: Conversation) => ({
  slug,
  productId: goods.slug,
  productName: goods.name,
  imageProduct: goods.pictures.map((src) => ({ src })),
  emailSeller: goods.merchant,
  emailBuyer: call.person.user.email ?? '',
  displayNameSeller: merchants.find(({ email }) => email === goods.merchant)?.name,
  updatedAt: messages[0]?.createdAt,
});

/**
 * Role 1 is the buyer and 2 the merchant; hear and the limit in addChatAndChatItem depend on it.
 */
const message = (text: string, senderRole: number) => ({
  _id: randomUUID(),
  message: text,
  createdAt: new Date().toISOString(),
  senderRole,
});

/** How long merchants take to answer, in milliseconds. */
const answersAfter = 5000;

/**
 * There is no timer: the merchant's answer is made when the buyer next reads, through
 * getBuyerChats or getChatItems, and carries the time of that reading.
 */
function hear({ messages }: Conversation) {
  const [last] = messages;
  // Messages are kept newest first. An answer is due if the newest one is the buyer's and at least
  // 5 seconds old: after 4999 ms nothing happens, after 5000 ms it is added. It is then the newest
  // itself, so another read adds no second one.
  if (last?.senderRole !== 1 || Date.now() - Date.parse(last.createdAt) < answersAfter) return;
  messages.unshift(message('Thank you for your message! We will look into it today.', 2));
}

export const miniMarketService: Implementation<MiniMarketService> = {
  ...sharedMarketFunctions,

  getAllBanners: () => ({ message: 8084, record: { docs: banners } }),
  getAllRecommendations: () => ({ message: 8702, list: { docs: recommendations } }),
  getBanner: () => ({
    message: '1513',
    bannerJSON: {
      items: [
        { src: 'banner-2.webp', isProduct: 'true', productId: 'aero-s5' },
        { src: 'banner-3.webp', isProduct: 'false', merchantId: merchants[1]!.email },
        { src: 'banner-4.webp', isProduct: 'true', productId: 'pulse-watch' },
      ],
    },
  }),
  getPromotions: () => ({
    message: '1097',
    promotion: { docs: ['banner-1.webp', 'banner-2.webp'].map((src) => ({ asset: { src } })) },
  }),

  miniMarketCategories: () => ({ message: '1061', menu: marketCategories }),
  // Without a page the categories come whole and under another code; page 0 counts as none.
  getAllFeaturedCategories: (_, request) =>
    request.page
      ? marketPage('1302', marketCategories, request)
      : { message: '1308', categories: marketCategories },

  getFeaturedProducts: ({ shop }) => marketPage('1302', shop.goods.slice(0, 6).map(productInList)),
  getAllFeaturedProducts: ({ shop }, { category, ...wanted }) =>
    marketPage(
      '1302',
      shop.goods.filter(paid).filter(ofCategory(category)).map(productInList),
      wanted,
    ),
  getLatestProducts: ({ shop }, { category, ...wanted }) =>
    marketPage('1315', shop.goods.filter(ofCategory(category)).map(productInList), wanted),
  getFreeAndPaidProducts({ shop }, { type, category, ...wanted }) {
    // Type 1 asks for paid goods; with another type the comparison is with false and finds the
    // goods without a price above 0.
    const found = shop.goods.filter((goods) => paid(goods) === (type === 1));
    return marketPage(
      category ? '1065' : '1315',
      found.filter(ofCategory(category)).map(productInList),
      wanted,
    );
  },
  getFeaturedServices: ({ shop }, wanted) =>
    marketPage('1302', shop.goods.filter(({ isService }) => isService).map(productInList), wanted),
  getFlashSale: ({ shop }, wanted) =>
    marketPage(
      '1564',
      shop.goods.filter(({ discount }) => discount >= 15).map(productInList),
      wanted,
    ),
  getMerchantProducts: ({ shop }, { merchant, ...wanted }) =>
    marketPage(
      '1068',
      shop.goods
        .filter((goods) => goods.merchant === merchant && !goods.isService)
        .map(productInList),
      wanted,
    ),
  favoriteProductList(call, wanted) {
    // A slug that the shop does not find is dropped, because flatMap removes the empty array.
    const found = memberOf(call).favourites.flatMap((slug) => call.shop.find(slug) ?? []);
    return marketPage('1176', found.map(productInList), wanted);
  },

  miniMarketProductDetail: detail,
  getServiceDetail: detail,
  productRatingDetail({ shop }, { slug }) {
    const reviews = shop.find(slug)?.reviews ?? [];
    const stars = [1, 2, 3, 4, 5].map((star) => [
      `rating${star}`,
      reviews.filter(({ rating }) => rating === star).length,
    ]);
    // With the ratings 5, 4 and 4, rating5 is 1, rating4 is 2 and totalRatings is 15. Five times
    // 13 stars divided by 15 gives the average of 4.33.
    return {
      productRatingDetails: {
        // The app divides five times the stars by this number.
        totalRatings: reviews.length * 5,
        productRating: Object.fromEntries(stars),
        purchaseCount: reviews.length * 7,
      },
    };
  },

  superAppRecentSearch: ({ person }) => ({ message: 8489, result: { docs: searchesOf(person) } }),
  superAppTrendingSearch: () => ({
    message: 8489,
    result: ['5G phone', 'Coffee', 'Charger', 'Fitness'].map((_id) => ({ _id })),
  }),
  storeRecentSearch({ person }, { searchName }) {
    const searches = searchesOf(person);
    // A repeated search moves to the front instead of appearing twice, and splice(10) cuts the
    // list to the ten latest.
    const known = searches.findIndex(({ searchString }) => searchString === searchName);
    if (known >= 0) searches.splice(known, 1);
    searches.unshift({ _id: randomUUID(), searchString: searchName });
    searches.splice(10);
    return { message: 8491 };
  },
  removeRecentSearch({ person }, { searchName }) {
    const searches = searchesOf(person);
    const at = searches.findIndex(({ searchString }) => searchString === searchName);
    if (at >= 0) searches.splice(at, 1);
    return { message: 8492 };
  },
  removeAllRecentSearch({ person }) {
    searchesOf(person).length = 0;
    return { message: 8493 };
  },

  addServiceToCart(call, choice) {
    call.shop.add(memberOf(call), choice);
    return { message: '1933' };
  },
  unSelectCartSingleItem: unselectItem,
  unSelectCartMerchantProducts: (call, { merchantEmail }) =>
    selectMerchant(call, merchantEmail, { services: false, selected: false }),
  selectCartMerchantServices: (call, { merchantEmail }) =>
    selectMerchant(call, merchantEmail, { services: true, selected: true }),
  unSelectCartMerchantServices: (call, { merchantEmail }) =>
    selectMerchant(call, merchantEmail, { services: true, selected: false }),

  getCheckoutItems: (call) => ({
    message: '1426',
    cartJson: call.shop.checkoutOf(memberOf(call)),
  }),
  changeAddressInCheckout(call, { addressId }) {
    const member = memberOf(call);
    // The address cannot change while anything in the cart is still selected.
    if (member.cart.some(({ selected }) => selected)) throw new Refused(409, '1953');
    const address = member.addresses.find(({ _id }) => _id === addressId);
    if (!address) refuseWith('1411');
    // The address is set on the waiting checkout itself, so a payment that is already open sees it
    // when its refuse runs.
    call.shop.waiting(member).address = address;
    return { message: '1024' };
  },
  applyPromoCode(call, { promoCode }) {
    call.shop.applyPromo(memberOf(call), promoCode);
    return { message: '1824' };
  },
  removePromoCode(call, { promoCodeId }) {
    const member = memberOf(call);
    if (call.shop.checkoutOf(member).promoCodeId !== promoCodeId) refuseWith('1824');
    call.shop.waiting(member).promo = undefined;
    return { message: '1826' };
  },
  checkoutBnpl(call) {
    completeOrder(call);
    // Completing leaves the checkout in place, so it is closed here as a second step. Cancelling
    // first would leave completeOrder nothing to complete.
    call.shop.cancel(memberOf(call));
    return { message: '7401' };
  },
  getBnplPayment(call) {
    const checkout = call.shop.waiting(memberOf(call));
    const { before, discount, promo, delivery, total } = call.shop.totals(checkout);
    // The total is split in cents and the third part takes what is left, so the three add up. RM
    // 100.00 gives 3334, 3333 and 3333; RM 100.01 gives 3334, 3333 and 3334.
    const [first, rest] = [Math.ceil(cents(total) / 3), Math.floor(cents(total) / 3)];
    // The checkout figures are in RM and its total leaves the delivery out, while the payment
    // table is in cents and includes it. The parts are due now, in 30 days and in 60.
    return {
      message: '7410',
      checkout: {
        deliveryAddress: checkout.address,
        subTotal: before,
        discount: discount + promo,
        deliveryCost: delivery,
        total: (cents(total) - cents(delivery)) / 100,
      },
      paymentTable: [first, rest, cents(total) - first - rest].map((amount, at) => ({
        amount,
        dueDate: new Date(Date.now() + at * 30 * 24 * 3_600_000).toISOString(),
      })),
    };
  },

  UpdateAddress: (call, entry) => changeAddress(memberOf(call), entry),
  RemoveUserAddress: (call, { locationSlug }) => removeAddress(memberOf(call), locationSlug),

  getComplains: (call, wanted) => marketPage('1815', memberOf(call).complaints, wanted),
  getComplainReply(call, { complainId, ...wanted }) {
    // An unknown complaint gives an empty page, not a refusal.
    const complaint = memberOf(call).complaints.find(({ _id }) => _id === complainId);
    return marketPage('1815', complaint?.replies ?? [], wanted);
  },
  replyComplain(call, { transactionId, complainMessage }) {
    const { complaints, person } = memberOf(call);
    // A reply finds its complaint by the transaction, whereas getComplainReply looks for the
    // complaint's _id.
    const complaint = complaints.find(({ transactionSlug }) => transactionSlug === transactionId);
    if (!complaint) refuseWith('1427');
    const createdAt = new Date().toISOString();
    const addedBy = person.user.email ?? '';
    complaint.replies.push({ addedBy, complainMessage, createdAt });
    return { message: '1809' };
  },

  getBuyerChats(call, wanted) {
    const { conversations } = memberOf(call);
    // Due answers are added first, or the list would be sorted by outdated times.
    conversations.forEach(hear);
    const latest = conversations
      .map((one) => chat(call, one))
      .sort((a, b) => String(b.updatedAt).localeCompare(String(a.updatedAt)));
    return marketPage('2103', latest, wanted);
  },
  getChatListItem(call, { productId }) {
    const found = memberOf(call).conversations.find(({ goods }) => goods.slug === productId);
    // The first look-up after a conversation was started gives the same answer as none at all and
    // clears the mark; from the second on the chat is returned.
    if (found?.isNew) {
      found.isNew = false;
      return { message: '2123' };
    }
    return found ? { message: '2124', chat: chat(call, found) } : { message: '2123' };
  },
  getChatItems(call, { chatId, page: number }) {
    const found = memberOf(call).conversations.find(({ slug }) => slug === chatId);
    if (!found) refuseWith('2123');
    hear(found);
    return marketPage('2113', found.messages, { page: number });
  },
  addChatAndChatItem(call, { message: text, slug }) {
    const member = memberOf(call);
    const goods = call.shop.find(slug);
    if (!goods || !text.trim()) refuseWith('1932');
    // One conversation is kept for each product, so a further message about the same goods joins
    // the existing one.
    let found = member.conversations.find((one) => one.goods === goods);
    if (!found) {
      found = { slug: `chat-${slug}`, goods, messages: [], isNew: true };
      member.conversations.push(found);
    }
    // Five messages in a row from the buyer block a sixth until the merchant answers. With an
    // answer among the latest five, the filter counts at most 4 and the message is added.
    if (found.messages.slice(0, 5).filter(({ senderRole }) => senderRole === 1).length === 5) {
      refuseWith('2101');
    }
    found.messages.unshift(message(text, 1));
    return { message: '2107' };
  },
};

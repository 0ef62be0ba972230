/*
 * Implements the market requests that both markets share, as one object of handlers, and exports
 * the helpers they are built on. A handler that needs the caller gets a Member from memberOf, then
 * reads or changes that record itself or passes it to the call's Shop, which holds the cart and
 * checkout rules. The outcome is a result code in `message`. A failure is either another code in a
 * normal result or a refuseWith, which throws, so the steps after it don't run. Member records are
 * changed in place and stay in the shop, so the next request of the same person sees the change.
 */
import { randomUUID } from 'node:crypto';

import type { MarketFunctions, MarketPage, NewAddress } from '#/api/market';
import { paginate } from '../lists';
import type { Call, Implementation } from '../service';
import { merchants } from './catalogue';
import { type Goods, productInList } from './goods';
import type { Member } from './member';
import { citiesOf, provinces } from './places';
import { refuseWith } from './shop';

/** Returns one page of a list in the markets' format. `message` is the code of a success. */
export function marketPage<Row>(
  message: string,
  rows: Row[],
  { page = 1, limit = 10 }: { page?: number; limit?: number } = {},
): MarketPage<Row> {
  const { docs, totalPages: pages } = paginate(rows, page, limit);
  // `total` is the length of the whole list: 25 rows with a limit of 10 give 25 on each page.
  return { message, result: { docs, page, pages, total: rows.length } };
}

/** Returns the caller's data. Without a sign-in, a dealer gets a result code, other users a 401. */
export function memberOf(call: Call): Member {
  // Tells a call that has a token but no sign-in ('2152') from one without a token ('1387'). This
  // must come before the member lookup, which creates a record for a person it doesn't know.
  if (call.shop.market === 'bexaMarket' && !call.isSignedIn) {
    refuseWith(call.hasToken ? '2152' : '1387');
  }
  return call.shop.member(call.person);
}

/**
 * Splits the phrase once and returns a filter. Each word must occur somewhere in the name or
 * category, in any order and also inside a word, so 'WATCH pul' finds a 'Pulse Watch'. A blank
 * phrase has no words and matches all goods.
 */
const matches = (phrase: string) => {
  const words = phrase.toLowerCase().split(/\s+/).filter(Boolean);
  return ({ name, category }: Goods) => {
    const text = `${name} ${category}`.toLowerCase();
    return words.every((word) => text.includes(word));
  };
};

/** The result code for an order that is not the caller's, or whose state doesn't allow the request. */
export const noSuchOrder = '1738';

/**
 * Finds an order by the `_id` of one of its lines, not by its `orderId`, and returns the whole
 * order. Orders without details are passed over.
 */
export const findOrder = (member: Member, lineId: unknown) => {
  const order = member.orders.find(({ details }) => details?.some(({ _id }) => _id === lineId));
  if (!order) refuseWith(noSuchOrder);
  return order;
};

/** Returns an address with the market's own names for its places. Refuses places without delivery. */
function checkedAddress({ provinceId, cityId, ...entry }: NewAddress) {
  // The ids are compared strictly, so a province id sent as text finds nothing and the address is
  // refused.
  const province = provinces.find((one) => one.provinceId === provinceId);
  // Looks only among the cities of the given province: city 101 is accepted with province 1 and
  // refused with province 2.
  const city = citiesOf(provinceId).find((one) => one.cityId === cityId);
  if (!province || !city || !entry.address || !entry.phone) refuseWith('1411');
  // A postal code sent as a number has lost its leading zeros, and the padding restores them: 5000
  // becomes '05000'.
  return {
    ...entry,
    ...province,
    ...city,
    postalCode: String(entry.postalCode).padStart(5, '0'),
  };
}

/**
 * Sets the flag on each address, so the old main address loses it in the same pass. An unknown id
 * would leave no main address at all, so callers pass an id from the list.
 */
const makeMain = ({ addresses }: Member, id: unknown) => {
  for (const address of addresses) address.main = address._id === id;
};

/** Removes an address. If it was the main address, the next one becomes the main address. */
export function removeAddress(member: Member, id: unknown) {
  member.addresses = member.addresses.filter(({ _id }) => _id !== id);
  // With an empty list the id is undefined and makeMain has nothing to loop over.
  if (!member.addresses.some(({ main }) => main)) makeMain(member, member.addresses[0]?._id);
  return { message: '1024' };
}

export function changeAddress(
  member: Member,
  { addressId, ...entry }: { addressId: string } & NewAddress,
) {
  // Changes the stored object in place, so its `_id` stays valid. checkedAddress runs before
  // anything is assigned, so a refused entry leaves the address as it was. The last argument keeps
  // the main flag, which is moved by changeDefaultAddress instead.
  const address = member.addresses.find(({ _id }) => _id === addressId);
  if (!address) refuseWith('1411');
  Object.assign(address, checkedAddress(entry), { main: address.main });
  return { message: '1024' };
}

/** The functions that both markets have. */
export const sharedMarketFunctions: Implementation<MarketFunctions> = {
  getUserDetails(call) {
    const { person, addresses, favourites } = memberOf(call);
    const { email, firstName, lastName, MSISDN } = person.user;
    // Leaves out a missing first or last name, so that no stray space remains.
    const name = [firstName, lastName].filter(Boolean).join(' ');
    return {
      user: {
        email,
        name,
        displayName: name,
        msisdn: MSISDN,
        favoritesProducts: favourites,
        locations: addresses,
      },
    };
  },

  getMerchantDetail(_, { email }) {
    const merchant = merchants.find((one) => one.email === email);
    return merchant ? { merchant } : { message: '1117' };
  },

  searchIntellisense({ shop }, { searchPhrase, page: number }) {
    // A blank phrase is stopped here because the filter would match all goods.
    if (!searchPhrase.trim()) return { message: '1173' };
    const found = shop.goods
      .filter(matches(searchPhrase))
      .map(({ name }) => ({ searchString: name }));
    return found.length ? marketPage('1175', found, { page: number }) : { message: '1174' };
  },

  // Unlike searchIntellisense, this accepts a blank phrase, which lists a whole category or,
  // without one, all goods. The category must match exactly, including its case.
  searchProducts({ shop }, { searchPhrase, page: number, limit = 12, category }) {
    const found = shop.goods
      .filter(matches(searchPhrase))
      .filter((goods) => !category || goods.category === category);
    return found.length
      ? marketPage('1175', found.map(productInList), { page: number, limit })
      : { message: '1174' };
  },

  getProductReview({ shop }, { productSlug, ...wanted }) {
    // Accepts the plain slug as well as the `_id` from productInFull: 'id-pulse-watch' becomes
    // 'pulse-watch'. An unknown product gives an empty page, not a refusal.
    const goods = shop.find(String(productSlug).replace(/^id-/, ''));
    return marketPage('1079', goods?.reviews ?? [], wanted);
  },

  addFavoriteProduct(call, { productId }) {
    const member = memberOf(call);
    // Keeps the list free of duplicates; a repeated request changes nothing and gets its own code.
    if (member.favourites.includes(productId)) return { message: '1220' };
    if (!call.shop.find(productId)) refuseWith('1932');
    member.favourites.unshift(productId);
    return { message: '1074' };
  },

  removeFavoriteProduct(call, { productId }) {
    const member = memberOf(call);
    if (!member.favourites.includes(productId)) return { message: '1226' };
    member.favourites = member.favourites.filter((slug) => slug !== productId);
    return { message: '1077' };
  },

  getCart(call) {
    const member = memberOf(call);
    // A checkout takes its entries out of the cart, so an empty cart can still have a checkout
    // waiting. `checkedOut` tells the app so.
    return member.cart.length
      ? { message: '1426', cartJson: call.shop.cartOf(member) }
      : { message: '1425', cartJson: { checkedOut: !!member.checkout } };
  },

  addProductToCart(call, choice) {
    call.shop.add(memberOf(call), choice);
    return { message: '1420' };
  },

  removeCartItem(call, { itemId }) {
    const member = memberOf(call);
    // Refuses an id that is not in the cart, so the success code below means that an entry was
    // removed.
    const entry = call.shop.entryOf(member, itemId);
    member.cart = member.cart.filter((one) => one !== entry);
    return { message: '1961' };
  },

  cartItemIncreaseQuantity(call, { itemId }) {
    call.shop.change(memberOf(call), itemId, 1);
    return { message: '1436' };
  },

  // Going below 1 is refused by the shop. The last piece is removed through removeCartItem.
  cartItemDecreaseQuantity(call, { itemId }) {
    call.shop.change(memberOf(call), itemId, -1);
    return { message: '1436' };
  },

  selectCartSingleItem(call, { itemId }) {
    call.shop.select([call.shop.entryOf(memberOf(call), itemId)], true);
    return { message: '1943' };
  },

  selectCartMerchantProducts: (call, { merchantEmail }) =>
    selectMerchant(call, merchantEmail, { services: false, selected: true }),

  // Selects products and services alike, although one checkout takes only one of the two kinds.
  selectCartAllItems(call) {
    call.shop.select(memberOf(call).cart, true);
    return { message: '1953' };
  },

  // A `selection` of 2 checks out the services, any other value the products.
  checkoutCartSelectedItems(call, { selection }) {
    call.shop.checkOut(memberOf(call), selection === 2);
    return { message: '1930' };
  },

  cancelCheckoutCart(call) {
    call.shop.cancel(memberOf(call));
    return { message: '1970' };
  },

  getOrderHistory(call, { shippingStatus, ...wanted }) {
    // Filters before paging, so `total` counts the orders with this status only.
    const orders = memberOf(call).orders.filter((order) => order.shippingStatus === shippingStatus);
    return marketPage('1726', orders, wanted);
  },

  cancelOrder(call, { orderId }) {
    const order = findOrder(memberOf(call), orderId);
    // New orders start with status 0, and only from there can they move to 1.
    if (order.shippingStatus !== 0) refuseWith(noSuchOrder);
    order.shippingStatus = 1;
    return { message: '2148' };
  },

  completeWholeOrderByUser(call, { orderId }) {
    const order = findOrder(memberOf(call), orderId);
    if (order.shippingStatus !== 2) refuseWith(noSuchOrder);
    order.shippingStatus = 3;
    // Opens each line for one review. addReview looks for exactly false, so lines of orders that
    // haven't been completed, where the field is unset, don't qualify.
    for (const line of order.details ?? []) line.isReviewed = false;
    return { message: '2314' };
  },

  addReview(call, { productSlug, rating, comment, is_masked }) {
    const member = memberOf(call);
    // If the product was bought several times, this takes the first line still open for a review,
    // so each completed line allows one.
    const line = member.orders
      .flatMap(({ details }) => details ?? [])
      .find(({ productId, isReviewed }) => productId === productSlug && isReviewed === false);
    // The negated range also refuses a missing rating or NaN, for which both comparisons are
    // false.
    if (!line || !(rating >= 1 && rating <= 5)) refuseWith(noSuchOrder);
    line.isReviewed = true;
    call.shop.find(productSlug)?.reviews.unshift({
      _id: randomUUID(),
      reviewer: is_masked ? 'Anonymous' : member.person.user.firstName,
      rating,
      comment,
      createdAt: new Date().toISOString(),
    });
    return { message: '1054' };
  },

  addComplain(call, { transactionId, complainTopic, complainMessage }) {
    const member = memberOf(call);
    // `transactionId` is the id of an order line. findOrder has already refused an id that no line
    // has, so both assertions hold.
    const line = findOrder(member, transactionId).details!.find(
      ({ _id }) => _id === transactionId,
    )!;
    const { productName, specificationName, productImage } = line;
    const createdAt = new Date().toISOString();
    const addedBy = member.person.user.email ?? '';
    member.complaints.unshift({
      _id: randomUUID(),
      transactionSlug: transactionId,
      complainTopic,
      productName,
      specificationName,
      productImage,
      createdAt,
      processedByMerchant: false,
      replies: [{ addedBy, complainMessage, createdAt }],
    });
    return { message: '1803' };
  },

  getDefaultAddress(call) {
    const location = memberOf(call).addresses.find(({ main }) => main);
    return location ? { message: '1412', location } : { message: '1411' };
  },

  getAllProvinces: () => ({ message: '1670', provinces }),
  getCitiesByProvinceId: (_, { provinceId }) => ({ message: '1682', cities: citiesOf(provinceId) }),

  addUserAddress(call, { main, ...entry }) {
    const member = memberOf(call);
    const { firstName, lastName } = member.person.user;
    const nickname = [firstName, lastName].filter(Boolean).join(' ');
    const _id = `address-${randomUUID()}`;
    // `_id` and `nickname` come after the spread, so values sent by the caller can't replace them.
    member.addresses.push({ ...checkedAddress(entry), _id, nickname });
    // The first address becomes the main one even if the caller didn't ask for it. This must
    // follow the push, because makeMain only flags addresses already in the list.
    if (main || member.addresses.length === 1) makeMain(member, _id);
    return { message: '1024' };
  },

  changeDefaultAddress(call, { newDefault }) {
    const member = memberOf(call);
    // Without this check, an unknown id would clear the flag on all addresses.
    if (!member.addresses.some(({ _id }) => _id === newDefault)) refuseWith('1411');
    makeMain(member, newDefault);
    return { message: '1024' };
  },
};

/** Selects or unselects all products, or all services, of one merchant in the caller's cart. */
export function selectMerchant(
  call: Call,
  merchant: unknown,
  { services, selected }: { services: boolean; selected: boolean },
) {
  const entries = memberOf(call).cart.filter(
    ({ goods }) => goods.merchant === merchant && goods.isService === services,
  );
  if (!entries.length) refuseWith('1427');
  call.shop.select(entries, selected);
  return { message: '1948' };
}

/** Unselects one entry of the caller's cart. */
export function unselectItem(call: Call, { itemId }: { itemId: string }) {
  call.shop.select([call.shop.entryOf(memberOf(call), itemId)], false);
  return { message: '1957' };
}

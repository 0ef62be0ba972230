/*
 * Holds one market's goods and member records in memory and takes a purchase from the cart through
 * selection and checkout to paid orders. Entries move from `cart` to `checkout` as the same
 * objects, and the later steps reach the one open checkout through `waiting`. Amounts are added up
 * in whole cents and divided by 100 at the end, and cart, checkout and orders all use the same
 * calculation. Stock is checked when the cart or checkout changes, but only `complete` reduces it,
 * so it can run short in between; `refusalOf` checks it again for a payment. A request that breaks
 * a rule ends with a thrown Refused.
 */
import { randomUUID } from 'node:crypto';

import type {
  CartChoice,
  CartItem,
  Market,
  MarketCart,
  MarketOrder,
  MerchantCartGroup,
  OrderLine,
} from '#/api/market';
import { cents } from '../lines/balances';
import type { Person } from '../records';
import { Refused } from '../refused';
import { catalogue, merchants } from './catalogue';
import { type Goods, stockKey, unitPrice } from './goods';
import type { ChosenGoods, Member, PendingCheckout } from './member';

/** Ends a request of a market with a result code. */
export function refuseWith(code: string): never {
  // Because of the `never` return type, the compiler treats a value as present after a line such
  // as `if (!entry) refuseWith(...)`.
  throw new Refused(400, code);
}

const promoCodes: Record<string, number> = { KESTREL10: 10, RAYA20: 20 };

/**
 * Takes the last tier whose quantity is reached, so `tiers` must be sorted by rising quantity.
 * With 5% from 10 and 8% from 50, 20 pieces get 5% and 4 pieces get none.
 */
const tierOf = ({ tiers }: Goods, quantity: number) =>
  tiers.findLast((tier) => quantity >= tier.quantity)?.discount ?? 0;

/**
 * A colour and specification without a stock record count as sold out.
 */
const stockOf = ({ goods, colour, specification }: ChosenGoods) =>
  goods.stock.get(stockKey(colour.slug, specification.slug)) ?? 0;

/** Returns the price of an entry in cents, before and after all discounts. */
function priceOf({ goods, specification, quantity }: ChosenGoods) {
  // The product's discount is rounded for one piece, the tier's for the whole entry. Three pieces
  // at RM 100 with 10% off and a 5% tier give 30000 before and 9000 * 3 * 0.95 = 25650 after.
  const { before, after } = unitPrice(goods, specification);
  const tier = tierOf(goods, quantity);
  return {
    before: cents(before) * quantity,
    after: Math.round(cents(after) * quantity * (1 - tier / 100)),
  };
}

/**
 * Adds up in cents to avoid the drift of decimal fractions. Payments are negative, so 100.10 and
 * -30.20 leave 69.9.
 */
export const creditOf = ({ credit }: Member) =>
  credit.reduce((sum, { amount }) => sum + cents(amount), 0) / 100;

/** One of the two markets, with its products and its members. */
export class Shop {
  readonly goods: Goods[];
  /**
   * The key is the Person object itself, not its id, so callers must pass the same object each
   * time to reach the same record.
   */
  private readonly members = new Map<Person, Member>();

  constructor(
    readonly market: Market,
    /** Fills a new member's cart, orders and address book. */
    private readonly seedMember: (shop: Shop, member: Member) => void,
  ) {
    this.goods = catalogue(market);
  }

  find = (slug: unknown) => this.goods.find((goods) => goods.slug === slug);

  member(person: Person): Member {
    const known = this.members.get(person);
    if (known) return known;
    const member: Member = {
      person,
      cartId: `cart-${person.id}`,
      cart: [],
      paid: new Set(),
      addresses: [],
      orders: [],
      complaints: [],
      favourites: [],
      conversations: [],
      credit: [],
    };
    // Stored before it is filled, so that a seedMember that asks the shop for the same person gets
    // this record and doesn't start over.
    this.members.set(person, member);
    this.seedMember(this, member);
    return member;
  }

  /**
   * Builds an entry without putting it into the cart. It checks only that the product, colour and
   * specification exist; quantity and stock are the caller's concern. The colour and specification
   * are the goods' own objects, which later comparisons by identity rely on.
   */
  entry(choice: CartChoice): ChosenGoods {
    const goods = this.find(choice.slug);
    const colour = goods?.colours.find(({ slug }) => slug === choice.colorSlug);
    const specification = goods?.specifications.find(({ slug }) => slug === choice.specificationId);
    if (!goods || !colour || !specification) refuseWith('1932');
    const { quantity } = choice;
    const entry = { goods, colour, specification, quantity, selected: false, at: new Date() };
    return { ...entry, id: randomUUID() };
  }

  /**
   * Adds a choice to the cart. If the same choice is there already, its quantity grows. In the Bexa market, each
   * addition is an entry of its own.
   */
  add(member: Member, choice: CartChoice) {
    // The checkout takes over the main address, so one must exist before anything is put into the
    // cart.
    if (!member.addresses.some(({ main }) => main)) refuseWith('1411');
    // Also refuses fractions, NaN and numbers sent as text.
    if (!Number.isInteger(choice.quantity) || choice.quantity < 1) refuseWith('1932');
    const entry = this.entry(choice);
    const { goods, colour, specification } = entry;
    const same = member.cart.find(
      (one) =>
        this.market === 'miniMarket' &&
        one.goods === goods &&
        one.colour === colour &&
        one.specification === specification,
    );
    // Adds the quantity already in the cart first, so that the limits below apply to the sum: 2 in
    // the cart and 3 more are checked as 5.
    entry.quantity += same?.quantity ?? 0;
    entry.selected = same?.selected ?? false;
    if (goods.most && entry.quantity > goods.most) refuseWith('1417');
    if (entry.quantity > stockOf(entry)) refuseWith('2347');
    // Replaces the old entry only after all checks, so a refusal leaves the cart unchanged. The
    // merged entry moves to the end and has a new id; the old id is no longer found.
    member.cart = [...member.cart.filter((one) => one !== same), entry];
  }

  change(member: Member, itemId: unknown, by: 1 | -1) {
    const entry = this.entryOf(member, itemId);
    const quantity = entry.quantity + by;
    // An entry can't reach 0 here; it has to be removed instead.
    if (quantity < 1) refuseWith('1932');
    // The limits apply only on the way up. A buyer can still lower a quantity that has come to
    // exceed the stock.
    if (by > 0 && entry.goods.most && quantity > entry.goods.most) refuseWith('1417');
    if (by > 0 && quantity > stockOf(entry)) refuseWith('2347');
    entry.quantity = quantity;
  }

  /**
   * Searches the cart only, so entries that have moved to the checkout are refused with '1427'.
   */
  entryOf(member: Member, itemId: unknown): ChosenGoods {
    const entry = member.cart.find(({ id }) => id === itemId);
    if (!entry) refuseWith('1427');
    return entry;
  }

  select(entries: ChosenGoods[], selected: boolean) {
    for (const entry of entries) entry.selected = selected;
  }

  /** Moves the selected entries from the cart to the checkout. A user has only one checkout. */
  checkOut(member: Member, services: boolean) {
    if (member.checkout) refuseWith('1424');
    // Products and services are checked out separately. Selected entries of the other kind stay in
    // the cart and stay selected.
    const entries = member.cart.filter(
      ({ selected, goods }) => selected && goods.isService === services,
    );
    // One short entry refuses the whole checkout, before anything has been moved.
    if (!entries.length || entries.some((entry) => entry.quantity > stockOf(entry))) {
      refuseWith('2346');
    }
    member.cart = member.cart.filter((entry) => !entries.includes(entry));
    // The address is the object from the address book, so an edit there still shows in the open
    // checkout. The copy is made when the order is created.
    member.checkout = {
      id: `checkout-${randomUUID().slice(0, 8)}`,
      entries,
      address: member.addresses.find(({ main }) => main),
    };
  }

  /** Returns the reason if a checkout can't be paid now: it is closed, or a product is sold out. */
  refusalOf(member: Member, checkout: PendingCheckout): string | undefined {
    // Compares the objects, so a payment begun for a cancelled checkout is refused even if the
    // member has opened a new one since.
    if (member.checkout !== checkout) return 'This order is closed.';
    if (checkout.isPaid) return 'This order has been paid.';
    // Another member's payment may have reduced the stock since this checkout was opened.
    const short = checkout.entries.find((entry) => entry.quantity > stockOf(entry));
    return short && `${short.goods.name} has been sold out.`;
  }

  /** Closes the checkout. Its entries go back into the cart, unless they have been paid. */
  cancel(member: Member) {
    const { entries, isPaid } = this.waiting(member);
    // Entries return unselected, so they don't slip into the next checkout. For a paid checkout,
    // this method only closes it, and the bought entries don't come back.
    this.select(entries, false);
    if (!isPaid) member.cart = [...member.cart, ...entries];
    member.checkout = undefined;
  }

  applyPromo(member: Member, code: unknown) {
    const checkout = this.waiting(member);
    // Ignores case and outer spaces, so ' raya20 ' is accepted as RAYA20.
    const name = String(code).trim().toUpperCase();
    const percent = Object.hasOwn(promoCodes, name) && promoCodes[name];
    // Sent with status 200 and a readable text, unlike the refusals with a code, which use 400.
    if (!percent) throw new Refused(200, 'This promo code is not valid.');
    // A second valid code replaces the first; they don't add up.
    checkout.promo = { code: name, percent };
  }

  waiting({ checkout }: Member): PendingCheckout {
    if (!checkout) refuseWith(this.market === 'miniMarket' ? '1424' : '1425');
    return checkout;
  }

  /** Returns what a checkout costs, in RM. */
  totals({ entries, promo }: Pick<PendingCheckout, 'entries' | 'promo'>) {
    // Works for any set of entries: the selected part of a cart, a whole checkout or one
    // merchant's share of it.
    const prices = entries.map(priceOf);
    const before = prices.reduce((sum, price) => sum + price.before, 0);
    const goods = prices.reduce((sum, price) => sum + price.after, 0);
    const delivery = this.merchantsOf(entries).reduce(
      (sum, merchant) => sum + cents(merchant.shippingFees),
      0,
    );
    // The promo code lowers the price of the goods, not the delivery. Goods of 25650 cents with
    // 10% off and 500 for delivery give 25650 + 500 - 2565 = 23585, or RM 235.85.
    const off = Math.round((goods * (promo?.percent ?? 0)) / 100);
    return {
      before: before / 100,
      discount: (before - goods) / 100,
      goods: goods / 100,
      delivery: delivery / 100,
      promo: off / 100,
      total: (goods + delivery - off) / 100,
    };
  }

  /**
   * Lists each merchant once, however many entries it has, so its delivery fee is charged once. A
   * merchant with only services in the list charges none.
   */
  private merchantsOf = (entries: ChosenGoods[]) =>
    merchants.filter(({ email }) =>
      entries.some(({ goods }) => goods.merchant === email && !goods.isService),
    );

  /**
   * Completes a paid checkout: reduces the stock and creates one order for each merchant. In the mini market the
   * checkout stays until the app closes it.
   */
  complete(member: Member): MarketOrder[] {
    const checkout = this.waiting(member);
    const { id, entries, address, promo } = checkout;
    for (const entry of entries) {
      const key = stockKey(entry.colour.slug, entry.specification.slug);
      // Reads the stock anew for each entry, so two entries of the same variant both count: 10 in
      // stock, less 3 and 4, leaves 3. It stops at 0.
      entry.goods.stock.set(key, Math.max(0, stockOf(entry) - entry.quantity));
    }
    const orders = merchants.flatMap(({ email }) => {
      // Each order gets only its merchant's entries, with that merchant's delivery fee and the
      // promo percentage on its own goods.
      const own = entries.filter(({ goods }) => goods.merchant === email);
      return own.length ? [this.order(member, own, { address, promo })] : [];
    });
    member.orders = [...orders, ...member.orders];
    member.paid.add(id);
    // The flag makes refusalOf reject a second payment and lets `cancel` close the checkout
    // without refilling the cart.
    if (this.market === 'miniMarket') checkout.isPaid = true;
    else member.checkout = undefined;
    return orders;
  }

  /**
   * The entries must be non-empty and from one merchant, because the first one decides whose order
   * it is. Fields in `more` are spread last and override the defaults, such as the status or the
   * date.
   */
  order(
    { person }: Member,
    entries: ChosenGoods[],
    { address, promo, ...more }: Pick<PendingCheckout, 'address' | 'promo'> & Partial<MarketOrder>,
  ): MarketOrder {
    const { goods, delivery, total } = this.totals({ entries, promo });
    const merchant = merchants.find(({ email }) => email === entries[0]!.goods.merchant)!;
    return {
      orderId: `KM${randomUUID().slice(0, 8).toUpperCase()}`,
      createdAt: new Date().toISOString(),
      shippingStatus: 0,
      merchantName: merchant.name,
      merchantEmail: merchant.email,
      buyerName: address?.nickname ?? [person.user.firstName, person.user.lastName].join(' '),
      // A copy, so that a later change in the address book doesn't change this order.
      deliveryAddress: address && { ...address },
      total,
      subTotal: goods,
      deliveryCostTotal: delivery,
      details: entries.map(orderLine),
      ...more,
    };
  }

  private item = (entry: ChosenGoods, cartId: string): CartItem => {
    const { goods, colour, specification, quantity } = entry;
    const { before, after } = priceOf(entry);
    const total = after / 100;
    // The product's discount and the tier together, in per cent with one decimal: 30000 before and
    // 25650 after give 14.5. A free product gets 0, which avoids a division by zero.
    const off = before ? Math.round((1 - after / before) * 1000) / 10 : 0;
    return {
      ...chosen(entry),
      _id: entry.id,
      cartId,
      merchantName: merchants.find(({ email }) => email === goods.merchant)?.name,
      merchantEmail: goods.merchant,
      priceBeforeDiscount: Math.round(before / quantity) / 100,
      priceAfterDiscount: Math.round(after / quantity) / 100,
      totalItemPrice: total.toFixed(2),
      totalItemSubtotal: total,
      directDiscount: off,
      discount: off,
      stock: goods.stock.get(stockKey(colour.slug, specification.slug)) ?? 0,
      singleCartEntry: goods.most,
      selected: entry.selected,
      requiresInstallation: goods.isService,
      quantity,
      createdAt: entry.at.toISOString(),
    };
  };

  /**
   * Groups entries of one kind by the merchant's e-mail address, in the order of `merchants`.
   * Merchants without such entries are left out.
   */
  private groups = (entries: ChosenGoods[], cartId: string, services: boolean) =>
    Object.fromEntries(
      merchants.flatMap((merchant): [string, MerchantCartGroup][] => {
        const own = entries.filter(
          ({ goods }) => goods.merchant === merchant.email && goods.isService === services,
        );
        if (!own.length) return [];
        // Service groups show no shipping fee, in line with the totals, and are the only ones with
        // a schedule.
        const group: MerchantCartGroup = {
          merchant: {
            _id: `merchant-${merchant.email}`,
            merchantName: merchant.name,
            merchantEmail: merchant.email,
            shippingFees: services ? 0 : merchant.shippingFees,
            merchantProductsCount: own.length,
          },
          itemsJson: own.map((entry) => this.item(entry, cartId)),
          ...(services && { fixedServiceSchedule: 'Within three working days' }),
        };
        return [[merchant.email, group]];
      }),
    );

  /**
   * The part that a cart and a checkout have in common. The counts are of entries, not pieces: one
   * entry with a quantity of 3 counts as 1.
   */
  private json(id: string, entries: ChosenGoods[]): MarketCart {
    const services = entries.filter(({ goods }) => goods.isService).length;
    return {
      _id: id,
      totalItems: entries.length,
      productsItems: entries.length - services,
      servicesItems: services,
      merchantProducts: this.groups(entries, id, false),
      merchantServices: this.groups(entries, id, true),
    };
  }

  cartOf(member: Member): MarketCart {
    // All entries are listed, but the sums cover only the selected ones. They leave out delivery
    // and promo codes, which come in with the checkout.
    const selected = member.cart.filter((entry) => entry.selected);
    const { goods } = this.totals({ entries: selected });
    return {
      ...this.json(member.cartId, member.cart),
      checkedOut: !!member.checkout,
      productsTotal: goods,
      productsSubTotal: goods.toFixed(2),
      cartSelectedItems: selected.length,
    };
  }

  checkoutOf(member: Member): MarketCart {
    const checkout = this.waiting(member);
    // `promo` is the amount taken off in RM here, whereas `checkout.promo` holds the code and its
    // percentage.
    const { goods, discount, delivery, promo, total } = this.totals(checkout);
    return {
      ...this.json(checkout.id, checkout.entries),
      deliveryAddress: checkout.address,
      email: member.person.user.email,
      promoApplied: !!checkout.promo,
      promoCode: checkout.promo?.code,
      promoCodeId: checkout.promo && `promo-${checkout.promo.code}`,
      promoDiscount: promo,
      productsSubTotal: goods,
      discount,
      deliveryCost: delivery,
      totalPayment: total,
    };
  }
}

/** Returns the chosen product with the fields that carts and orders share. */
const chosen = ({ goods, colour, specification }: ChosenGoods) => ({
  productId: goods.slug,
  productName: goods.name,
  productImage: goods.pictures[goods.colours.indexOf(colour)] ?? goods.pictures[0],
  colorName: colour.name,
  colorId: colour.slug,
  specificationName: specification.name,
  specificationId: specification.slug,
  currencyUnit: 'MYR',
});

/**
 * Each line gets an id of its own, separate from the cart entry's. Cancelling, completing and
 * complaining find the order by this id.
 */
const orderLine = (entry: ChosenGoods): OrderLine => ({
  ...chosen(entry),
  _id: randomUUID(),
  quantity: entry.quantity,
  merchantEmail: entry.goods.merchant,
});

/*
 * Builds the goods, merchants and categories of two markets from short descriptions. Each product
 * goes through one builder, which fills in defaults, turns names into slugs and lays out a stock
 * count for each pair of colour and specification. Products point to their merchant by email and
 * to their category by slug, so these texts must match. The product lists are functions, so each
 * call gives fresh goods with their own stock maps, while the merchants and categories are created
 * once and shared.
 */
import type { Market, MarketMerchant } from '#/api/market';
import type { MarketCategory } from '#/api/miniMarketApi';
import { type Goods, stockKey } from './goods';

export interface Merchant extends MarketMerchant {
  /**
   * Identifies the merchant: the products store this text, not the merchant object.
   */
  email: string;
  /** In RM, once for each order. */
  shippingFees: number;
}

/**
 * The one image serves both as the merchant's picture and as the only entry in its assets. The
 * last argument is a tuple, so its four parts must keep the order address, postal code, city,
 * province.
 */
const merchant = (
  email: string,
  name: string,
  image: string,
  shippingFees: number,
  description: string,
  [address, postalCode, cityName, provinceName]: [string, string, string, string],
): Merchant => ({
  email,
  name,
  image,
  shippingFees,
  assets: [{ src: image }],
  description: [{ description }],
  locations: [{ address, postalCode, cityName, provinceName }],
});

export const merchants = [
  merchant(
    'hello@merantigadgets.example',
    'Meranti Gadgets',
    'merchant-1.webp',
    8,
    'Phones, tablets and all that goes with them. Two years of guarantee, and a person who answers.',
    ['18 Jalan Telawi 3, Bangsar', '59100', 'KUALA LUMPUR', 'WILAYAH PERSEKUTUAN'],
  ),
  merchant(
    'shop@rumahsenja.example',
    'Rumah Senja',
    'merchant-2.webp',
    12,
    'Things for the home that last: light, sound, and a good cup of coffee.',
    ['42 Lebuh Armenian', '10200', 'GEORGE TOWN', 'PULAU PINANG'],
  ),
  merchant(
    'orders@kakilima.example',
    'Kaki Lima',
    'merchant-3.webp',
    0,
    'For people on the move. We send everything free of charge.',
    ['7 Jalan Wong Ah Fook', '80000', 'JOHOR BAHRU', 'JOHOR'],
  ),
];
/**
 * Taken by position, so a change in the order of the merchants would hand the products to the
 * wrong shops. A new merchant belongs at the end, with a new name here. The cast is needed because
 * map returns a string[] of unknown length.
 */
const [gadgets, home, outdoors] = merchants.map(({ email }) => email) as [string, string, string];

/**
 * Without a picture the spread adds nothing, so the icon key is absent and not merely undefined,
 * as for 'services'.
 */
const category = (slug: string, value: string, src?: string): MarketCategory => ({
  slug,
  name: [{ value }],
  ...(src && { icon: { src } }),
});

/**
 * The slugs must equal the category texts given to the mini market's offers below. The dealers'
 * offers also use slugs that are not in this list, such as 'sim-cards' and 'shop'.
 */
export const marketCategories = [
  category('phones-tablets', 'Phones & Tablets', 'product-1.webp'),
  category('accessories', 'Accessories', 'product-5.webp'),
  category('home-living', 'Home & Living', 'product-3.webp'),
  category('health-sport', 'Health & Sport', 'product-2.webp'),
  category('services', 'Services'),
];

/**
 * The optional parts of an offer. Colours and specifications are given here as plain names and
 * prices; the builder turns them into objects with slugs.
 */
interface Offer extends Partial<Pick<Goods, 'discount' | 'most' | 'summary' | 'tiers'>> {
  /**
   * If left out, the product gets one picture named after its slug. An empty list is kept as it
   * is, so the kitchen scale has no picture at all.
   */
  pictures?: string[];
  /**
   * If left out, the product has the single colour 'Standard', so that there is still a choice to
   * hold its stock.
   */
  colours?: string[];
  /** The extra price of each, by name. */
  specifications?: Record<string, number>;
  /** The stock of each colour and specification. A list is sorted by colour. */
  stock?: number | number[];
}

/**
 * Each run of other characters becomes one hyphen, so '256 GB' gives '256-gb'. After that there is
 * at most one hyphen at either end, and the last step removes it. Two names that differ only in
 * such characters would get the same slug and share one stock entry.
 */
const slugOf = (name: string) =>
  name
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');

const day = 24 * 60 * 60 * 1000;
/**
 * Counts the offers built so far, across both markets and all calls. It is never reset, so each
 * new product gets an earlier listing date than the one before.
 */
let offered = 0;

const reviewers = ['Hafiz', 'S***a', 'Wei Ling', 'Anonymous', 'Priya'];
const comments = [
  'Just what I was looking for.',
  'Came in two days, well packed.',
  'Good, but smaller than I thought.',
];
/**
 * The results depend only on the slug and the count, apart from the dates, so the ids stay the
 * same when the catalogue is built again. Ratings run 5, 4, 3 and repeat. The three comments
 * repeat in the same rhythm, so each comment keeps its rating: the one about size always comes
 * with a 3. Reviews are 2.3 days apart, newest first.
 */
const reviews = (slug: string, count: number) =>
  Array.from({ length: count }, (_, at) => ({
    _id: `review-${slug}-${at}`,
    reviewer: reviewers[at % reviewers.length],
    rating: 5 - (at % 3),
    comment: comments[at % comments.length],
    createdAt: new Date(Date.now() - (at + 1) * 2.3 * day).toISOString(),
  }));

/**
 * Stock is taken out of the options because it needs its own conversion; the rest is spread into
 * the result. The number of reviews comes from the length of the slug: 'aero-s5' has 7 characters
 * and gets 21, 'pulse-watch' has 11 and gets 33 % 27 = 6, and 'slate-pen' has 9 and gets none.
 */
function offer(
  slug: string,
  name: string,
  category: string,
  merchant: string,
  price: number,
  { stock = 40, ...more }: Offer = {},
): Goods {
  const colours = (more.colours ?? ['Standard']).map((name) => ({ slug: slugOf(name), name }));
  // The inner `more` is the extra price of one specification and hides the options of the same
  // name.
  const specifications = Object.entries(more.specifications ?? { Standard: 0 }).map(
    ([name, more]) => ({ slug: slugOf(name), name, more }),
  );
  // Colour is the outer loop, which sets the order of a stock list. For 'aero-s5' the list 12, 5,
  // 8, 0, 0, 0 means Midnight 12 and 5, Silver 8 and 0, and Coral 0 and 0, each with 256 GB first.
  const choices = colours.flatMap((colour) =>
    specifications.map((specification) => stockKey(colour.slug, specification.slug)),
  );
  // The order of the keys matters. Defaults stand before the spread so that the options can
  // replace them; colours and specifications stand after it, or the plain names would replace the
  // built objects. A single stock number applies to each choice in full and is not divided, and a
  // list that is too short leaves the remaining choices at 0. The first offer is dated two days
  // ago and each later one two days earlier, which makes the written order newest first.
  return {
    slug,
    name,
    category,
    merchant,
    isService: category === 'services',
    price,
    pictures: [`goods-${slug}.webp`],
    discount: 0,
    most: 0,
    summary: `${name}. Tried by our own people before it goes on sale.`,
    tiers: [],
    reviews: reviews(slug, (slug.length * 3) % 27),
    ...more,
    details: specifications.map(({ name }) => name).join(', '),
    colours,
    specifications,
    stock: new Map(
      choices.map((choice, at) => [choice, typeof stock === 'number' ? stock : (stock[at] ?? 0)]),
    ),
    listed: new Date(Date.now() - (1 + offered++) * 2 * day),
  };
}

/** The products of the mini market, newest first. */
const forEverybody = () => [
  offer('aero-s5', 'Aero S5 5G phone, 256 GB', 'phones-tablets', gadgets, 1299, {
    pictures: ['product-1.webp', 'product-1-silver.webp', 'product-1-coral.webp'],
    colours: ['Midnight', 'Silver', 'Coral'],
    specifications: { '256 GB': 0, '512 GB': 400 },
    stock: [12, 5, 8, 0, 0, 0],
    most: 2,
    summary:
      'A light phone with a battery for two days and a camera that sees at night. 5G in both slots.',
  }),
  offer('pulse-watch', 'Pulse fitness watch', 'health-sport', outdoors, 349, {
    pictures: ['product-2.webp'],
    colours: ['Black', 'Sand'],
    specifications: { '40 mm': 0, '44 mm': 30 },
    discount: 15,
  }),
  offer('tower-speaker', 'Tower home speaker', 'home-living', home, 499.9, {
    pictures: ['product-3.webp'],
  }),
  offer('wifi-6-router', 'Wi-Fi 6 home router', 'home-living', gadgets, 259, {
    pictures: ['product-4.webp'],
    discount: 10,
  }),
  offer('power-bank-20k', 'Power bank 20,000 mAh', 'accessories', outdoors, 99, {
    pictures: ['product-5.webp'],
    colours: ['Black', 'White', 'Forest'],
    stock: [3, 40, 40],
  }),
  offer('slate-10', 'Slate 10 tablet', 'phones-tablets', gadgets, 899, {
    pictures: ['product-6.webp'],
    specifications: { '64 GB': 0, '128 GB': 150 },
  }),
  offer('drift-earbuds', 'Drift wireless earbuds', 'accessories', gadgets, 189, {
    discount: 20,
    colours: ['White', 'Black'],
  }),
  offer('kopi-maker', 'Kopi drip coffee maker', 'home-living', home, 219),
  offer('trail-bottle', 'Trail steel bottle, 750 ml', 'health-sport', outdoors, 59, {
    colours: ['Forest', 'Sand', 'Night'],
  }),
  offer('screen-fitting', 'Screen protector, fitted for you', 'services', gadgets, 45),
  offer('aero-lite', 'Aero Lite phone, 128 GB', 'phones-tablets', gadgets, 649, {
    colours: ['Blue', 'Graphite'],
  }),
  offer('quick-charger', 'Quick charger 65 W', 'accessories', gadgets, 129, { discount: 25 }),
  offer('yoga-mat', 'Yoga mat, 6 mm', 'health-sport', outdoors, 79, {
    colours: ['Plum', 'Stone'],
    stock: 0,
  }),
  offer('bedside-lamp', 'Bedside lamp, warm light', 'home-living', home, 149),
  offer('sim-tool', 'SIM tray tool', 'accessories', gadgets, 0, { most: 1 }),
  offer('tarvo-tote', 'Kestrel tote bag', 'accessories', outdoors, 0, { most: 1 }),
  offer('router-setup', 'Router set-up at your home', 'services', home, 120, { discount: 10 }),
  offer('slate-pen', 'Slate pen', 'accessories', gadgets, 159),
  offer('kick-scale', 'Kitchen scale', 'home-living', home, 69.9, { pictures: [] }),
  offer('run-belt', 'Running belt', 'health-sport', outdoors, 45),
  offer('travel-plug', 'Travel plug for 150 countries', 'accessories', outdoors, 85, {
    discount: 10,
  }),
  offer('desk-fan', 'Quiet desk fan', 'home-living', home, 129),
  offer('phone-case', 'Aero S5 case', 'accessories', gadgets, 69, {
    colours: ['Clear', 'Black', 'Coral'],
  }),
  offer('old-phone-data', 'Moving your data to a new phone', 'services', gadgets, 60),
  offer('sleep-mask', 'Sleep mask', 'health-sport', outdoors, 39),
  offer('photo-printer', 'Pocket photo printer', 'phones-tablets', gadgets, 399, { discount: 30 }),
  offer('rice-cooker', 'Rice cooker for two', 'home-living', home, 179),
  offer('massage-ball', 'Massage ball', 'health-sport', outdoors, 29),
  offer('aero-classic', 'Aero Classic phone with keys', 'phones-tablets', gadgets, 199),
  offer('health-guide', 'Stretching guide, printed', 'health-sport', outdoors, 0),
];

/**
 * Offers that name this list share the same array, so a change to it reaches them all. The reload
 * cards take only the first step, through a slice.
 */
const tiers = [
  { quantity: 10, discount: 5 },
  { quantity: 50, discount: 10 },
  { quantity: 100, discount: 15 },
];

/** The products of the BEXA market, which dealers buy for their shops. */
const forDealers = () => [
  offer('starter-pack', 'Prepaid starter pack', 'sim-cards', gadgets, 8, {
    tiers,
    stock: 2000,
    specifications: { 'Standard SIM': 0, eSIM: 0 },
  }),
  offer('reload-cards-10', 'Reload cards RM 10, set of 20', 'sim-cards', gadgets, 190, {
    tiers: tiers.slice(0, 1),
  }),
  offer('aero-lite-display', 'Aero Lite display phone', 'phones-tablets', gadgets, 420, {
    discount: 10,
    pictures: ['goods-aero-lite.webp'],
  }),
  offer('aero-s5-trade', 'Aero S5 phone, trade price', 'phones-tablets', gadgets, 1090, {
    pictures: ['product-1.webp'],
    colours: ['Midnight', 'Silver'],
    stock: [12, 0],
    tiers,
  }),
  offer('counter-stand', 'Counter stand for leaflets', 'shop', home, 35, { tiers }),
  offer('window-poster', 'Window poster, A1', 'shop', home, 12, { tiers, stock: 500 }),
  offer('car-holder', 'Phone holders for the car, box of 10', 'car-accessories', gadgets, 240, {
    tiers,
  }),
  offer('laptop-sleeve', 'Laptop sleeve, 14 inches', 'laptop', gadgets, 45, {
    colours: ['Blue', 'Night'],
    tiers,
  }),
  offer('earbuds-box', 'Drift earbuds, box of 10', 'headset', gadgets, 1350, {
    pictures: ['goods-drift-earbuds.webp'],
  }),
  offer('charger-box', 'Quick chargers, box of 10', 'accessories', gadgets, 890, {
    pictures: ['goods-quick-charger.webp'],
    discount: 5,
  }),
  offer('power-bank-box', 'Power banks, box of 12', 'accessories', outdoors, 820, {
    pictures: ['product-5.webp'],
  }),
  offer('pulse-trade', 'Pulse watch, trade price', 'accessories', outdoors, 260, {
    pictures: ['product-2.webp'],
    tiers,
  }),
  offer('card-wallet', 'Card wallet with the Kestrel leaf', 'wallet', outdoors, 29, { tiers }),
  offer('team-shirt', 'Team shirt', 'men-apparels', outdoors, 38, {
    colours: ['Blue', 'White'],
    specifications: { S: 0, M: 0, L: 0, XL: 5 },
  }),
  offer('receipt-rolls', 'Receipt rolls, box of 50', 'shop', home, 64, { pictures: [], tiers }),
];

/** Returns all products of a market. Each call creates a new stock. */
export const catalogue = (market: Market) =>
  market === 'miniMarket' ? forEverybody() : forDealers();

import { Platform } from 'react-native';

import type {
  MarketAddress,
  MarketPage,
  MarketProduct,
  ProductColor,
  ProductPrice,
  ProductSpecification,
} from '#/api/market';
import type { MarketCategory, ProductRatingSummary } from '#/api/miniMarketApi';
import { readDate } from './dates';
import { checkReplace, formatNumber } from './utilities';
import { recordsIn } from './values';

/** A page of a market's list, in the form that `usePagedList` expects. */
export const pageOf = <Row extends object>({ result }: MarketPage<Row>, page: number) => ({
  rows: recordsIn(result?.docs),
  more: page < Number(result?.pages),
});

/** A category has several names. The first one is shown in every language. */
export const categoryName = (category?: MarketCategory) => category?.name?.[0]?.value ?? '';

/** The price of a product after its discount. Undefined when it has no price. */
export const amountOf = (price?: ProductPrice) => {
  const figure = Number(price?.figure);
  const amount = figure - (figure * Number(price?.discountPercent ?? 0)) / 100;
  return price && Number.isFinite(amount) ? amount : undefined;
};

/** The currency of a price, where it names one. */
export const unitOf = (price?: ProductPrice) => price?.unit ?? '';

/** The texts of a price at the markets: `now`, `before` the discount, and how much is `off`. */
export function priceOf(price?: ProductPrice, grouped = false) {
  const amount = amountOf(price);
  if (!price || amount === undefined) return undefined;
  const { figure, discountPercent = 0 } = price;
  const write = (value: unknown) => {
    const text = Number(value).toFixed(2);
    return `${unitOf(price)} ${grouped ? formatNumber(text) : text}`.trim();
  };
  return discountPercent > 0
    ? { now: write(amount), before: write(figure), off: `${discountPercent}% OFF` }
    : { now: write(amount) };
}

/** The price shown for a product in lists: the first price of its first specification, or else of the product. */
export const displayPrice = ({ price, specifications }: MarketProduct) =>
  specifications?.[0]?.price?.[0] ?? price?.[0];

/** The address of a market's picture. iOS needs it without ".webp". */
export const marketPicture = (src?: string) => checkReplace(Platform.OS, src, /\.webp/g, '');

export const pictureOf = ({ color, colors }: MarketProduct) =>
  marketPicture(
    color?.[0]?.icon?.link ??
      color?.[0]?.icon?.asset?.src ??
      colors?.flatMap(({ icon }) => icon?.assets ?? []).find(({ src }) => src)?.src,
  );

/** All pictures of a product, variant by variant. A picture that several variants share is there once. */
export function picturesOf(product: MarketProduct): string[] {
  const assets = (product.colors ?? []).flatMap(({ icon }) => icon?.assets ?? []);
  const all = [pictureOf(product), ...assets.map(({ src }) => marketPicture(src))];
  return [...new Set(all.filter((src): src is string => !!src))];
}

export type Offered = ProductSpecification & { stock: number };

/** The specifications in which a variant is sold, and the stock of each. */
export const offeredIn = (
  { specifications = [] }: MarketProduct,
  variant?: ProductColor,
): Offered[] =>
  (variant?.specQuantity ?? []).flatMap(({ specificationId, quantity }) => {
    const found = specifications.find(({ id }) => String(id) === String(specificationId));
    return found ? [{ ...found, stock: Number(quantity) || 0 }] : [];
  });

/** The discount that a dealer gets for this quantity: that of the last tier the quantity reaches. */
export const tierRate = ({ discounts = [] }: MarketProduct, quantity: number) =>
  discounts.findLast((tier) => quantity > 0 && tier.quantity <= quantity)?.discount ?? 0;

/**
 * The average rating, such as "4.20", from how often each number of stars was given. 0 while there are no
 * ratings.
 */
export function averageRating({ totalRatings, productRating = {} }: ProductRatingSummary = {}) {
  const given = Object.entries(productRating);
  if (!given.length || !totalRatings) return 0;
  // A key ends with its number of stars: "rating5".
  const stars = given.reduce((sum, [key, times]) => sum + parseInt(key.slice(6), 10) * times, 0);
  return ((stars * 5) / totalRatings).toFixed(2);
}

export const orders = [
  { sortBy: 1, tx: 'PriceLowestHighest' },
  { sortBy: 2, tx: 'PriceHighestLowest' },
  { sortBy: 3, tx: 'OldestNewest' },
  { sortBy: 4, tx: 'NewestOldest' },
] as const;
export type SortBy = (typeof orders)[number]['sortBy'];
const isByPrice = (sortBy: SortBy) => sortBy <= 2;

const listedAt = ({ createdAt }: MarketProduct) =>
  Math.trunc(readDate(createdAt).getTime() / 1000) || 0;
const chargedFor = ({ price }: MarketProduct) => amountOf(price?.[0]) ?? 0;

/** Descending is ascending reversed, so equal products swap places, too. */
export function sortProducts(products: readonly MarketProduct[], sortBy: SortBy): MarketProduct[] {
  const key = isByPrice(sortBy) ? chargedFor : listedAt;
  const rising = products
    .map((product) => ({ product, at: key(product) }))
    .sort((one, other) => one.at - other.at)
    .map(({ product }) => product);
  return sortBy % 2 ? rising : rising.reverse();
}

/** Writes "KUALA LUMPUR (CITY)" as "Kuala Lumpur (City)". */
export const titleCase = (text: string) =>
  text
    .toLowerCase()
    .replace(/(^|[\s"'([{])([^\s"'([{])/g, (_, before: string, first: string) =>
      before.concat(first.toUpperCase()),
    );

export const byLabel = (one: { label: string }, other: { label: string }) =>
  one.label < other.label ? -1 : one.label > other.label ? 1 : 0;

/** Adds the leading zeros that a stored postcode may have lost. */
export const postcodeOf = ({ postalCode }: Pick<MarketAddress, 'postalCode'>) =>
  postalCode == null || postalCode === '' ? '' : String(postalCode).padStart(5, '0');

const joined = (...parts: unknown[]) => parts.filter(Boolean).join(', ');

/** "12 Jalan SS 2/24, 47300 Petaling Jaya, Selangor" */
export const addressLine = (address: Partial<MarketAddress> = {}) =>
  joined(
    address.address,
    [postcodeOf(address), titleCase(address.cityName ?? '')].filter(Boolean).join(' '),
    titleCase(address.provinceName ?? ''),
  );

/** The same in two lines, with the names as the market writes them. */
export const addressRows = (address: Partial<MarketAddress> = {}): [string, string] => [
  joined(address.address, address.cityName),
  joined(address.provinceName, postcodeOf(address)),
];

/** Writes "+60123456789", whether the stored number has a plus or not. */
export const phoneText = (phone: unknown) =>
  phone == null || phone === '' ? '' : `+${String(phone).replace(/^\+/, '')}`;

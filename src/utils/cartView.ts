import type { CartChoice, CartItem, MarketCart, MerchantCartGroup } from '#/api/market';
import { recordsIn, rm, sumOf } from './values';

type Groups = MarketCart['merchantProducts'];
export type Group = MerchantCartGroup & { itemsJson: CartItem[] };

/** The entries of a cart or a checkout by merchant, in the market's own order. */
export const groupsOf = (groups: Groups): Group[] =>
  Object.values(groups ?? {}).map((group) => ({ ...group, itemsJson: recordsIn(group.itemsJson) }));

export const unitsOf = (entries: readonly CartItem[]) =>
  entries.reduce((sum, { quantity }) => sum + (Number(quantity) || 0), 0);

/** "Black - 44 mm" */
export const variantOf = ({
  colorName,
  specificationName,
}: Pick<CartItem, 'colorName' | 'specificationName'>) =>
  [colorName, specificationName].filter(Boolean).join(' - ');

/** An amount in the currency of an entry: "RM 99.00", "SGD 99.00". */
export const priceIn = ({ currencyUnit: unit }: Pick<CartItem, 'currencyUnit'>, amount: unknown) =>
  !unit || unit === 'MYR' ? rm(amount) : `${unit}${rm(amount).slice(2)}`;

const byName = (one = '', other = '') => one.localeCompare(other);

/**
 * Everything that a cart's page shows: the products by merchant, which of them are ticked, and what those
 * cost.
 */
export function cartView(cart: MarketCart) {
  const merchants = groupsOf(cart.merchantProducts)
    .map((group) => ({
      ...group,
      itemsJson: [...group.itemsJson].sort((a, b) => byName(a.productName, b.productName)),
    }))
    .sort((a, b) => byName(a.merchant?.merchantName, b.merchant?.merchantName));
  const entries = merchants.flatMap(({ itemsJson }) => itemsJson);
  const ticked = entries.filter(({ selected }) => selected);
  return {
    merchants,
    entries,
    ticked,
    units: unitsOf(entries),
    tickedUnits: unitsOf(ticked),
    total: sumOf(...ticked.map(({ totalItemPrice }) => totalItemPrice)),
  };
}

/** All entries of a cart or a checkout, products and services. */
export const entriesOf = ({ merchantProducts, merchantServices }: MarketCart): CartItem[] =>
  [merchantProducts, merchantServices].flatMap(groupsOf).flatMap(({ itemsJson }) => itemsJson);

/**
 * Finds what an addition has put into a cart that held the entries `before`. A market makes an entry of its own for
 * it, or adds it to one with the same choice.
 */
export function addedEntry(
  cart: MarketCart,
  { slug, colorSlug, specificationId, quantity: added }: CartChoice,
  before: readonly CartItem[],
) {
  const isSame = (entry: CartItem) =>
    entry.productId === slug &&
    (entry.colorId ?? '') === colorSlug &&
    String(entry.specificationId ?? '') === String(specificationId);
  const held = before.filter(isSame);
  return entriesOf(cart)
    .filter(isSame)
    .find(({ _id, quantity }) => {
      const grown = held.filter((entry) => entry._id === _id);
      return [unitsOf(grown), unitsOf(held)].includes(Number(quantity) - added);
    });
}

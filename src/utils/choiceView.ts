import type { CartItem, MarketProduct, ProductColor } from '#/api/market';
import { amountOf, displayPrice, offeredIn, tierRate } from './marketView';

interface Choice {
  variant?: ProductColor;
  specificationId?: string;
  quantity: number;
}

interface Purchase {
  /** A dealer's purchase, with discounts by quantity. */
  trade?: boolean;
  /** The entry of a cart that the choice replaces. */
  entry?: CartItem;
}

/**
 * Returns the price of a product in the chosen colour, size and quantity, and whether it can be bought. Until a
 * size is chosen, the price is that of the replaced entry, or else of the product.
 */
export function choiceView(
  product: MarketProduct | undefined,
  { variant, specificationId, quantity }: Choice,
  { trade, entry }: Purchase = {},
) {
  const offered = product ? offeredIn(product, variant) : [];
  const specification = offered.find(({ id }) => id === specificationId);
  const stock = specification?.stock ?? 0;
  const fits = quantity >= 1 && quantity <= stock;

  const price = specification?.price?.at(-1) ?? (product && displayPrice(product));
  const amount = amountOf(price);
  const held = specification ? undefined : entry;
  const rate = trade && product && fits ? tierRate(product, quantity) : 0;
  return {
    offered,
    specification,
    stock,
    /** Whether the stock covers the quantity. */
    fits,
    price,
    /** The replaced entry, as long as no size is chosen. */
    held,
    /** The price of one piece, and the same before its discount. */
    now: held?.priceAfterDiscount ?? amount,
    before:
      held?.priceBeforeDiscount ?? (price?.discountPercent ? Number(price.figure) : undefined),
    /** The dealer's discount for this quantity, in percent. */
    rate,
    total: fits && amount !== undefined ? quantity * amount * (1 - rate / 100) : 0,
    // The mini market itself refuses a new entry with a quantity above the stock, and gives the reason.
    isReady: !!price && (trade || entry ? fits : stock > 0),
  };
}

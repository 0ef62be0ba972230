import type { MarketProduct, MarketReview, ProductPrice } from '#/api/market';

/** A colour or a size of a product. `more` is its extra price in RM. */
interface Variant {
  slug: string;
  name: string;
  more?: number;
}

export interface Goods {
  slug: string;
  name: string;
  category: string;
  /** The merchant's e-mail address. */
  merchant: string;
  isService: boolean;
  /** Object-storage keys. */
  pictures: string[];
  colours: Variant[];
  specifications: Variant[];
  /** In RM, before the discount. */
  price: number;
  /** In per cent. */
  discount: number;
  /** The number in stock, by colour and specification. */
  stock: Map<string, number>;
  /** The highest quantity in one entry of a cart. 0 means no limit. */
  most: number;
  summary: string;
  details: string;
  /** When the product was put on sale. */
  listed: Date;
  /** The dealers' discounts in per cent, each from a quantity on. */
  tiers: { quantity: number; discount: number }[];
  /** Newest first. */
  reviews: MarketReview[];
}

export const stockKey = (colour: string, specification: string) => `${colour}/${specification}`;

/** Some prices are sent as text. */
const productPrice = (
  { slug, price, discount }: Goods,
  { more = 0 }: Variant = { slug: '', name: '' },
): ProductPrice => ({
  figure: slug === 'pulse-watch' ? String(price + more) : price + more,
  unit: 'MYR',
  discountPercent: discount,
});

/** Returns the price of one piece, before and after the discount. */
export function unitPrice(goods: Goods, specification: Variant) {
  const before = Number(productPrice(goods, specification).figure);
  // Rounded to the sen, like the price that the app shows.
  return { before, after: Number((before - (before * goods.discount) / 100).toFixed(2)) };
}

const timestamp = (date: Date) => date.toISOString().slice(0, 19).replace('T', ' ');

/** Returns a product with the fields of a list. */
export const productInList = (goods: Goods): MarketProduct => ({
  slug: goods.slug,
  name: goods.name,
  requiresInstallation: goods.isService,
  createdAt: timestamp(goods.listed),
  color: goods.pictures.slice(0, 1).map((src) => ({ icon: { link: src, asset: { src } } })),
  price: [productPrice(goods)],
});

/** Returns a product with the fields of its own page. */
export const productInFull = (goods: Goods): MarketProduct => ({
  _id: `id-${goods.slug}`,
  slug: goods.slug,
  name: goods.name,
  requiresInstallation: goods.isService,
  parent: goods.merchant,
  colors: goods.colours.map(({ slug, name }, at) => {
    const src = goods.pictures[at] ?? goods.pictures[0];
    return {
      slug,
      name,
      icon: { link: src, assets: src ? [{ src }] : [] },
      specQuantity: goods.specifications.map((specification) => ({
        specificationId: specification.slug,
        quantity: goods.stock.get(stockKey(slug, specification.slug)) ?? 0,
      })),
    };
  }),
  specifications: goods.specifications.map((specification) => ({
    id: specification.slug,
    name: specification.name,
    price: [productPrice(goods, specification)],
  })),
  productDetails: [{ summary: goods.summary, details: goods.details }],
  discounts: goods.tiers,
});

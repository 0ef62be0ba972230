import type { MarketProduct, MarketReview, ProductPrice } from '#/api/market';

/** A colour or a size of something, with what it costs more than the plainest one. */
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
  /** How many there are, by colour and specification. */
  stock: Map<string, number>;
  /** The most in one entry of a cart; 0 means no limit. */
  most: number;
  summary: string;
  details: string;
  /** When it was put on offer. */
  listed: Date;
  /** What a dealer saves by the number bought. */
  tiers: { quantity: number; discount: number }[];
  /** The newest first. */
  reviews: MarketReview[];
}

/** In whole sen, so that nothing is lost in adding up. */
export const sen = (amount: number) => Math.round(amount * 100);

export const stockKey = (colour: string, specification: string) => `${colour}/${specification}`;

export const productPrice = (
  { price, discount }: Goods,
  { more = 0 }: Variant = { slug: '', name: '' },
): ProductPrice => ({ figure: price + more, unit: 'MYR', discountPercent: discount });

/** What one piece costs, before and after the discount. */
export function unitPrice(goods: Goods, specification: Variant) {
  const before = productPrice(goods, specification).figure;
  // To the sen as the app shows it.
  return { before, after: Number((before - (before * goods.discount) / 100).toFixed(2)) };
}

const timestamp = (date: Date) => date.toISOString().slice(0, 19).replace('T', ' ');

/** A product as lists show it. */
export const productInList = (goods: Goods): MarketProduct => ({
  slug: goods.slug,
  name: goods.name,
  requiresInstallation: goods.isService,
  createdAt: timestamp(goods.listed),
  color: goods.pictures.slice(0, 1).map((src) => ({ icon: { link: src, asset: { src } } })),
  price: [productPrice(goods)],
});

/** A product as its own page shows it. */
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

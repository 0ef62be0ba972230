import type { BexaMarketService } from '#/api/bexaMarketApi';
import { products } from '../data/products';
import { pageOf } from '../lists';
import type { Implementation } from '../service';

const newest = [...products].reverse();

export const bexa: Implementation<BexaMarketService> = {
  getFeaturedProducts: (_, { limit }) => ({
    message: '1302',
    result: { docs: products.slice(0, limit) },
  }),

  getLatestProduct(_, { limit, page }) {
    const { docs, totalPages: pages } = pageOf(newest, page, limit);
    return { message: '1315', result: { docs, pages } };
  },
};

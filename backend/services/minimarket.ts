import type { MiniMarketService } from '#/api/miniMarketApi';
import { banners, recommendations } from '../data/home';
import { products } from '../data/products';
import { searchesOf } from '../data/searches';
import type { Implementation } from '../service';

export const minimarket: Implementation<MiniMarketService> = {
  getAllBanners: () => ({ message: 8084, record: { docs: banners } }),
  getAllRecommendations: () => ({ message: 8702, list: { docs: recommendations } }),
  getBanner: () => ({
    message: '1513',
    bannerJSON: {
      items: recommendations.slice(0, 3).map(({ productDetails }, at) => ({
        src: `banner-${at + 2}.webp`,
        isProduct: 'true',
        productId: productDetails?.slug,
      })),
    },
  }),

  getRecentSearch: ({ person }) => ({ message: 8489, result: { docs: searchesOf(person) } }),
  getTrendingSearch: () => ({
    message: 8489,
    result: ['5G phone', 'Roaming Thailand', 'Coffee reward', 'Season pass'].map((_id) => ({
      _id,
    })),
  }),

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

  getFeaturedProducts: () => ({ message: 1302, result: { docs: products } }),
};

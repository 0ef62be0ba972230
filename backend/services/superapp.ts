import type { SuperAppService } from '#/api/superAppApi';
import { activityPage } from '../data/activity';
import { banners, recommendations, rewards, tiles } from '../data/home';
import { products } from '../data/products';
import { searchesOf } from '../data/searches';
import { profileEntry, visibleLine } from '../lines';
import type { Implementation } from '../service';

export const superapp: Implementation<SuperAppService> = {
  TARVOGetProfileInfoBulk(call, msisdn) {
    const data = profileEntry(call, msisdn);
    return { message: data.data ? 8030 : 8031, data };
  },

  getSubscriberProfile(call, { msisdn }) {
    const line = call.person && call.state.lines.get(String(msisdn));
    return line ? { message: 8030, data: { data: visibleLine(call, line) } } : { message: 8031 };
  },

  getMsisdnByNRIC(call) {
    const { lines } = call.person;
    return { message: 8019, data: { status: 1, data: lines.map((msisdn) => ({ msisdn })) } };
  },

  getAllBAPages: () => ({ message: 8272, results: { docs: tiles } }),
  getAllBanners: () => ({ message: 8084, record: { docs: banners } }),
  getAllRecommendations: () => ({ message: 8702, list: { docs: recommendations } }),
  getZunoList: () => ({ message: 8720, list: { docs: rewards } }),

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

  superAppRecentSearch: ({ person }) => ({ message: 8489, result: { docs: searchesOf(person) } }),
  superAppTrendingSearch: () => ({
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

  getActivityList: (call, request) => ({ message: 9056, data: activityPage(call, request) }),
};

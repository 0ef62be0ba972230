import { AppConfig } from '#/config/appConfig';
import { MarketApiPaths } from '#/config/servicePaths';
import { type ApiAnswer, service } from './client';

/** A product as the lists of both markets show it. */
export interface MarketProduct {
  slug: string;
  name: string;
  /** True for a service. */
  requiresInstallation?: boolean;
  /** The first one's picture stands for the product. */
  color?: { icon?: { asset?: { src?: string }; link?: string } }[];
  price?: { unit: string; figure: number | string }[];
}

export interface MarketBanner {
  src: string;
  isProduct: 'true' | 'false';
  productId?: string;
  merchantId?: string;
}

export interface HomeBanner {
  /** Object-storage key. */
  image: string;
  /** A route name or a web address. */
  link?: string;
}

export interface Recommendation {
  /** 1 = a market product, 2 = the Bexa market, 3 = not for the home. */
  type: number;
  tileImage: string;
  tileName: string;
  amount: number | string;
  productDetails?: MarketProduct;
}

export interface RecentSearch {
  _id: string;
  searchString: string;
}

export interface MiniMarketService {
  /** The banners of the super app's home: 8084. */
  getAllBanners(request: { role: 1 }): Promise<ApiAnswer & { record?: { docs?: HomeBanner[] } }>;
  /** 8702 */
  getAllRecommendations(): Promise<ApiAnswer & { list?: { docs?: Recommendation[] } }>;
  /** The banners of the market: 1513, or 1138 when there are none. */
  getBanner(request: { role: 1 }): Promise<ApiAnswer & { bannerJSON?: { items?: MarketBanner[] } }>;
  /** The market's window: 1302. */
  getFeaturedProducts(): Promise<ApiAnswer & { result?: { docs?: MarketProduct[] } }>;

  /** The person's own latest searches: 8489. */
  getRecentSearch(): Promise<ApiAnswer & { result?: { docs?: RecentSearch[] } }>;
  /** What others look for; `_id` is the phrase itself: 8489. */
  getTrendingSearch(): Promise<ApiAnswer & { result?: { _id: string }[] }>;
  /** 8492 */
  removeRecentSearch(request: { searchName: string }): Promise<ApiAnswer>;
  /** 8493 */
  removeAllRecentSearch(): Promise<ApiAnswer>;
}

export const miniMarketApi = service<MiniMarketService>(
  MarketApiPaths,
  AppConfig.minimarket.baseUrl,
  'miniMarket',
);

import { AppConfig } from '#/config/appConfig';
import { BexaApiPaths } from '#/config/servicePaths';
import { type ApiAnswer, service } from './client';
import type { MarketProduct } from './miniMarketApi';

type ProductsAnswer = ApiAnswer & { result?: { docs?: MarketProduct[]; pages?: number } };

export interface BexaMarketService {
  /** 1302 */
  getFeaturedProducts(request: { limit: number }): Promise<ProductsAnswer>;
  /** A page of the newest products, counted from 1: 1315. */
  getLatestProduct(request: { limit: number; page: number }): Promise<ProductsAnswer>;
}

export const bexaMarketApi = service<BexaMarketService>(
  BexaApiPaths,
  AppConfig.bexaMarket.baseUrl,
  'bexaMarket',
);

import type { HomeBanner, RecommendationEntry } from '#/api/miniMarketApi';
import type { ZunoRewardTile } from '#/api/superAppApi';
import { catalogue } from '../market/catalogue';
import { productInList, unitPrice } from '../market/goods';
import { pointsRewards } from './rewards';

export const areaTiles = [
  { icon: 'tile-mobile.webp', title: 'Orvia Mobile', route: 'SuperAppDashBoardScreen' },
  { icon: 'tile-market.webp', title: 'Kestrel Market', route: 'SuperAppKestrelMarket' },
  { icon: 'tile-zuno.webp', title: 'ZUNO', route: 'ZunoHome' },
  { icon: 'tile-bexa.webp', title: 'BEXA', route: 'SuperAppBexaMarket' },
  { icon: 'tile-finance.webp', title: 'Finance', route: 'SuperAppFinance' },
];

export const banners: HomeBanner[] = [
  { image: 'banner-1.webp', link: 'SuperAppDashBoardScreen' },
  { image: 'banner-3.webp', link: 'SuperAppKestrelMarket' },
  { image: 'banner-4.webp', link: 'ZunoHome' },
  { image: 'banner-2.webp' },
];

export const recommendations: RecommendationEntry[] = catalogue('miniMarket')
  .slice(0, 6)
  .map((goods, at) => ({
    type: at === 4 ? 2 : 1,
    tileImage: goods.pictures[0]!,
    tileName: goods.name,
    amount: unitPrice(goods, goods.specifications[0]!).after.toFixed(2),
    productDetails: productInList(goods),
  }));

export const rewardTiles: ZunoRewardTile[] = pointsRewards.slice(0, 6).map((reward) => ({
  tileName: reward.name,
  tileImage: reward.image,
  thumb: reward.thumb,
  productDetails: reward,
}));

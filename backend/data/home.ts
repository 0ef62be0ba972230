import type { HomeBanner, Recommendation } from '#/api/miniMarketApi';
import type { ZunoRewardTile } from '#/api/superAppApi';
import { catalogue } from '../market/catalogue';
import { inList } from '../market/goods';

const day = 24 * 60 * 60 * 1000;
const inDays = (days: number) => new Date(Date.now() + days * day).toISOString().slice(0, 10);

export const tiles = [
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

export const recommendations: Recommendation[] = catalogue('miniMarket')
  .slice(0, 6)
  .map((goods, at) => ({
    type: at === 4 ? 2 : 1,
    tileImage: goods.pictures[0]!,
    tileName: goods.name,
    amount: goods.price.toFixed(2),
    productDetails: inList(goods),
  }));

const reward = (
  at: number,
  name: string,
  pointsRequired: number,
  days: number,
): ZunoRewardTile => ({
  tileName: name,
  tileImage: `reward-${at}.webp`,
  thumb: 'tile-zuno.webp',
  productDetails: {
    _id: `reward-${at}`,
    name,
    startDate: inDays(-10),
    endDate: inDays(days),
    pointsRequired,
    nonHalal: false,
  },
});

export const rewards = [
  reward(1, 'A coffee on us', 150, 30),
  reward(2, 'Cinema ticket, any day', 600, 45),
  reward(4, '5 GB of extra data', 800, 14),
  reward(5, 'RM 20 gift card', 2000, 60),
  reward(3, 'Wireless headphones', 9500, 90),
  reward(6, 'Kestrel backpack', 4200, 75),
];

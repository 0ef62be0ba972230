/*
 * Lists the goods in the shop windows, each built from four values by `product`.
 */
import type { MarketProduct } from '#/api/miniMarketApi';

/**
 * The price becomes text with two decimals, so 499.9 reads 499.90, and its unit stays apart. The
 * picture sits in the only entry of `color`.
 */
const product = (slug: string, name: string, picture: string, price: number): MarketProduct => ({
  slug,
  name,
  requiresInstallation: false,
  color: [{ icon: { asset: { src: picture } } }],
  price: [{ unit: 'RM', figure: price.toFixed(2) }],
});

/** What both markets put in their windows. */
export const products = [
  product('aero-s5', 'Aero S5 5G phone, 256 GB', 'product-1.webp', 1299),
  product('pulse-watch', 'Pulse fitness watch', 'product-2.webp', 349),
  product('tower-speaker', 'Tower home speaker', 'product-3.webp', 499.9),
  product('wifi-6-router', 'Wi-Fi 6 home router', 'product-4.webp', 259),
  product('power-bank-20k', 'Power bank 20,000 mAh', 'product-5.webp', 99),
  product('slate-10', 'Slate 10 tablet', 'product-6.webp', 899),
];

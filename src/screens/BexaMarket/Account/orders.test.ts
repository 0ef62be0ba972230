import type { MarketOrder } from '#/api/market';
import { paymentOf } from './orders';

const line = { _id: '1', productId: 'sim', productName: 'SIM', quantity: 3, merchantEmail: 'm' };

test.each<[string, Partial<MarketOrder>, string[]]>([
  ['knows both', { subTotal: 1080.1, deliveryCostTotal: 12.2 }, ['1080.10', '12.20', '1092.30']],
  ['knows its total alone', { total: 40, deliveryCostTotal: 8 }, ['40.00', '8.00', '48.00']],
  ['has a subtotal of nothing', { subTotal: 0, total: 40 }, ['40.00', '0.00', '40.00']],
  ['knows no price', { deliveryCostTotal: 8 }, ['–', '8.00', '–']],
])('an order that %s', (_, order, amounts) => {
  const [items, ...rows] = paymentOf({ details: [line, line], ...order } as MarketOrder);
  expect(items).toEqual(['Total Items', 2]);
  expect(rows.map(([, amount]) => amount)).toEqual(amounts.map((amount) => `RM ${amount}`));
});

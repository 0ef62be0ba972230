import type { CartItem, MarketOrder } from '#/api/market';
import { closePaidCheckout, rememberOrder } from './placedOrder';

const mockMarket = {
  getCheckoutItems: jest.fn(),
  getOrderHistory: jest.fn(),
  cancelCheckoutCart: jest.fn(async () => ({ message: '1970' })),
};
jest.mock('#/api/miniMarketApi', () => ({
  get miniMarketApi() {
    return mockMarket;
  },
}));

const item = { _id: 'entry-1', productId: 'lamp' } as CartItem;
const checkout = { merchantProducts: { shop: { merchant: {} as never, itemsJson: [item] } } };
let orders: Partial<MarketOrder>[];

beforeEach(async () => {
  orders = [];
  mockMarket.getCheckoutItems.mockResolvedValue({ message: '1426', cartJson: checkout });
  mockMarket.getOrderHistory.mockImplementation(async ({ shippingStatus }) => ({
    message: '1726',
    result: { docs: orders.filter((order) => order.shippingStatus === shippingStatus), pages: 1 },
  }));
  await rememberOrder(checkout);
});

test.each([
  ['the order is on its way already', { shippingStatus: 2, productId: 'lamp' }, 'news'],
  [
    'another phone has bought something else',
    { shippingStatus: 0, productId: 'kettle' },
    undefined,
  ],
] as const)('after an unclear payment, %s', async (_, { shippingStatus, productId }, found) => {
  orders = [{ orderId: 'KM1', shippingStatus, details: [{ productId } as never] }];
  await expect(closePaidCheckout()).resolves.toBe(found);
});

test('an answer that is no answer of the market does not mean that the checkout is closed', async () => {
  orders = [{ orderId: 'KM1', shippingStatus: 0, details: [{ productId: 'lamp' } as never] }];
  mockMarket.getCheckoutItems.mockResolvedValueOnce('<html>Sign in to the wifi</html>');
  await expect(closePaidCheckout()).rejects.toThrow();
  await expect(closePaidCheckout()).resolves.toBe('news');
});

import type { CartItem } from '#/api/market';
import { loginSuccess } from './actions';
import { closePaidCheckout, readCheckout, rememberPlaced, wasPlaced } from './placedOrder';
import { createAppStore } from './store';

const mockMarket = {
  getCheckoutItems: jest.fn(),
  cancelCheckoutCart: jest.fn(async () => ({ message: '1970' })),
};
jest.mock('#/api/miniMarketApi', () => ({
  get miniMarketApi() {
    return mockMarket;
  },
}));

const checkoutOf = (_id: string) => ({
  merchantProducts: { shop: { merchant: {} as never, itemsJson: [{ _id } as CartItem] } },
});
const checkout = checkoutOf('entry-1');
const { dispatch } = createAppStore();
const signIn = (userId: string) =>
  dispatch(loginSuccess({ token: 'T', user: { userId, msisdn: '601' } }));

beforeEach(async () => {
  jest.clearAllMocks();
  mockMarket.getCheckoutItems.mockResolvedValue({ message: '1426', cartJson: checkout });
  signIn('kumar');
});

test('what may be paid stays known, whatever another user or a busy market does', async () => {
  await rememberPlaced(checkout);
  signIn('aisyah');
  expect(await wasPlaced(checkout)).toBe(false);
  await rememberPlaced(checkoutOf('entry-2'));
  signIn('kumar');
  mockMarket.getCheckoutItems.mockResolvedValueOnce({ message: '1000' });
  expect(await readCheckout()).toBeUndefined();
  expect(await closePaidCheckout()).toBe(false);
  expect(await wasPlaced(checkout)).toBe(true);
  expect(mockMarket.cancelCheckoutCart).not.toHaveBeenCalled();
});

test('only the checkout that was paid is closed, and once', async () => {
  await rememberPlaced(checkout, true);
  mockMarket.getCheckoutItems.mockResolvedValueOnce({
    message: '1426',
    cartJson: checkoutOf('entry-2'),
  });
  expect(await closePaidCheckout()).toBe(false);
  expect(await closePaidCheckout()).toBe(true);
  expect(await closePaidCheckout()).toBe(false);
  expect(mockMarket.cancelCheckoutCart).toHaveBeenCalledTimes(1);
});

test.each([['<html>Sign in to the wifi</html>'], [{ message: 'Too Many Requests', status: 429 }]])(
  'an answer that is none does not mean that the checkout is closed: %j',
  async (answer) => {
    mockMarket.getCheckoutItems.mockResolvedValueOnce(answer);
    await expect(readCheckout()).rejects.toThrow();
  },
);

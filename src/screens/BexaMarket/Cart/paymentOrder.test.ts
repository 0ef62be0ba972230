import type { CartItem, MarketCart, MerchantCartGroup } from '#/api/market';
import type { SavedCard } from '#/api/paymentApi';
import { paymentOrder } from './paymentOrder';

const group = (merchantName: string, ...items: Partial<CartItem>[]) =>
  ({ merchant: { merchantName }, itemsJson: items }) as MerchantCartGroup;

const checkout: MarketCart = {
  merchantProducts: {
    a: group('Meranti Gadgets', {
      productName: 'Starter pack',
      quantity: 20,
      specificationName: 'eSIM',
      colorName: 'Blue',
    }),
  },
  merchantServices: { b: group('Rumah Senja', { productName: 'Set-up', quantity: 1 }) },
  totalPayment: 1234567.8,
};
const payment = { reference: 'checkout-1', token: 'dealer', buyer: { name: 'Farid Osman' } };
const card = { TokenId: 'token-7' } as SavedCard;

test('an order names what is bought, by whom and for how much', () =>
  expect(paymentOrder(checkout, { ...payment, method: 999 })).toMatchObject({
    amount: '1234567.80',
    referanceNo: 'checkout-1',
    description:
      'Order Detail:\n[Meranti Gadgets, Starter pack x20, eSIM, Blue],[Rumah Senja, Set-up x1]\n' +
      'User: Farid Osman\nTotal: RM 1,234,567.80',
  }));

test.each([
  ['a saved card pays by card', 2, card, { action_type: 'SC', token_id: 'token-7' }],
  ['a new card is entered at the gateway', 2, undefined, {}],
  ['a card that was chosen before does not pay what goes through a bank', 999, card, {}],
] as const)('%s', (_, method, chosen, expected) => {
  const { action_type, token_id } = paymentOrder(checkout, { ...payment, method, card: chosen });
  expect({ action_type, token_id }).toEqual(expected);
});

import type { MarketCart, MarketUser } from '#/api/market';
import type { BexaPaymentOrder, SavedCard } from '#/api/paymentApi';
import { AppConfig } from '#/config/appConfig';
import { groupsOf } from '#/utils/cartView';
import { money, rm } from '#/utils/values';

/** How a dealer pays what the credit leaves open: by card, or by online banking. */
export type BexaMethod = BexaPaymentOrder['paymentMethod'];

/** All that waits in a checkout, by merchant. */
export const merchantsOf = ({ merchantProducts, merchantServices }: MarketCart) =>
  [merchantProducts, merchantServices].flatMap(groupsOf);

const describe = (checkout: MarketCart, buyer = '') => {
  const goods = merchantsOf(checkout).flatMap(({ merchant, itemsJson }) =>
    itemsJson.map(({ productName, quantity, specificationName, colorName }) => {
      const goods = `${productName} x${quantity}`;
      const parts = [merchant?.merchantName, goods, specificationName, colorName];
      return `[${parts.filter(Boolean).join(', ')}]`;
    }),
  );
  const total = rm(checkout.totalPayment ?? 0);
  return `Order Detail:\n${goods.join()}\nUser: ${buyer}\nTotal: ${total}`;
};

interface Payment {
  /** The number under which the market has the checkout paid. */
  reference: string;
  method: BexaMethod;
  /** A saved card; without one the gateway asks for a card. */
  card?: SavedCard;
  buyer?: MarketUser | null;
  /** The dealer's own, of the market. */
  token: string;
}

/** What the gateway is to take for a checkout. */
export function paymentOrder(checkout: MarketCart, payment: Payment): BexaPaymentOrder {
  const { reference, method, card, buyer, token } = payment;
  return {
    actionKey: 54,
    amount: AppConfig.devMode ? '1.00' : money(checkout.totalPayment),
    currency: 'MYR',
    orderFrom: 'KESTRELAPP',
    paymentMethod: method,
    description: describe(checkout, buyer?.name),
    referanceNo: reference,
    msisdn: buyer?.msisdn,
    userName: buyer?.name,
    email: buyer?.email,
    token,
    // A card that was chosen before must not pay what goes through a bank.
    ...(method === 2 && card && { action_type: 'SC', token_id: card.TokenId }),
  };
}

import type { MarketCart, MarketUser } from '#/api/market';
import type { BexaPaymentOrder, SavedCard } from '#/api/paymentApi';
import { AppConfig } from '#/config/appConfig';
import { groupsOf } from '#/utils/cartView';
import { addressLine } from '#/utils/marketView';
import { isYes, money, rm } from '#/utils/values';

/** How a dealer pays what the credit doesn't cover: by card, or by online banking. */
export type BexaMethod = BexaPaymentOrder['paymentMethod'];

/** The products and services of a checkout, by merchant. */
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

/** Whether the dealer's credit pays a part of the checkout. The market decides that. */
export const usesCredit = (checkout?: MarketCart | null) =>
  checkout?.bexaCredit !== undefined && isYes(checkout.useBexaCredit);

/** What the dealer is about to pay for, to compare two checkouts: the goods, the address and the amounts. */
export const seenIn = (checkout: MarketCart) => {
  const { deliveryAddress: address, bexaCredit } = checkout;
  const credit = usesCredit(checkout) && money(bexaCredit);
  return [describe(checkout), addressLine(address), address?.phone, credit].join('\n');
};

interface Payment {
  /** The market's reference number for this payment. */
  reference: string;
  method: BexaMethod;
  /** A saved card; without one the gateway asks for a card. */
  card?: SavedCard;
  buyer?: MarketUser | null;
  /** The dealer's session token at the market. */
  token: string;
}

/** The order that the payment gateway gets for a checkout. */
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
    // The dealer may have chosen a card before changing to online banking.
    ...(method === 2 && card && { action_type: 'SC', token_id: card.TokenId }),
  };
}

import type { MarketOrderRequest, OrderProduct } from '#/api/lifestyleApi';
import type { MarketAddress, MarketCart } from '#/api/market';
import type { BankInstallmentPlan } from '#/config/instalmentPlans';
import { groupsOf, unitsOf } from '#/utils/cartView';
import { phoneText, postcodeOf } from '#/utils/marketView';
import { money, sumOf } from '#/utils/values';

/** The payment method of an order. Instalments need a plan of a bank. */
export type PaymentChoice =
  | { type: 'Fpx' | 'CreditCard'; plan?: undefined }
  | { type: 'Installment'; plan: BankInstallmentPlan };

/** The amounts of a checkout, in RM. The page also lists services, but they are paid elsewhere. */
export function totalsOf({ merchantProducts, promoDiscount = 0 }: MarketCart) {
  const merchants = groupsOf(merchantProducts);
  const items = merchants.flatMap(({ itemsJson }) => itemsJson);
  const priced = (price: 'priceBeforeDiscount' | 'priceAfterDiscount') =>
    sumOf(...items.map((item) => Number(item[price] ?? NaN) * item.quantity));

  const subtotal = priced('priceBeforeDiscount');
  const net = priced('priceAfterDiscount');
  const delivery = sumOf(...merchants.map(({ merchant }) => merchant?.shippingFees ?? 0));
  return {
    count: unitsOf(items),
    subtotal,
    discount: sumOf(subtotal, -net),
    promo: promoDiscount,
    delivery,
    total: sumOf(net, delivery, -promoDiscount),
  };
}

/** Returns the order as the page shows it: the same products, the same address and the same total. */
export function orderOf(checkout: MarketCart, { plan }: PaymentChoice): MarketOrderRequest {
  const { email = '', deliveryAddress: address = {} as MarketAddress } = checkout;
  return {
    amount: totalsOf(checkout).total,
    promoCode: null,
    orderAddress: {
      title: address.title || email,
      name: address.nickname || email,
      address1: address.address ?? '',
      city: address.cityName ?? '',
      postcode: postcodeOf(address),
      state: address.provinceName ?? '',
      phone: phoneText(address.phone),
      isDefault: !!address.main,
    },
    installmentPlanID: plan?.ID,
    products: groupsOf(checkout.merchantProducts)
      .flatMap(({ itemsJson }) => itemsJson)
      .map((item) => ({
        name: item.productName,
        price: item.priceAfterDiscount,
        quantity: item.quantity,
        imageURL: item.productImage,
        merchantName: item.merchantName,
        merchantEmail: item.merchantEmail,
        variantName: item.colorName,
        specificationName: item.specificationName,
      })),
  };
}

/** The text for the card statement. */
export const descriptionOf = (products: readonly OrderProduct[], buyer = '', total?: number) => {
  const goods = products.flatMap((product) => [
    product.merchantName,
    product.name,
    product.variantName,
    product.specificationName,
    product.quantity,
  ]);
  return `Order Detail ${goods.join(' ')} User ${buyer} Total RM${money(total)}`;
};

/** "(+60) 12 - 3456789" */
export const dialled = (phone: unknown) => {
  const [, country, area, rest] = /^\+?(\d{2})(\d{2})(\d+)$/.exec(String(phone ?? '')) ?? [];
  return country ? `(+${country}) ${area} - ${rest}` : phoneText(phone);
};

/**
 * Returns another address for a checkout whose own one is missing or deleted, else undefined. `addresses` begins with
 * the default address and ends with the newest one.
 */
export function replacementFor(
  addresses: readonly MarketAddress[],
  current: MarketAddress | undefined,
  saved?: { main?: boolean },
) {
  if (addresses.some(({ _id }) => _id === current?._id)) return undefined;
  return saved && !saved.main ? addresses.at(-1) : addresses.find(({ main }) => main);
}

/** Puts the default address first. The others keep the market's order. */
export const defaultFirst = (addresses: readonly MarketAddress[]) => [
  ...addresses.filter(({ main }) => main),
  ...addresses.filter(({ main }) => !main),
];

import type { MarketOrder, ShippingStatus } from '#/api/market';
import type { Fact } from '#/components/lists/Facts';
import type { Palette } from '#/components/theme';
import type { TextKey } from '#/i18n/types';
import { dateParser } from '#/utils/dates';
import { plainRm, sumOf } from '#/utils/values';

export interface BexaOrderState {
  shippingStatus: ShippingStatus;
  tx: TextKey;
  /** The word on the order's card. */
  badge: string;
  ink: keyof Palette;
  ground: keyof Palette;
}

/** The states of an order, in the order of the tabs. */
export const bexaOrderStates: readonly BexaOrderState[] = [
  {
    shippingStatus: 0,
    tx: 'Processing',
    badge: 'Processing',
    ink: 'warning',
    ground: 'warningSoft',
  },
  { shippingStatus: 2, tx: 'Shipping', badge: 'Shipping', ink: 'accentInk', ground: 'accentSoft' },
  {
    shippingStatus: 3,
    tx: 'Completed',
    badge: 'Completed',
    ink: 'success',
    ground: 'successSoft',
  },
  { shippingStatus: 1, tx: 'Cancelled', badge: 'Canceled', ink: 'danger', ground: 'dangerSoft' },
];

/** Returns the state of an order. A status that the app does not know counts as "Processing". */
export const stateOf = ({ shippingStatus }: MarketOrder) =>
  bexaOrderStates.find((state) => state.shippingStatus === Number(shippingStatus)) ??
  bexaOrderStates[0]!;

/** "05-03-2021 2:07 pm" */
export const bexaOrderedAt = ({ createdAt }: MarketOrder) =>
  dateParser(createdAt, 'DD-MM-YYYY h:mm a');

/** The amounts of an order. Some orders have the price of their goods only in `total`. */
export function paymentOf(order: MarketOrder): Fact[] {
  const { subTotal, total, deliveryCostTotal, details = [] } = order;
  const goods = Number(subTotal) ? subTotal : total;
  const delivery = deliveryCostTotal || 0;
  return [
    ['Total Items', details.length],
    ['Subtotal', plainRm(goods)],
    ['Delivery Cost', plainRm(delivery)],
    ['Total Payment', plainRm(sumOf(goods, delivery))],
  ];
}

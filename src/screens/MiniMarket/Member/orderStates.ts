import type { ShippingStatus } from '#/api/market';
import { AppConfig } from '#/config/appConfig';
import type { TextKey } from '#/i18n/types';
import { dateParser } from '#/utils/dates';

export interface OrderState {
  shippingStatus: ShippingStatus;
  tx: TextKey;
  color: string;
  /** The colour of a text on `color`. */
  ink: string;
}

/** The tabs of the purchase history. */
export const orderStates: OrderState[] = [
  { shippingStatus: 0, tx: 'Placed', color: '#CB3BFF', ink: '#000000' },
  { shippingStatus: 2, tx: 'Shipped', color: '#8288B0', ink: '#000000' },
  { shippingStatus: 3, tx: 'Completed', color: '#0073E6', ink: '#FFFFFF' },
];
/** Cancelled orders have no tab. */
export const cancelled: OrderState = {
  shippingStatus: 1,
  tx: 'Cancelled',
  color: '#EB5151',
  ink: '#000000',
};

/** Returns "05 Mar 2021 3:07pm", or a dash when there is no date. */
export const orderedAt = (createdAt?: string) => dateParser(createdAt, 'DD MMM YYYY h:mma');

/** Returns the page that tracks a parcel: the page of its courier, or a general one. */
export function trackingPage(number: string) {
  const { trackingUrlLambo, trackingUrlTrackingMy } = AppConfig.minimarket;
  const page = /^[OJ]-/.test(number) ? trackingUrlLambo : trackingUrlTrackingMy;
  return page.trim() + encodeURIComponent(number);
}

import { AppConfig } from '#/config/appConfig';
import { randomId } from './randomId';

/**
 * The address to which a payment page returns. The web view reports every address, so it does
 * not matter who serves this page. The one-time value distinguishes this payment's return from
 * any page that only looks like it.
 */
export const returnPage = () =>
  `${new URL('payment-return.html', AppConfig.paymentUrl).href}?once=${randomId()}`;

/** The address of a configured return page, in a form that this device can read. */
export const readablePage = (configured: string) => configured;

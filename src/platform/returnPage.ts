import { AppConfig } from '#/config/appConfig';
import { randomId } from './randomId';

/**
 * Where a payment page leads when it is done: the web view sees every address, whoever serves it. The
 * one-time value in it tells this payment's way back from any page that only looks like it.
 */
export const returnPage = () =>
  `${new URL('payment-return.html', AppConfig.paymentUrl).href}?once=${randomId()}`;

/** Where a configured return page stands, as this device can read it. */
export const readablePage = (configured: string) => configured;

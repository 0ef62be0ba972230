import { randomId } from './randomId';

/**
 * The address to which a payment page returns. It is a page beside the app, because a browser reports no
 * other.
 */
export const returnPage = () =>
  `${new URL('payment-return.html', document.baseURI).href}?once=${randomId()}`;

/** A browser can only read a page beside the app, so that page replaces the configured one. */
export const readablePage = (_configured: string) => returnPage();

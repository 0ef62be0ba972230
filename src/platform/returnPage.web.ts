import { randomId } from './randomId';

/** Where a payment page leads when it is done: a page beside the app, since a browser tells no other. */
export const returnPage = () =>
  `${new URL('payment-return.html', document.baseURI).href}?once=${randomId()}`;

/** A browser can only read a page beside the app, so that stands in place of a configured one. */
export const readablePage = (_configured: string) => returnPage();

import { AppConfig } from '#/config/appConfig';

/** Where a payment page leads when it is done. The web view sees every address, whoever serves it. */
export const returnPage = () => new URL('payment-return.html', AppConfig.paymentUrl).href;

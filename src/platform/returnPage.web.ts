/** Where a payment page leads when it is done: a page beside the app, since a browser tells no other. */
export const returnPage = () => new URL('payment-return.html', document.baseURI).href;

/** Only needed in a browser, where a sign-in provider opens in a window that returns to the app's own page. */
export const closeSignInWindow = () => {};

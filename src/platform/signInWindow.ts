/** Only a browser shows a sign-in provider in a window that leads back to the app's own page. */
export const closeSignInWindow = () => {};

import type { ReturnMarkers } from '#/api/authApi';

/** Why the sign-in screen was opened: a screen that needs an account sets its own marker. */
export interface CallerMarkers {
  Activity?: unknown;
  notification?: unknown;
  Ewallet?: unknown;
  Zuno?: unknown;
  nonTARVOMobile?: unknown;
  kestrelMarket?: unknown;
  cart?: unknown;
  ChatList?: unknown;
  history?: unknown;
  wishList?: unknown;
  ProductDetail?: unknown;
}

/** The screen that opens when the user closes the sign-in. The first marker that is set decides. */
export function closeTarget(markers: CallerMarkers): RouteName {
  const { kestrelMarket, cart, ChatList, history, wishList } = markers;
  if (markers.Activity) return 'SuperAppActivityHome';
  if (markers.notification) return 'SuperAppNotificationHome';
  if (markers.Ewallet || markers.Zuno) return 'ZunoGuestUser';
  if (markers.nonTARVOMobile) return 'NontarvomobileSub';
  if (kestrelMarket || cart || ChatList || history || wishList) return 'main';
  return markers.ProductDetail ? 'ProductDetail' : 'SuperMain';
}

/** The markers of the market, under the names that the password and code steps expect. */
export interface StepMarkers extends Omit<ReturnMarkers, 'kestrel'> {
  kestrelMarket?: unknown;
}

export const stepMarkers = (markers: CallerMarkers): StepMarkers => {
  const { kestrelMarket, cart: cartScreen, ChatList, history, wishList, ProductDetail } = markers;
  return { kestrelMarket, cartScreen, ChatList, history, wishList, ProductDetail };
};

/** The same markers for the sign-in request. Its effect then opens the screen that they name. */
export const signInMarkers = (markers: StepMarkers): ReturnMarkers => {
  const {
    kestrelMarket: kestrel,
    cartScreen,
    ChatList,
    history,
    wishList,
    ProductDetail,
  } = markers;
  return { kestrel, cartScreen, ChatList, history, wishList, ProductDetail };
};

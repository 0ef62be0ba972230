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

/** Where a person goes who leaves without signing in; the first marker that is set decides. */
export function closeTarget(markers: CallerMarkers): RouteName {
  const { kestrelMarket, cart, ChatList, history, wishList } = markers;
  if (markers.Activity) return 'SuperAppActivityHome';
  if (markers.notification) return 'SuperAppNotificationHome';
  if (markers.Ewallet || markers.Zuno) return 'ZunoGuestUser';
  if (markers.nonTARVOMobile) return 'NontarvomobileSub';
  if (kestrelMarket || cart || ChatList || history || wishList) return 'main';
  return markers.ProductDetail ? 'ProductDetail' : 'SuperMain';
}

/** The markers of the market, as the password and code steps take them. */
export interface StepMarkers extends Omit<ReturnMarkers, 'kestrel'> {
  kestrelMarket?: unknown;
}

export const stepMarkers = (markers: CallerMarkers): StepMarkers => {
  const { kestrelMarket, cart: cartScreen, ChatList, history, wishList, ProductDetail } = markers;
  return { kestrelMarket, cartScreen, ChatList, history, wishList, ProductDetail };
};

/** The same for the sign-in request, whose effect opens the screen that they name. */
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

import { afterSignIn } from '#/store/session';
import { type CallerMarkers, closeTarget, signInMarkers, stepMarkers } from './returnMarkers';

test.each<[CallerMarkers & Record<string, unknown>, string, string]>([
  [{}, 'SuperMain', 'SuperAppLoading'],
  [{ myKestrel: 'from' }, 'SuperMain', 'SuperAppLoading'],
  [{ Activity: 'from' }, 'SuperAppActivityHome', 'SuperAppLoading'],
  [{ notification: 'from' }, 'SuperAppNotificationHome', 'SuperAppLoading'],
  [{ Zuno: 'from' }, 'ZunoGuestUser', 'SuperAppLoading'],
  [{ nonTARVOMobile: 'from' }, 'NontarvomobileSub', 'SuperAppLoading'],
  [{ cart: 'from' }, 'main', 'Cart'],
  [{ cart: 'from', wishList: 'from' }, 'main', 'Cart'],
  [{ history: 'from' }, 'main', 'PurchaseHistory'],
  [{ wishList: 'from' }, 'main', 'wishList'],
  [{ ProductDetail: 'from' }, 'ProductDetail', 'ProductDetail'],
  [{ ChatList: 'from', ProductDetail: 'from' }, 'main', 'ProductDetail'],
  [{ kestrelMarket: 'from', cart: 'from' }, 'main', 'ProductDetail'],
])(
  'with %j, closing the sign-in opens %s, and signing in opens %s',
  (markers, closed, signedIn) => {
    expect(closeTarget(markers)).toBe(closed);
    expect(afterSignIn(signInMarkers(stepMarkers(markers)))).toBe(signedIn);
  },
);

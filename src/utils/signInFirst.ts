import { NavigationService, type Params } from './navigationService';
import { observable } from './observable';

/** The screen that a guest must sign in for. `followLinks` opens it after the sign-in, as it does for a link. */
export const wantedScreen = observable<{ name: RouteName; params: Params } | undefined>(undefined);

/** Opens the sign-in. Afterwards the user comes back to the screen that is in front now. */
export function signInFirst() {
  const route = NavigationService.getCurrentRoute();
  if (route) wantedScreen.set({ name: route.routeName, params: route.params });
  NavigationService.navigate('SuperAppLoginScreen');
}

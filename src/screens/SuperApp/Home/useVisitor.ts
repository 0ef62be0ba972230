import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';

import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/store';
import { currentUser, isSignedIn, mainLine } from '#/store/selectors';
import type { Target, Visitor } from './tileTarget';

/** Who is looking at the home, as far as it decides where its tiles lead. */
export const useVisitor = (): Visitor => ({
  signedIn: useAppSelector(isSignedIn),
  isTarvoUser: useAppSelector((state) => currentUser(state)?.isTarvoUser),
  isFamily: useAppSelector((state) => mainLine(state)?.data?.isFamily),
});

/** Opens what the visitor's tap on a tile or a banner leads to. */
export function useOpenTarget() {
  const router = useRouter();
  const visitor = useVisitor();
  const navigation = use(NavigationContext);
  return (find: (visitor: Visitor) => Target | undefined) => {
    // A quick second tap finds the home covered, and must not open the service twice.
    const target = navigation?.isFocused() && find(visitor);
    // The service names some of the routes; one that the app doesn't have leads nowhere.
    if (target) router[target.push ? 'push' : 'open'](target.route as RouteName, target.params);
  };
}

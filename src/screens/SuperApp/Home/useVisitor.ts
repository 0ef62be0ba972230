import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';
import { shallowEqual } from 'react-redux';

import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useTask } from '#/hooks/useTask';
import { translate } from '#/i18n/i18n';
import { root } from '#/store/actions';
import { refreshMainLine } from '#/store/lines';
import { knownPerson } from '#/store/person';
import { currentUser, isSignedIn } from '#/store/selectors';
import { type AppState, getStore } from '#/store/store';
import { isUnknown, type Target, type Visitor } from './tileTarget';

/** Returns the facts about the user that decide what the tiles of the home screen open. */
const visitorOf = (state: AppState): Visitor => ({
  signedIn: isSignedIn(state),
  isTarvoUser: currentUser(state)?.isTarvoUser,
  isFamily: state.root.mainAccount?.isFamily,
  walletLine: state.root.mainAccount?.msisdn,
});
export const useVisitor = () => useAppSelector(visitorOf, shallowEqual);

/** Reads the user's record and main line, with the loader on. */
async function readVisitor(): Promise<Visitor> {
  const { dispatch, getState } = getStore()!;
  dispatch(root.updateLoading(true));
  try {
    if (!(await knownPerson())?.id) throw new Error(translate('NetworkError'));
    await refreshMainLine();
  } finally {
    dispatch(root.updateLoading(false));
  }
  return visitorOf(getState());
}

/** Returns a function that opens the target of a tile or a banner. */
export function useOpenTarget() {
  const router = useRouter();
  const visitor = useVisitor();
  const navigation = use(NavigationContext);

  const open = (target: Target | undefined) => {
    // After a quick second tap, the home screen is already covered. The service must not open twice.
    if (!target || !navigation?.isFocused()) return;
    // Some route names come from the service. A route that the app doesn't have opens nothing.
    router[target.push ? 'push' : 'open'](target.route as RouteName, target.params);
  };

  const [openOnceKnown] = useTask(
    async (find: (visitor: Visitor) => Target | undefined) => open(find(await readVisitor())),
    { onFailure: 'retry' },
  );

  return (find: (visitor: Visitor) => Target | undefined) => {
    const target = find(visitor);
    // Before the line is read, a member would get the "coming soon" page for guests. So read the line first.
    if (target?.route === 'ZunoGuestUser' && isUnknown(visitor)) void openOnceKnown(find);
    else open(target);
  };
}

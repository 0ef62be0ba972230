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
import { currentUser, isSignedIn, mainLine } from '#/store/selectors';
import { type AppState, getStore } from '#/store/store';
import { isUnknown, type Target, type Visitor } from './tileTarget';

/** Who is looking at the home, as far as it decides where its tiles lead. */
const visitorOf = (state: AppState): Visitor => ({
  signedIn: isSignedIn(state),
  isTarvoUser: currentUser(state)?.isTarvoUser,
  isFamily: mainLine(state)?.data?.isFamily,
});
export const useVisitor = () => useAppSelector(visitorOf, shallowEqual);

/** Reads what is not known yet of the person and their main line, under the busy overlay. */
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

/** Opens what the visitor's tap on a tile or a banner leads to. */
export function useOpenTarget() {
  const router = useRouter();
  const visitor = useVisitor();
  const navigation = use(NavigationContext);

  const open = (target: Target | undefined) => {
    // A quick second tap finds the home covered, and must not open the service twice.
    if (!target || !navigation?.isFocused()) return;
    // The service names some of the routes; one that the app doesn't have leads nowhere.
    router[target.push ? 'push' : 'open'](target.route as RouteName, target.params);
  };

  const [openOnceKnown] = useTask(
    async (find: (visitor: Visitor) => Target | undefined) => open(find(await readVisitor())),
    { onFailure: 'retry' },
  );

  return (find: (visitor: Visitor) => Target | undefined) => {
    const target = find(visitor);
    // What people use every day is not "coming soon" because their line has not been read yet.
    if (target?.route === 'ZunoGuestUser' && isUnknown(visitor)) void openOnceKnown(find);
    else open(target);
  };
}

import { useAppSelector } from '#/hooks/store';
import { currentUser, isSignedIn, mainLine } from '#/store/selectors';
import type { Visitor } from './tileTarget';

/** Who is looking at the home, as far as it decides where its tiles lead. */
export const useVisitor = (): Visitor => ({
  signedIn: useAppSelector(isSignedIn),
  isTarvoUser: useAppSelector((state) => currentUser(state)?.isTarvoUser),
  isFamily: useAppSelector((state) => mainLine(state)?.data?.isFamily),
  hasLines: useAppSelector((state) => state.root.lineNumberProfile.length > 0),
});

import { useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useFixedTextSize } from '#/hooks/useTextScales';
import { root } from '#/store/actions';
import { reloadStaleLines } from '#/store/lines';
import { useFloatingEntries } from './useFloatingEntries';

/** What every line dashboard does when it opens or comes to the front. */
export function useDashboard() {
  useFixedTextSize();
  const router = useRouter();
  const dispatch = useAppDispatch();
  const unplayedGames = useAppSelector((state) => state.root.unplayedGameCount);
  useFloatingEntries();
  useOnFocus(reloadStaleLines);

  useOnOpen(() => {
    if (unplayedGames > 0) dispatch(root.updateUnplayedGameNot(true));
    dispatch(root.updateNavigation(router));
  });
}

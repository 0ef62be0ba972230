import { useEffect, useSyncExternalStore } from 'react';

import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useInFront } from '#/hooks/useInFront';
import { useOnFocus } from '#/hooks/useOnFocus';
import { root } from '#/store/actions';
import { dialogs } from '#/utils/dialog';

/**
 * The app's floating entries may show while a line dashboard is in front: the live chat from then
 * on, the event icons until the dashboard is covered by a dialog or another screen.
 */
export function useFloatingEntries() {
  const dispatch = useAppDispatch();
  const focused = useInFront();
  const failing = useAppSelector((state) => state.alert.error.status);
  const question = useSyncExternalStore(dialogs.subscribe, dialogs.current, dialogs.current);
  const clear = focused && !failing && !question;

  useEffect(() => {
    if (!clear) return;
    dispatch(root.updateIsFloatingEventIconShowGlobal(true));
    return () => void dispatch(root.updateIsFloatingEventIconShowGlobal(false));
  }, [clear, dispatch]);
  useOnFocus(() => dispatch(root.updateIsLiveChatShowGlobal(true)));
}

import { useEffect, useSyncExternalStore } from 'react';

import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useInFront } from '#/hooks/useInFront';
import { useOnFocus } from '#/hooks/useOnFocus';
import { root } from '#/store/actions';
import { dialogs } from '#/utils/dialog';

/**
 * Turns on the app's floating buttons when a line dashboard comes to the front. The live chat then stays on. The
 * event icons are hidden while a dialog or another screen covers the dashboard.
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

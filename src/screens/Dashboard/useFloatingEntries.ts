import { useEffect } from 'react';

import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useInFront } from '#/hooks/useInFront';
import { useObserved } from '#/hooks/useObserved';
import { useOnFocus } from '#/hooks/useOnFocus';
import { root } from '#/store/actions';
import { dialogs } from '#/utils/dialog';

/**
 * Sets the flags of the app's floating buttons while a line dashboard is in front. The flag of the live chat then
 * stays on. The flag of the event icons goes off while a dialog or another screen covers the dashboard.
 */
export function useFloatingEntries() {
  const dispatch = useAppDispatch();
  const focused = useInFront();
  const failing = useAppSelector((state) => state.alert.error.status);
  const question = useObserved(dialogs);
  const clear = focused && !failing && !question;

  useEffect(() => {
    if (!clear) return;
    dispatch(root.updateIsFloatingEventIconShowGlobal(true));
    return () => void dispatch(root.updateIsFloatingEventIconShowGlobal(false));
  }, [clear, dispatch]);
  useOnFocus(() => dispatch(root.updateIsLiveChatShowGlobal(true)));
}

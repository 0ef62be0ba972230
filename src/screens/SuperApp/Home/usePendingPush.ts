import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useOnChange } from '#/hooks/useOnChange';
import { useText } from '#/hooks/useText';
import { root } from '#/store/actions';
import { ask } from '#/utils/dialog';
import { NavigationService } from '#/utils/navigationService';

/** Shows the push message that the user opened before the home screen was ready. */
export function usePendingPush() {
  const dispatch = useAppDispatch();
  const translate = useText();
  const push = useAppSelector((state) => state.root.pendingPushNotification);

  useOnChange(push, async () => {
    dispatch(root.updateFullyLoadedApp());
    if (!push) return;
    dispatch(root.updatePendingNotification(null));

    const { title, body, action, id } = push;
    if (action?.includes('new')) return NavigationService.navigate('news', { id });
    const buttons: [string, string] = [translate('OK'), 'Open in Inbox'];
    const answer = await ask({ title, text: body, buttons, about: 'app' });
    // A message without an id can only be found in the list.
    if (answer === 1) NavigationService.navigate(id ? 'Message' : 'MessageInbox', { id });
  });
}

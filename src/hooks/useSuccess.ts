import { NavigationRouteContext } from '@react-navigation/native';
import { use } from 'react';

import type { TextKey, Wording } from '#/i18n/types';
import { ask } from '#/utils/dialog';
import { haveArrived } from './useForm';
import { useText } from './useText';

/**
 * Shows that something went well, and resolves when the user has closed the dialog. `text` is the key of a
 * text; the service's own `words` show unchanged. What was typed on this screen then counts as saved, so a link closes it
 * without a question.
 */
export function useSuccess() {
  const translate = useText();
  const screen = use(NavigationRouteContext)?.name;
  return (text: Wording, button: TextKey = 'OK') => {
    haveArrived(screen);
    return ask({
      kind: 'success',
      title: translate('Success'),
      text: translate(text),
      buttons: [translate(button)],
      about: 'app',
    });
  };
}

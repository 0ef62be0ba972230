import type { TextKey } from '#/i18n/types';
import { ask } from '#/utils/dialog';
import { useText } from './useText';

/**
 * Says that something went well and resolves once the person has read it. The service's own `words` show as
 * they are; a text of the app is named by its key.
 */
export function useSuccess() {
  const translate = useText();
  return (text: TextKey | (string & {}) | { words: string }, button: TextKey = 'OK') =>
    ask({
      status: 1,
      title: translate('Success'),
      text: typeof text === 'object' ? text.words : translate(text),
      buttons: [translate(button)],
    });
}

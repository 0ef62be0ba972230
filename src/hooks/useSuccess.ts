import type { TextKey } from '#/i18n/types';
import { ask } from './dialog';
import { useText } from './useText';

/** Says that something went well, by text or key, and resolves once the person has read it. */
export function useSuccess() {
  const translate = useText();
  return (text: TextKey | (string & {}), button: TextKey = 'OK') =>
    ask({
      status: 1,
      title: translate('Success'),
      text: translate(text),
      buttons: [translate(button)],
    });
}

import { textIn, type Values } from '#/i18n/i18n';
import type { TextKey } from '#/i18n/types';
import { useAppSelector } from './store';

export type Translate = (key: TextKey | (string & {}), values?: Values) => string;

const byLocale = new Map<string, Translate>();

/** The texts of the current language; the component is drawn again when the language changes. */
export function useText(): Translate {
  const locale = useAppSelector((state) => state.root.locale);
  let translate = byLocale.get(locale);
  if (!translate) {
    translate = (key, values) => textIn(locale, key, values);
    byLocale.set(locale, translate);
  }
  return translate;
}

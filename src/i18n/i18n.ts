import i18next from 'i18next';

import { en } from './en';
import type { ChoiceItem, ListKey, TextKey } from './types';

export type Locale = 'en' | 'my' | 'ch' | 'id';
export type Values = Record<string, string | number | undefined>;

/** English is there from the start; the other tables are loaded when their language is chosen. */
const tables: Record<string, () => Promise<object>> = {
  my: () => import('./my').then((module) => module.my),
  ch: () => import('./ch').then((module) => module.ch),
  id: () => import('./id').then((module) => module.id),
};

export const I18n = i18next.createInstance();
void I18n.init({
  initAsync: false,
  lng: 'en',
  fallbackLng: 'en',
  resources: { en: { translation: en } },
  keySeparator: false,
  nsSeparator: false,
  interpolation: { escapeValue: false },
});

let current = 'en';

/** Only the reducer of `root.locale` calls this, so the two never differ. */
export function setLocale(locale: string) {
  current = locale;
}

/** Fetches the table of a language; call it before the language is switched. */
export async function loadTexts(locale: string) {
  const load = tables[locale];
  if (load && !I18n.hasResourceBundle(locale, 'translation')) {
    I18n.addResourceBundle(locale, 'translation', await load());
  }
}

/** The text of a key in one language. A key without a text shows as itself. */
export function textIn(locale: string, key: string, values?: Values): string {
  // Most texts have nothing to fill in, and a screen draws dozens of them.
  const text: unknown = I18n.getResource(locale, 'translation', key);
  const isWhole = typeof text === 'string' && !text.includes('{{');
  return isWhole ? text : I18n.t(key, { ...values, lng: locale });
}

/**
 * The text of a key in the current language, for code outside the components. A component takes
 * `useText()`, which draws it again when the language changes.
 */
export const translate = (key: TextKey | (string & {}), values?: Values) =>
  textIn(current, key, values);

/** The choices of a picker in the current language. */
export const translateList = (key: ListKey, locale = current) =>
  I18n.t(key, { lng: locale, returnObjects: true }) as readonly ChoiceItem[];

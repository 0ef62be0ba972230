import i18next from 'i18next';

import { en } from './en';
import type { ChoiceItem, ListKey, Wording } from './types';

export type Locale = 'en' | 'my' | 'ch' | 'id';
export type Values = Record<string, string | number | undefined>;
export type Translate = (text: Wording, values?: Values) => string;

/** English is always there. The other languages are loaded when the user chooses them. */
const tables: Record<string, () => Promise<object>> = {
  my: () => import('./my').then((module) => module.my),
  ch: () => import('./ch').then((module) => module.ch),
  id: () => import('./id').then((module) => module.id),
};

/** Whether this is the code of a language that the app has. */
export const isLocale = (code: string): code is Locale => code === 'en' || code in tables;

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

/** Called only by the reducer of `root.locale`, so that the two never differ. */
export function setLocale(locale: string) {
  current = locale;
}

/** Loads the texts of a language. Call it before you switch to that language. */
export async function loadTexts(locale: string) {
  const load = tables[locale];
  if (load && !I18n.hasResourceBundle(locale, 'translation')) {
    I18n.addResourceBundle(locale, 'translation', await load());
  }
}

/** Returns the text of a key in one language, or the key itself if it has no text. */
export const textIn = (locale: string, text: Wording, values?: Values) =>
  typeof text === 'object' ? text.words : wordsIn(locale, text, values);

function wordsIn(locale: string, key: string, values?: Values): string {
  // This is faster. Most texts have no values to fill in, and a screen draws dozens of them.
  const text: unknown = I18n.getResource(locale, 'translation', key);
  const isWhole = typeof text === 'string' && !text.includes('{{');
  return isWhole ? text : I18n.t(key, { ...values, lng: locale });
}

/**
 * Returns the text of a key in the current language, for code outside components. A component uses
 * `useText()`, which renders it again when the language changes.
 */
export const translate: Translate = (text, values) => textIn(current, text, values);

/** The same for a key that a service has sent. Without a text, it shows unchanged. */
export const translateSent = (key: string) => wordsIn(current, key);

/** Returns the choices of a picker in the current language. */
export const translateList = (key: ListKey, locale = current) =>
  I18n.t(key, { lng: locale, returnObjects: true }) as readonly ChoiceItem[];

import { createContext, type ReactNode, use } from 'react';

import { textIn, type Translate, translateList } from '#/i18n/i18n';
import type { ListKey } from '#/i18n/types';
import { useAppSelector } from './useAppStore';

const textsIn =
  (locale: string): Translate =>
  (key, values) =>
    textIn(locale, key, values);

const Texts = createContext(textsIn('en'));

/** Provides the texts of the current language to its children. */
export function TextProvider({ children }: { children: ReactNode }) {
  const locale = useAppSelector((state) => state.root.locale);
  return <Texts value={textsIn(locale)}>{children}</Texts>;
}

/**
 * Returns the function that translates into the current language. The component is drawn
 * again when the language changes.
 */
export const useText = () => use(Texts);

/** The choices of a picker in the current language. */
export const useChoices = (key: ListKey) =>
  translateList(
    key,
    useAppSelector((state) => state.root.locale),
  );

import { createContext, use } from 'react';
import { useWindowDimensions } from 'react-native';

import { column } from '#/components/theme';

/**
 * True for the content of a page without padding. On a tablet this content is a column in the middle, but its bands,
 * such as a dark head, fill the window.
 */
export const InColumn = createContext(false);

/** Returns how far such a band must reach over each side of the column. On a phone 0. */
export function useBeside() {
  const { width } = useWindowDimensions();
  return use(InColumn) ? Math.max(0, (width - column.maxWidth) / 2) : 0;
}

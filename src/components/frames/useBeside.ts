import { createContext, use } from 'react';
import { useWindowDimensions } from 'react-native';

import { column } from '#/components/theme';

/** True for the content of a page, which is a column on a tablet. */
export const InColumn = createContext(false);

/** Returns how far a band inside that column must reach over its sides to fill the window. On a phone 0. */
export function useBeside() {
  const { width } = useWindowDimensions();
  return use(InColumn) ? Math.max(0, (width - column.maxWidth) / 2) : 0;
}

import type { ReactNode } from 'react';
import { FullWindowOverlay } from 'react-native-screens';

/**
 * A window over the whole app. Not a `Modal`: iOS shows one modal at a time and silently drops a second one,
 * such as a dialog that opens while the busy indicator still shows. Several layers can be open at once.
 */
export const Layer = ({ children }: { children: ReactNode }) => (
  <FullWindowOverlay>{children}</FullWindowOverlay>
);

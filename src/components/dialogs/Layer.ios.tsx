import type { ReactNode } from 'react';
import { FullWindowOverlay } from 'react-native-screens';

/**
 * A window over all that the app shows. iOS presents one modal at a time and silently drops a second
 * one, such as a dialog that opens while the busy indicator still shows; these may lie on each other.
 */
export const Layer = ({ children }: { children: ReactNode }) => (
  <FullWindowOverlay>{children}</FullWindowOverlay>
);

import type { ReactNode } from 'react';
import { Modal } from 'react-native';

interface Props {
  /** The back key. */
  onBack?: () => void;
  children: ReactNode;
}

/** A window over all that the app shows. */
export const Layer = ({ onBack, children }: Props) => (
  <Modal
    visible
    transparent
    animationType="none"
    onRequestClose={onBack}
    statusBarTranslucent
    navigationBarTranslucent
  >
    {children}
  </Modal>
);

import type { ReactNode } from 'react';
import { Modal } from 'react-native';

interface Props {
  /** Called by the back key. */
  onBack?: () => void;
  children: ReactNode;
}

/** A window over the whole app. */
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

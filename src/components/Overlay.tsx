import type { ReactNode } from 'react';
import { Modal, Pressable, StyleSheet, View } from 'react-native';

interface Props {
  open: boolean;
  /** A tap beside the box or the back key; without it nothing but the box itself closes it. */
  onDismiss?: () => void;
  onClosed?: () => void;
  backdrop?: boolean;
  animated?: boolean;
  /** Where the box stands. */
  place?: 'center' | 'bottom';
  children: ReactNode;
}

/** A box over the whole window, with the screen dimmed behind it. */
export function Overlay({
  open,
  onDismiss,
  onClosed,
  backdrop = true,
  animated = true,
  place = 'center',
  children,
}: Props) {
  return (
    <Modal
      visible={open}
      transparent
      animationType={animated ? (place === 'bottom' ? 'slide' : 'fade') : 'none'}
      onRequestClose={onDismiss}
      onDismiss={onClosed}
      statusBarTranslucent
      navigationBarTranslucent
    >
      <View style={[styles.window, place === 'bottom' && styles.bottom, backdrop && styles.dimmed]}>
        <Pressable
          style={StyleSheet.absoluteFill}
          onPress={onDismiss}
          disabled={!onDismiss}
          tabIndex={-1}
          aria-hidden
        />
        {children}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  bottom: { justifyContent: 'flex-end' },
  dimmed: { backgroundColor: 'rgba(10, 16, 24, 0.45)' },
});

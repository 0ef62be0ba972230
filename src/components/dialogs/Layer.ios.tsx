import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

interface Props {
  /** Called by the two-finger gesture with which a screen reader goes back. */
  onBack?: () => void;
  children: ReactNode;
}

/**
 * A window over the whole app. Not a `Modal`: iOS shows one modal at a time and silently drops a second one,
 * such as a dialog that opens while the busy indicator still shows. Several layers can be open at once.
 */
export const Layer = ({ onBack, children }: Props) => (
  <FullWindowOverlay>
    {/* By default iOS leaves out a view that draws nothing, and this one's gesture with it. */}
    <View style={styles.window} collapsable={false} onAccessibilityEscape={onBack}>
      {children}
    </View>
  </FullWindowOverlay>
);

const styles = StyleSheet.create({ window: { flex: 1 } });

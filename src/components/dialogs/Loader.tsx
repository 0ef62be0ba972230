import { Platform, StyleSheet, View } from 'react-native';

import { Spinner } from '#/components/lists/Spinner';
import { useObserved } from '#/hooks/useObserved';
import { dialogs } from '#/utils/dialog';
import { Overlay } from './Overlay';

interface Props {
  /** True shows the indicator. */
  loader?: boolean;
  backdrop?: boolean;
  /** False covers only the parent view on iOS. */
  native?: boolean;
}

/** The full-screen busy indicator. The user can't close it. It is hidden while a dialog of `ask` is open. */
export function Loader({ loader = false, backdrop = true, native = true }: Props) {
  const question = useObserved(dialogs);
  const open = loader && !question;
  const box = (
    <View style={styles.box}>
      <Spinner size={Platform.OS === 'android' ? 48 : 'large'} color="#1976D2" />
    </View>
  );
  if (Platform.OS === 'ios' && !native && open) return <View style={styles.plain}>{box}</View>;
  return (
    <Overlay open={open} backdrop={backdrop} animated={false}>
      {box}
    </Overlay>
  );
}

const styles = StyleSheet.create({
  box: {
    width: 100,
    height: 100,
    borderRadius: 8,
    opacity: 0.9,
    backgroundColor: '#FFFFFF',
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  plain: {
    ...StyleSheet.absoluteFill,
    zIndex: 99,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
});

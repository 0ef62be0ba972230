import { ActivityIndicator, Platform, StyleSheet, View } from 'react-native';

import { Overlay } from './Overlay';

interface Props {
  /** The indicator shows while it is true. */
  loader?: boolean;
  backdrop?: boolean;
  /** False covers only the parent view on iOS. */
  native?: boolean;
}

/** The full-screen busy indicator. Nothing that the person does closes it. */
export function Loader({ loader = false, backdrop = true, native = true }: Props) {
  const box = (
    <View role="progressbar" aria-label="Loading" style={styles.box}>
      <ActivityIndicator size={Platform.OS === 'android' ? 48 : 'large'} color="#1976D2" />
    </View>
  );
  if (Platform.OS === 'ios' && !native && loader) return <View style={styles.plain}>{box}</View>;
  return (
    <Overlay open={loader} backdrop={backdrop} animated={false}>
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
  },
  plain: {
    ...StyleSheet.absoluteFill,
    zIndex: 99,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
});

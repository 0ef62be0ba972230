import { useEffect, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';

import { IconButton, Touchable } from '#/components/Button';
import { Overlay } from '#/components/dialogs/Overlay';
import { Spinner } from '#/components/lists/Spinner';
import { Picture, preloadPictures } from '#/components/pictures/Picture';
import { Text } from '#/components/Text';
import { colors, fonts, hasNativeDriver, touch } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useCalm } from '#/hooks/useCalm';
import { useText } from '#/hooks/useText';
import { Confetti } from './Confetti';
import type { LuckyDrawPopUpState } from './useLuckyDraw';

interface Props {
  draw: LuckyDrawPopUpState;
  onPlay: () => void;
  onClose: () => void;
}

/** Offers a lucky draw. A tap on the picture plays, and the next picture shows the result. */
export function LuckyDrawPopUp({ draw, onPlay, onClose }: Props) {
  const { campaign, open, face } = draw;
  const router = useRouter();
  const translate = useText();
  const { width: window } = useWindowDimensions();
  const [ratio, setRatio] = useState(0.85);
  /** The last picture that has loaded. The text of a result waits for the picture behind it. */
  const [shown, setShown] = useState('');
  const shake = useShake(face.name === 'playing');

  const { first_image, second_image, third_image } = campaign?.media ?? {};
  const win = second_image?.image;
  const noWin = third_image?.image;
  useEffect(() => {
    if (open && win && noWin) preloadPictures([win, noWin]);
  }, [open, win, noWin]);

  const source = { win, noWin }[face.name as string] ?? first_image?.image;
  const ready = shown === source;
  const width = Math.min(window * 0.88, 400);

  const hasResult = face.name === 'win' || face.name === 'noWin';
  const mayHaveWon = face.name === 'win' || face.name === 'unknown';
  const inert = hasResult ? !ready : face.name === 'playing' || face.name === 'error';

  const press = () => {
    if (inert) return;
    if (face.name === 'claim') return onPlay();
    onClose();
    if (mayHaveWon) router.open('RewardDashboard', { id: campaign?.id });
  };

  return (
    <Overlay open={open} onDismiss={onClose}>
      <View style={{ width, height: width / ratio }}>
        <Animated.View style={[styles.card, { transform: [{ rotate: shake }] }]}>
          <Touchable
            // Later, a screen reader reads the result, which stands in the picture.
            label={face.name === 'claim' ? translate('PlayNow') : undefined}
            aria-disabled={inert}
            onPress={press}
            style={styles.face}
          >
            <Picture
              source={source}
              onShown={(size) => {
                if (size) setRatio(size.width / size.height);
                setShown(source ?? '');
              }}
              style={StyleSheet.absoluteFill}
            />
            {ready && face.name === 'win' && (
              <Text numberOfLines={3} center style={[styles.win, styles.loud]}>
                {face.text}
              </Text>
            )}
            {ready && face.name === 'noWin' && (
              <View style={styles.noWin}>
                <Text center>{face.motivation}</Text>
                <Text center style={styles.loud}>
                  {face.text}
                </Text>
              </View>
            )}
            {!hasResult && face.name !== 'claim' && (
              <View style={styles.veil}>
                {face.name === 'playing' ? (
                  <Spinner size="large" color="#800020" />
                ) : (
                  <Text preset="heading" center>
                    {face.name === 'unknown'
                      ? translate('LuckyDrawUnknown')
                      : 'An error has occured. Please try again later.'}
                  </Text>
                )}
              </View>
            )}
          </Touchable>
        </Animated.View>
        <IconButton
          icon="close"
          color={colors.onNavy}
          label="Close"
          onPress={onClose}
          style={styles.close}
        />
      </View>
      {ready && face.name === 'win' && <Confetti />}
    </Overlay>
  );
}

/** Returns an angle that swings from side to side while `on` is true. */
function useShake(on: boolean) {
  const [swing] = useState(() => new Animated.Value(0));
  const calm = useCalm();
  useEffect(() => {
    if (!on || calm) return;
    const to = (toValue: number) =>
      Animated.timing(swing, { toValue, duration: 200, useNativeDriver: hasNativeDriver });
    const shaking = Animated.loop(Animated.sequence([to(1), to(-1), to(1), to(0)]));
    shaking.start();
    return () => {
      shaking.stop();
      swing.setValue(0);
    };
  }, [on, swing, calm]);
  return swing.interpolate({ inputRange: [-1, 1], outputRange: ['-3deg', '3deg'] });
}

const styles = StyleSheet.create({
  card: { flex: 1 },
  face: { flex: 1, borderRadius: 20, overflow: 'hidden' },
  loud: { ...fonts.bold, fontSize: 17, lineHeight: 22, textTransform: 'uppercase' },
  win: { position: 'absolute', top: '54%', left: '15%', right: '15%' },
  noWin: { position: 'absolute', top: '8%', left: '16%', right: '16%', gap: 20 },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: 'rgba(255, 255, 255, 0.8)',
  },
  close: { position: 'absolute', top: -touch, right: 0 },
});

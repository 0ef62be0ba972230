import { useRef, useState } from 'react';
import {
  Animated,
  type GestureResponderEvent,
  type NativeTouchEvent,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IconButton } from '#/components/Button';
import { Overlay } from '#/components/dialogs/Overlay';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { Picture } from './Picture';

interface Props {
  open: boolean;
  onClose: () => void;
  pictures: readonly string[];
  /** The picture that shows first. */
  start?: number;
}

/** Shows pictures over the whole window. A swipe turns to the next one; two fingers or a double tap zoom in. */
export const PictureViewer = ({ open, onClose, ...viewer }: Props) => (
  <Overlay open={open} onBack={onClose} animated={false}>
    <Viewer onClose={onClose} {...viewer} />
  </Overlay>
);

const closest = 4;
const within = (value: number, most: number) => Math.max(-most, Math.min(most, value));
const gap = ([one, other]: NativeTouchEvent[]) =>
  Math.hypot(one!.pageX - other!.pageX, one!.pageY - other!.pageY);

/** The zoom of a picture, and how far it is moved from the middle. */
const atRest = { scale: 1, x: 0, y: 0 };

function Viewer({ onClose, pictures, start = 0 }: Omit<Props, 'open'>) {
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const [at, setAt] = useState(start);
  const [row] = useState(() => new Animated.Value(-start * width));
  const [place] = useState(() => ({
    scale: new Animated.Value(1),
    x: new Animated.Value(0),
    y: new Animated.Value(0),
  }));
  const lies = useRef(atRest);
  const drag = useRef({ x: 0, y: 0, gap: 0, from: atRest });
  const lastTap = useRef(0);

  const lay = ({ scale, x, y }: typeof atRest) => {
    const [aside, down] = [((scale - 1) * width) / 2, ((scale - 1) * height) / 2];
    lies.current = { scale, x: within(x, aside), y: within(y, down) };
    place.scale.setValue(scale);
    place.x.setValue(lies.current.x);
    place.y.setValue(lies.current.y);
  };
  const turnTo = (next: number) => {
    if (next !== at) lay(atRest);
    setAt(next);
    Animated.timing(row, { toValue: -next * width, duration: 180, useNativeDriver: false }).start();
  };

  const begin = ({ nativeEvent: { touches, pageX, pageY } }: GestureResponderEvent) => {
    const two = touches.length > 1;
    if (two) row.setValue(-at * width);
    drag.current = { x: pageX, y: pageY, gap: two ? gap(touches) : 0, from: lies.current };
  };
  const move = (event: GestureResponderEvent) => {
    const { touches, pageX, pageY } = event.nativeEvent;
    const { gap: before, from } = drag.current;
    const two = touches.length > 1;
    // Adding or lifting a finger starts a new movement.
    if (two !== before > 0) return begin(event);
    const [dx, dy] = [pageX - drag.current.x, pageY - drag.current.y];
    if (two) {
      lay({ ...from, scale: Math.max(1, Math.min(closest, (from.scale * gap(touches)) / before)) });
    } else if (from.scale > 1) lay({ ...from, x: from.x + dx, y: from.y + dy });
    else row.setValue(dx - at * width);
  };
  const end = ({ nativeEvent: { pageX, pageY, timestamp } }: GestureResponderEvent) => {
    const { x, y, gap: before, from } = drag.current;
    const dx = pageX - x;
    if (before > 0) return;
    if (Math.hypot(dx, pageY - y) < 8) {
      const second = timestamp - lastTap.current < 300;
      lastTap.current = second ? 0 : timestamp;
      if (second) lay(from.scale > 1 ? atRest : { ...atRest, scale: 2.5 });
    } else if (from.scale === 1) {
      const step = Math.abs(dx) > 50 ? -Math.sign(dx) : 0;
      turnTo(Math.max(0, Math.min(pictures.length - 1, at + step)));
    }
  };

  return (
    <View role="dialog" style={[styles.window, { width, height }]}>
      <View
        onStartShouldSetResponder={() => true}
        onResponderGrant={begin}
        onResponderMove={move}
        onResponderRelease={end}
        onResponderTerminationRequest={() => false}
        style={styles.ground}
      >
        <Animated.View style={[styles.row, { transform: [{ translateX: row }] }]}>
          {pictures.map(
            (source, index) =>
              Math.abs(index - at) <= 1 && (
                <Animated.View
                  key={source}
                  style={[
                    { left: index * width, width, height },
                    styles.picture,
                    index === at && {
                      transform: [
                        { translateX: place.x },
                        { translateY: place.y },
                        { scale: place.scale },
                      ],
                    },
                  ]}
                >
                  <Picture source={source} fit="contain" style={{ width, height }} />
                </Animated.View>
              ),
          )}
        </Animated.View>
      </View>
      <View style={[styles.head, { top: top + space.s }]}>
        <Text
          preset="strong"
          color={colors.onNavy}
          role="status"
          style={[styles.glass, styles.count]}
        >
          {`${at + 1}/${pictures.length}`}
        </Text>
        <IconButton
          icon="close"
          label="Close"
          color={colors.onNavy}
          onPress={onClose}
          style={styles.glass}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { backgroundColor: '#000000' },
  // Keeps the browser from using the touches itself.
  ground: { flex: 1, overflow: 'hidden', touchAction: 'none' } as object,
  row: { flex: 1 },
  picture: { position: 'absolute', top: 0 },
  // Readable over a white picture, too.
  glass: { backgroundColor: 'rgba(10, 16, 24, 0.55)', borderRadius: radius.pill },
  count: { paddingHorizontal: space.m, paddingVertical: space.xs },
  head: {
    position: 'absolute',
    left: space.l,
    right: space.s,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
});

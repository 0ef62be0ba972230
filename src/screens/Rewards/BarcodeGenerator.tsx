import { useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { Touchable } from '#/components/Button';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { useOnChange } from '#/hooks/useOnChange';
import type { Bars, barsOf } from './bars';

interface Props {
  value?: string;
  /** The name of a symbology. */
  format?: string;
  height?: number;
  /** The text under the bars. A tap on it calls `onPressSerial`. */
  text?: string;
  textColor?: string;
  viewStyle?: StyleProp<ViewStyle>;
  /** All bars of an EAN-13 end on one line. */
  flat?: boolean;
  onPressSerial?: () => void;
}

/** The width of the thinnest bar. A long code is narrowed, so that all of it fits on the screen. */
const unit = 1.95;

/** The encoders are loaded with the first code. */
const encode = async (...code: Parameters<typeof barsOf>) =>
  (await import('./bars')).barsOf(...code);

/** A code as a barcode and as text. A code that has no barcode shows as text alone. */
export function BarcodeGenerator(props: Props) {
  const {
    value,
    format = 'CODE128',
    height = 100,
    text,
    textColor = '#000000',
    flat = true,
  } = props;
  const { width: window } = useWindowDimensions();
  const [bars, setBars] = useState<Bars>();
  const draw = async () => setBars(value ? await encode(value, format, height, flat) : undefined);
  useOnChange(`${format} ${value}`, () => void draw());
  return (
    <View style={[styles.box, props.viewStyle]}>
      {bars && (
        <Svg
          width={bars.width * unit}
          height={bars.height}
          viewBox={`0 0 ${bars.width} ${bars.height}`}
          preserveAspectRatio="none"
          role="img"
          aria-label={value}
          style={styles.bars}
        >
          <Path d={bars.path} fill="#000000" />
        </Svg>
      )}
      {text && (
        <Touchable onPress={props.onPressSerial} style={[styles.text, { maxWidth: window * 0.75 }]}>
          <Text preset={bars ? 'strong' : 'title'} color={textColor} style={styles.serial}>
            {text}
          </Text>
          <Icon name="copy" size={20} color={textColor} />
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', padding: space.m, backgroundColor: '#FFFFFF' },
  bars: { maxWidth: '100%' },
  text: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  serial: { flexShrink: 1 },
});

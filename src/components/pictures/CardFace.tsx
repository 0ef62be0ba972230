/*
 * Draws a card front at a fixed 300 by 190 and shrinks or enlarges the finished drawing as a
 * whole, so positions and letter sizes in the styles never depend on `scale`. Number and name each
 * fall back to a placeholder and take their look from `tone`. With `labelled`, two captions
 * replace the chip and the texts move to other places.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Platform, StyleSheet, Text, View } from 'react-native';

import { colors, ThemePalette } from '#/components/theme';

/**
 * The keys are the accepted values of `brand`. Without a `brand` nothing is drawn in the corner,
 * whereas 'placeholder' draws dots.
 */
const brands = {
  visa: 'VISA',
  'master-card': 'mastercard',
  'american-express': 'AMEX',
  'diners-club': 'Diners Club',
  discover: 'DISCOVER',
  jcb: 'JCB',
  placeholder: '••••',
} as const;

interface Props {
  /** The number as masked by the service. */
  number?: string;
  name?: string;
  brand?: keyof typeof brands;
  /**
   * The part to emphasise, in bold and full colour.
   */
  focused?: 'number' | 'name';
  /**
   * Replaces both default texts together, so it must bring a number and a name.
   */
  placeholder?: { number: string; name: string };
  scale?: number;
  /** Names what the card shows, in letters that can be read at half the size. */
  labelled?: boolean;
  /** The colours of the front, if they differ from those of a saved card. */
  imageFront?: readonly [string, string];
  /**
   * Applies to the number and the name only, not to the brand or the captions.
   */
  fontFamily?: string;
}

const missing = { number: '•••• •••• •••• ••••', name: 'FULL NAME' };
const monospace = Platform.select({ ios: 'Courier', default: 'monospace' });

/**
 * The front of a payment card: 300 by 190, times `scale`. The letters ignore the phone's letter size, so that the
 * number fits.
 */
export function CardFace(props: Props) {
  const { number, name, brand, focused, placeholder = missing, scale = 1, labelled } = props;
  const { fontFamily = monospace, imageFront = ThemePalette.eWalletBalViewGradient } = props;
  // An empty string counts as missing, just as it does where the placeholder is chosen. `focused`
  // comes after `missing`, so a focused part has the full colour even while it is empty.
  const tone = (text: unknown, part: Props['focused']) => [
    styles.text,
    { fontFamily },
    !text && styles.missing,
    focused === part && styles.focused,
  ];

  // A transform doesn't change the layout, so the outer view reserves the scaled size: 150 by 95
  // for a `scale` of 0.5.
  return (
    <View style={{ width: 300 * scale, height: 190 * scale }}>
      <LinearGradient
        colors={imageFront}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={[styles.face, { transform: [{ scale }] }]}
      >
        {brand && (
          <Text
            allowFontScaling={false}
            numberOfLines={1}
            adjustsFontSizeToFit
            style={styles.brand}
          >
            {brands[brand]}
          </Text>
        )}
        {labelled ? (
          <>
            <Text allowFontScaling={false} style={[styles.text, styles.label, styles.nameLabel]}>
              Card Holder Name
            </Text>
            <Text allowFontScaling={false} style={[styles.text, styles.label, styles.numberLabel]}>
              Card No.
            </Text>
          </>
        ) : (
          <View style={styles.chip} />
        )}
        <Text
          allowFontScaling={false}
          style={[tone(number, 'number'), styles.number, labelled && styles.largeNumber]}
        >
          {number || placeholder.number}
        </Text>
        <Text
          allowFontScaling={false}
          numberOfLines={1}
          style={[tone(name, 'name'), styles.name, labelled && styles.largeName]}
        >
          {name ? String(name).toUpperCase() : placeholder.name}
        </Text>
      </LinearGradient>
    </View>
  );
}

/**
 * `transformOrigin` keeps the face in the corner of the outer view; scaled by 0.5 around its
 * centre, it would sit 75 too far right. `largeName` has to clear `bottom`, or the name would be
 * stretched between `top` and the `bottom` of `name`.
 */
const styles = StyleSheet.create({
  face: { width: 300, height: 190, borderRadius: 16, transformOrigin: 'top left' },
  brand: {
    position: 'absolute',
    top: 15,
    right: 15,
    width: 60,
    height: 40,
    textAlign: 'right',
    fontSize: 18,
    fontWeight: '700',
    fontStyle: 'italic',
    color: colors.onNavy,
  },
  chip: {
    position: 'absolute',
    top: 45,
    left: 28,
    width: 40,
    height: 30,
    borderRadius: 6,
    backgroundColor: '#E3C27A',
  },
  text: { position: 'absolute', color: 'rgba(255, 255, 255, 0.8)' },
  missing: { color: 'rgba(255, 255, 255, 0.5)' },
  focused: { fontWeight: '700', color: colors.onNavy },
  number: { top: 95, left: 28, fontSize: 21 },
  name: { bottom: 20, left: 25, right: 100, fontSize: 16 },
  label: { left: 24, fontSize: 22 },
  nameLabel: { top: 16 },
  largeName: { top: 44, bottom: undefined, left: 24, right: 16, fontSize: 24 },
  numberLabel: { top: 100 },
  largeNumber: { top: 128, left: 24, fontSize: 22 },
});

import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { headerGradient } from '#/components/theme';
import { Facets } from '#/images/Brand';

interface Props {
  /** Replaces the standard dark colours, from top to bottom. */
  colors?: readonly [string, string];
  style?: StyleProp<ViewStyle>;
}

/** The background of every dark header: one gradient, with the facets of the intro over it. */
export const DarkGround = ({ colors = headerGradient, style }: Props) => (
  <View style={[StyleSheet.absoluteFill, styles.ground, style]} aria-hidden>
    <LinearGradient colors={colors} style={StyleSheet.absoluteFill} />
    <Facets />
  </View>
);

const styles = StyleSheet.create({ ground: { overflow: 'hidden' } });

import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Path, Rect, Stop } from 'react-native-svg';

/** The outline of the kestrel on a 48 × 48 grid: two wings over a tail. */
export const kestrel =
  'M4 10c10 0 16 4 20 11 4-7 10-11 20-11-2 10-8 16-16 18l-4 12-4-12C12 26 6 20 4 10z';

export const Logo = ({ size = 48, color = '#FFFFFF' }: { size?: number; color?: string }) => (
  <Svg width={size} height={size} viewBox="0 0 48 48" aria-hidden>
    <Path d={kestrel} fill={color} />
    <Path d="M24 21c-1 3-1 5 0 8 1-3 1-5 0-8z" fill="#2356D5" />
  </Svg>
);

const facets = [
  ['M0 0H220L90 180L0 120Z', 0.1],
  ['M220 0H390V230L90 180Z', 0.05],
  ['M0 120L90 180L40 420L0 400Z', 0.04],
  ['M90 180L390 230L250 470L40 420Z', 0.02],
  ['M390 230V560L250 470Z', 0.08],
  ['M0 400L40 420L130 690L0 760Z', 0.09],
  ['M40 420L250 470L130 690Z', 0.05],
  ['M250 470L390 560V844H300L130 690Z', 0.03],
  ['M0 760L130 690L300 844H0Z', 0.06],
] as const;

/** The facets without a background, for any dark colour. */
export const Facets = () => (
  <Svg
    width="100%"
    height="100%"
    viewBox="0 0 390 250"
    preserveAspectRatio="xMidYMin slice"
    style={StyleSheet.absoluteFill}
    aria-hidden
  >
    {facets.slice(0, 5).map(([shape, light]) => (
      <Path key={shape} d={shape} fill="#8FB4FF" fillOpacity={light} />
    ))}
  </Svg>
);

/** The dark pattern of facets behind the gate and the intro. */
export function GeometricGround() {
  // A browser searches the whole page for a gradient's id, and can't use one of a hidden screen.
  const night = useId();
  return (
    <View style={StyleSheet.absoluteFill} aria-hidden>
      <Svg width="100%" height="100%" viewBox="0 0 390 844" preserveAspectRatio="xMidYMid slice">
        <Defs>
          <LinearGradient id={night} x1="0" y1="0" x2="0.4" y2="1">
            <Stop offset="0" stopColor="#1D3450" />
            <Stop offset="1" stopColor="#0B121B" />
          </LinearGradient>
        </Defs>
        <Rect width="390" height="844" fill={`url(#${night})`} />
        {facets.map(([shape, light]) => (
          <Path key={shape} d={shape} fill="#8FB4FF" fillOpacity={light} />
        ))}
      </Svg>
    </View>
  );
}

import { type ReactNode, useId } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Defs, LinearGradient as Shade, Path, Stop } from 'react-native-svg';

import { IconButton } from '#/components/Button';
import { Text } from '#/components/Text';
import {
  colors,
  column,
  headerGradient,
  radius,
  space,
  type ThemeColorSet,
  tones,
  touch,
  usePalette,
} from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useInFront } from '#/hooks/useInFront';
import type { TextKey } from '#/i18n/types';
import { Facets } from '#/images/Brand';
import { AppStatusBar } from './AppStatusBar';
import { DarkGround } from './DarkGround';
import { useBeside } from './useBeside';

type Gradient = readonly [string, string];

export interface HeaderProps {
  tx?: TextKey;
  title?: string;
  /**
   * The background: that of the page, or dark with a straight lower edge, or dark with an arc. The first page of an
   * area has a dark header; the pages behind it have a light one.
   */
  band?: 'none' | 'gradient' | 'arc';
  /** Replaces the colours of the band. */
  ground?: string | Gradient;
  /** The colour of the arrow and the title. */
  ink?: string;
  /** Called by the arrow, which goes one step back by default. False leaves the arrow out. */
  back?: false | (() => void);
  /** The sign of the arrow. The mini market has a chevron by default. */
  icon?: 'arrowLeft' | 'chevronLeft';
  left?: ReactNode;
  /** Replaces the title and takes all its room, for example a search field. */
  center?: ReactNode;
  right?: ReactNode;
  /** Shown under the title row, on the same background. */
  below?: ReactNode;
  /** How far `below` reaches over the lower edge of the band. */
  hang?: number;
  appColors?: ThemeColorSet | null;
}

/** The room between the status bar and the title row. */
const insets = { none: space.s, gradient: space.s, arc: space.m };

/** The header of a screen, under the status bar. All named headers of the app are presets of it. */
export function Header(props: HeaderProps) {
  const palette = usePalette();
  const { tx, title, band = 'none', back, left, center, right, below, hang = 0 } = props;
  const ink = props.ink ?? (band === 'none' ? palette.ink : palette.onNavy);
  const router = useRouter();
  const { top } = useSafeAreaInsets();
  const themed = props.appColors?.curvedViewGradient as Gradient | undefined;
  const inFront = useInFront();

  return (
    <View style={[styles.header, { paddingTop: top + insets[band] }]}>
      {inFront && (
        <AppStatusBar style={band !== 'none' || ink === colors.onNavy ? 'light' : 'dark'} />
      )}
      <Ground band={band} color={props.ground ?? themed} hang={hang} />
      <View style={styles.row}>
        {back !== false && (
          <IconButton
            icon={props.icon ?? (palette === tones.market ? 'chevronLeft' : 'arrowLeft')}
            size={27}
            color={ink}
            label="Back"
            onPress={back ?? router.back}
          />
        )}
        {left}
        {center ? (
          <View
            style={[
              styles.center,
              back === false && { paddingLeft: space.s },
              !right && { paddingRight: space.s },
            ]}
          >
            {center}
          </View>
        ) : tx || title ? (
          <Text
            tx={tx}
            preset="heading"
            color={ink}
            numberOfLines={2}
            role="heading"
            style={styles.title}
          >
            {title}
          </Text>
        ) : (
          <View style={styles.title} />
        )}
        {right ?? (back !== false && !left && !center && <View style={styles.balance} />)}
      </View>
      {below && <View style={styles.below}>{below}</View>}
    </View>
  );
}

function Ground({
  band,
  color,
  hang,
}: Pick<HeaderProps, 'band' | 'hang'> & { color?: HeaderProps['ground'] }) {
  // A browser looks up a gradient by its id in the whole page, covered screens included, so the id must be unique.
  const shade = useId();
  const beside = useBeside();
  const edges = { bottom: hang, left: -beside, right: -beside };
  const place = [styles.ground, edges, band !== 'arc' && styles.corners];
  if (band === 'none') return null;
  if (typeof color === 'string') return <View style={[place, { backgroundColor: color }]} />;
  const [from, to] = typeof color === 'object' ? color : headerGradient;
  if (band !== 'arc') return <DarkGround colors={[from, to]} style={place} />;
  return (
    <View style={place} aria-hidden>
      <Svg width="100%" height="100%" viewBox="0 0 100 100" preserveAspectRatio="none">
        <Defs>
          <Shade id={shade} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0.1" stopColor={from} />
            <Stop offset="1" stopColor={to} />
          </Shade>
        </Defs>
        <Path d="M0 0H100V93Q50 107 0 93Z" fill={`url(#${shade})`} />
      </Svg>
      <View style={styles.facets}>
        <Facets />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: space.s, paddingBottom: space.s, gap: space.xs },
  ground: { position: 'absolute', top: 0 },
  // Ends above the curve of the arc.
  facets: { ...StyleSheet.absoluteFill, bottom: '8%', overflow: 'hidden' },
  corners: { borderBottomLeftRadius: radius.l, borderBottomRightRadius: radius.l },
  row: { minHeight: touch, flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, fontSize: 20, lineHeight: 26, textAlign: 'center' },
  center: { flex: 1, minWidth: 0 },
  balance: { width: touch },
  below: { ...column, gap: space.xs },
});

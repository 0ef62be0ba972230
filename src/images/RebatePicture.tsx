import Svg, { Circle, G, Path, Rect } from 'react-native-svg';

import { paints } from './paints';
import { type Size, Sparks } from './pieces';

const { navy, slate, blue, sky, mist, white, sun } = paints;

/** A phone under two arches, with a voucher. */
export const RebatePicture = (size: Size) => (
  <Svg {...size} viewBox="0 0 320 200" fill="none" aria-hidden>
    <Circle cx={160} cy={100} r={94} fill={mist} />
    <Path
      d="M66 92a130 130 0 0 1 188 0M96 116a88 88 0 0 1 128 0"
      stroke={sky}
      strokeWidth={12}
      strokeLinecap="round"
    />
    <Rect x={124} y={64} width={72} height={122} rx={14} fill={slate} />
    <Rect x={131} y={72} width={58} height={106} rx={8} fill={blue} />
    <Path
      d="M160 150c-22-14-32-26-32-38 0-18 24-22 32-6 8-16 32-12 32 6 0 12-10 24-32 38z"
      transform="translate(48 41) scale(.7)"
      fill={white}
    />
    <G transform="rotate(10 230 150)">
      <Path
        d="M188 126h88a6 6 0 0 1 6 6v10a8 8 0 0 0 0 16v10a6 6 0 0 1-6 6h-88a6 6 0 0 1-6-6v-10a8 8 0 0 0 0-16v-10a6 6 0 0 1 6-6z"
        fill={sun}
      />
      <Path d="M252 134v32" stroke={white} strokeWidth={4} strokeDasharray="6 6" />
      <Path d="M200 144h36M200 158h22" stroke={navy} strokeWidth={6} strokeLinecap="round" />
    </G>
    <Sparks
      color={sun}
      at={[
        [58, 142, 1.3],
        [262, 74, 1.5],
      ]}
    />
  </Svg>
);

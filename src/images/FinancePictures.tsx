import Svg, { Circle, G, Path, Rect } from 'react-native-svg';

import { kestrel } from './Brand';
import { paints } from './paints';
import { Coin, type Size, Sparks } from './pieces';

const { navy, slate, blue, sky, mist, white, sun } = paints;

/** A credit card that earns rewards. */
export const RewardsPicture = (size: Size) => (
  <Svg {...size} viewBox="0 0 320 200" fill="none" aria-hidden>
    <Circle cx={160} cy={100} r={94} fill={mist} />
    <G transform="rotate(-8 160 108)">
      <Rect x={72} y={56} width={176} height={110} rx={14} fill={slate} />
      <Rect x={90} y={82} width={30} height={22} rx={5} fill={sun} />
      <Path
        d="M92 126h70M92 142h42"
        stroke={sky}
        strokeWidth={7}
        strokeLinecap="round"
        opacity={0.8}
      />
      <Path d={kestrel} transform="translate(204 68) scale(.3)" fill={white} />
    </G>
    <Coin x={232} y={150} size={1.1} />
    <Coin x={268} y={110} size={0.7} />
    <Coin x={60} y={60} size={0.8} />
    <Sparks
      color={sun}
      at={[
        [76, 158, 1.2],
        [246, 40, 1.4],
      ]}
    />
  </Svg>
);

/** The bank's mark for what is done, or fulfilled. */
export const FinanceSuccess = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 96 96" fill="none" aria-hidden>
    <Circle cx={48} cy={48} r={48} fill={mist} />
    <Circle cx={48} cy={48} r={36} fill={blue} />
    <Path
      d="M32 49l11 11 21-23"
      stroke={white}
      strokeWidth={8}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

/** A short form and a voucher. */
export const VoucherPicture = (size: Size) => (
  <Svg {...size} viewBox="0 0 320 200" fill="none" aria-hidden>
    <Circle cx={160} cy={100} r={94} fill={mist} />
    <Rect x={84} y={28} width={112} height={146} rx={12} fill={blue} />
    <Rect x={94} y={42} width={92} height={122} rx={6} fill={white} />
    <Rect x={118} y={18} width={44} height={24} rx={8} fill={navy} />
    <Path
      d="M106 66l6 6 10-12M106 94l6 6 10-12M106 122l6 6 10-12"
      stroke={blue}
      strokeWidth={5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Path d="M134 68h40M134 96h40M134 124h24" stroke={sky} strokeWidth={7} strokeLinecap="round" />
    <G transform="rotate(-10 216 134)">
      <Path
        d="M160 108h112a6 6 0 0 1 6 6v12a9 9 0 0 0 0 18v12a6 6 0 0 1-6 6H160a6 6 0 0 1-6-6v-12a9 9 0 0 0 0-18v-12a6 6 0 0 1 6-6z"
        fill={sun}
      />
      <Path d="M238 116v38" stroke={white} strokeWidth={4} strokeDasharray="6 6" />
      <Path d={kestrel} transform="translate(178 117) scale(.36)" fill={white} />
    </G>
    <Sparks
      color={sun}
      at={[
        [62, 74, 1.3],
        [252, 60, 1.5],
      ]}
    />
  </Svg>
);

import Svg, { Circle, Path, Rect } from 'react-native-svg';

import { kestrel } from './Brand';
import { paints } from './paints';
import { Coin, type Size, Sparks } from './pieces';

const { navy, slate, blue, mist, white, sun } = paints;

/** The logo of the points programme: a video and a coin. */
export const ZunoLogo = ({ size = 48 }: { size?: number }) => (
  <Svg width={size} height={size} viewBox="0 0 96 96" fill="none" aria-hidden>
    <Circle cx={48} cy={48} r={48} fill={slate} />
    <Rect x={18} y={26} width={60} height={42} rx={8} fill={white} />
    <Path d="M41 37v20l17-10z" fill={blue} />
    <Coin x={71} y={67} size={0.55} />
  </Svg>
);

/** A television with a play button, and coins. */
export const WatchPicture = (size: Size) => (
  <Svg {...size} viewBox="0 0 320 260" fill="none" aria-hidden>
    <Circle cx={160} cy={130} r={124} fill={mist} />
    <Path d="M120 46l40 34 40-34" stroke={navy} strokeWidth={8} strokeLinecap="round" />
    <Rect x={66} y={78} width={188} height={122} rx={20} fill={slate} />
    <Rect x={78} y={90} width={164} height={98} rx={11} fill={blue} />
    <Path d={kestrel} transform="translate(92 102) scale(.7)" fill={white} />
    <Circle cx={160} cy={139} r={29} fill={white} />
    <Path d="M151 124v30l25-15z" fill={blue} />
    <Path d="M104 200l-8 20M216 200l8 20" stroke={navy} strokeWidth={8} strokeLinecap="round" />
    <Coin x={246} y={194} size={1.2} />
    <Coin x={206} y={216} size={0.8} />
    <Sparks
      color={sun}
      at={[
        [50, 98, 1.3],
        [268, 76, 1.5],
        [64, 196, 0.9],
      ]}
    />
  </Svg>
);

/** The mark for what is not halal. */
export const NonHalalMark = ({
  size = 28,
  color = '#C93838',
}: {
  size?: number;
  color?: string;
}) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" fill="none" role="img" aria-label="Non-halal">
    <Circle cx={12} cy={12} r={11} fill={white} stroke={color} strokeWidth={2} />
    <Path
      d="M9 7.5v9M15 7.5v9M9 12h6M4.5 19.5l15-15"
      stroke={color}
      strokeWidth={2}
      strokeLinecap="round"
    />
  </Svg>
);

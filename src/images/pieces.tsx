import { Circle, G, Path, Rect } from 'react-native-svg';

import { type IconName, icons } from './icons';
import { paints } from './paints';

export interface Size {
  width: number;
  height: number;
}

/** An empty phone, 136 × 272, with room on its screen for a picture. */
export const Phone = () => (
  <>
    <Rect x={92} y={44} width={136} height={272} rx={28} fill={paints.white} />
    <Rect x={100} y={52} width={120} height={256} rx={21} fill={paints.slate} />
    <Rect x={142} y={61} width={36} height={8} rx={4} fill={paints.white} />
  </>
);

/** A coin with a star, 48 wide at the size 1, centred on the point. */
export const Coin = ({ x, y, size }: { x: number; y: number; size: number }) => (
  <G transform={`translate(${x} ${y}) scale(${size})`}>
    <Circle r={24} fill={paints.sun} />
    <Circle r={18} stroke={paints.white} strokeWidth={2.5} />
    <Path
      d="M0-11l3.3 6.7 7.4 1-5.3 5.2 1.2 7.3L0 5.8l-6.6 3.4 1.2-7.3-5.3-5.2 7.4-1z"
      fill={paints.white}
    />
  </G>
);

interface SparksProps {
  at: readonly (readonly [x: number, y: number, size: number])[];
  color?: string;
}

export const Sparks = ({ at, color = paints.white }: SparksProps) =>
  at.map(([x, y, size]) => (
    <Path
      key={x}
      d="M0-10c1 7 3 9 10 10-7 1-9 3-10 10-1-7-3-9-10-10 7-1 9-3 10-10z"
      transform={`translate(${x} ${y}) scale(${size})`}
      fill={color}
    />
  ));

/** A line icon, centred on the origin. */
export const Glyph = ({ icon, color = paints.white }: { icon: IconName; color?: string }) => (
  <Path
    d={icons[icon]}
    transform="translate(-22 -22) scale(1.85)"
    stroke={color}
    strokeWidth={1.7}
    strokeLinecap="round"
    strokeLinejoin="round"
  />
);

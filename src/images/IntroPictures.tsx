import type { ComponentType, ReactNode } from 'react';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';

import { kestrel } from './Brand';
import { type IconName, icons } from './icons';
import { paints } from './paints';
import { Glyph, Phone, type Size, Sparks } from './pieces';

const { navy, slate, blue, sky, mist, white, sun } = paints;

/** Draws the picture of a slide on a round, soft light. */
const Scene = ({ width, height, children }: Size & { children: ReactNode }) => (
  <Svg width={width} height={height} viewBox="0 0 320 360" fill="none" aria-hidden>
    <Circle cx={160} cy={180} r={156} fill={sky} fillOpacity={0.08} />
    <Circle cx={160} cy={180} r={118} fill={sky} fillOpacity={0.12} />
    {children}
  </Svg>
);

/** A kestrel and the sun. */
const WelcomeBack = (size: Size) => (
  <Scene {...size}>
    <Phone />
    <Path d="M116 240a44 44 0 0 1 88 0z" fill={sun} />
    <Path d="M100 240c36-18 84-18 120 0v47a21 21 0 0 1-21 21h-78a21 21 0 0 1-21-21z" fill={blue} />
    <Path d={kestrel} transform="translate(110 88) scale(2.1)" fill={white} />
    <Path
      d="M66 142 46 130M60 180H36M66 218l-20 12M254 142l20-12M260 180h24M254 218l20 12"
      stroke={sun}
      strokeWidth={8}
      strokeLinecap="round"
    />
  </Scene>
);

const services: readonly (readonly [IconName, x: number, y: number, ground: string])[] = [
  ['cart', 66, 96, sun],
  ['play', 258, 112, blue],
  ['wallet', 50, 222, blue],
  ['gift', 262, 244, sun],
];

/** Services around a phone. */
const OnePlace = (size: Size) => (
  <Scene {...size}>
    <Phone />
    <Path d={kestrel} transform="translate(136 82)" fill={white} />
    {[0, 1, 2, 3, 4, 5].map((tile) => (
      <Rect
        key={tile}
        x={114 + (tile % 2) * 48}
        y={142 + Math.floor(tile / 2) * 50}
        width={44}
        height={42}
        rx={12}
        fill={tile === 0 || tile === 3 ? sky : mist}
        fillOpacity={tile === 0 || tile === 3 ? 1 : 0.2}
      />
    ))}
    {services.map(([icon, x, y, ground]) => (
      <G key={icon} transform={`translate(${x} ${y})`}>
        <Circle r={36} fill={ground} />
        <Glyph icon={icon} color={ground === sun ? navy : white} />
      </G>
    ))}
  </Scene>
);

/** A SIM card with full signal. */
const YourLine = (size: Size) => (
  <Scene {...size}>
    <G transform="rotate(-8 160 180)">
      <Path
        d="M96 72h76a18 18 0 0 1 13 5l39 39a18 18 0 0 1 5 13v135a24 24 0 0 1-24 24H96a24 24 0 0 1-24-24V96a24 24 0 0 1 24-24z"
        fill={white}
      />
      <Path d={kestrel} transform="translate(92 88) scale(1.2)" fill={blue} />
      <Rect x={98} y={164} width={104} height={92} rx={18} fill={sun} />
      <Path d="M98 194h32v32H98M202 194h-32v32h32M150 164v92" stroke={white} strokeWidth={6} />
    </G>
    <Circle cx={242} cy={264} r={50} fill={blue} />
    <Path
      d="M218 280v-6M234 280v-16M250 280v-27M266 280v-38"
      stroke={white}
      strokeWidth={9}
      strokeLinecap="round"
    />
    <Path
      d="M224 66a44 44 0 0 1 32 40M232 34a76 76 0 0 1 56 70"
      stroke={sky}
      strokeWidth={8}
      strokeLinecap="round"
    />
  </Scene>
);

/** A full bag with a price tag on its handle. */
const BestDeals = (size: Size) => (
  <Scene {...size}>
    <Path d="M116 152v-40a44 44 0 0 1 88 0v40" stroke={white} strokeWidth={10} />
    <Path
      d="M84 128h152a16 16 0 0 1 16 15l12 142a24 24 0 0 1-24 27H80a24 24 0 0 1-24-27l12-142a16 16 0 0 1 16-15z"
      fill={blue}
    />
    <Path d={kestrel} transform="translate(102 188) scale(2.4)" fill={white} />
    <G transform="translate(209 112) rotate(-30)">
      <Path
        d="M0-10 22 12a14 14 0 0 1 4 10v58a14 14 0 0 1-14 14h-24a14 14 0 0 1-14-14V22a14 14 0 0 1 4-10z"
        fill={sun}
      />
      <Circle cy={14} r={6} fill={navy} />
    </G>
    <Sparks
      at={[
        [60, 90, 1.6],
        [256, 66, 1.1],
      ]}
    />
  </Scene>
);

/** A video and coins. */
const EarnByWatching = (size: Size) => (
  <Scene {...size}>
    <Rect x={22} y={88} width={276} height={176} rx={28} fill={white} />
    <Rect x={32} y={98} width={256} height={156} rx={20} fill={slate} />
    <Circle cx={160} cy={166} r={40} fill={blue} />
    <Path
      d="M150 148v36l30-18z"
      fill={white}
      stroke={white}
      strokeWidth={6}
      strokeLinejoin="round"
    />
    <Path d="M54 234h212" stroke={sky} strokeOpacity={0.4} strokeWidth={7} strokeLinecap="round" />
    <Path d="M54 234h110" stroke={sun} strokeWidth={7} strokeLinecap="round" />
    {[
      [240, 270, 44],
      [70, 86, 28],
      [166, 300, 24],
    ].map(([x = 0, y = 0, r = 0]) => (
      <G key={x} transform={`translate(${x} ${y}) scale(${r / 24})`}>
        <Circle r={24} fill={sun} />
        <Circle r={18} stroke={white} strokeOpacity={0.6} strokeWidth={2} />
        <Path d={icons.star} transform="translate(-12 -12)" fill={white} />
      </G>
    ))}
  </Scene>
);

/** A rocket above the horizon. */
const ThingsToCome = (size: Size) => (
  <Scene {...size}>
    <Path d="M33 270q127-48 254 0a156 156 0 0 1-254 0z" fill={blue} />
    <G transform="translate(166 150) rotate(24) scale(1.2)">
      <Path d="M-17 44h34c0 24-9 40-17 54-8-14-17-30-17-54z" fill={sun} />
      <Path d="M-30-6c-22 12-28 32-24 56l28-14zM30-6c22 12 28 32 24 56L26 36z" fill={sky} />
      <Path
        d="M0-92c34 28 44 76 28 130a10 10 0 0 1-10 8h-36a10 10 0 0 1-10-8c-16-54-6-102 28-130z"
        fill={white}
      />
      <Circle cy={-18} r={15} fill={blue} stroke={sky} strokeWidth={6} />
    </G>
    <Sparks
      at={[
        [66, 118, 1.6],
        [108, 58, 1],
        [264, 190, 1.2],
        [48, 206, 0.8],
      ]}
    />
  </Scene>
);

export const introPictures: Record<'s1' | 's2' | 's3' | 's4' | 's5' | 's6', ComponentType<Size>> = {
  s1: WelcomeBack,
  s2: OnePlace,
  s3: YourLine,
  s4: BestDeals,
  s5: EarnByWatching,
  s6: ThingsToCome,
};

import type { ReactNode } from 'react';
import Svg, { Circle, Ellipse, G, Path, Rect, type SvgProps } from 'react-native-svg';

import { kestrel } from './Brand';
import { paints } from './paints';
import { type Size, Sparks } from './pieces';

const { navy, slate, blue, sky, mist, white, sun } = paints;

const Disc = () => <Circle cx={310} cy={260} r={250} fill="#555" />;

/** A telescope. */
export const NoContentIllustration = (props: SvgProps) => (
  <Svg viewBox="0 0 620 520" fill="none" aria-hidden {...props}>
    <Disc />
    <Path
      d="M300 300 214 482M316 300l90 182"
      stroke="#999"
      strokeWidth={18}
      strokeLinecap="round"
    />
    <G transform="translate(92 348) rotate(-18)">
      <Path d="M110-34 262-50V50L110 34z" fill="#e0e0e0" />
      <Path d="M262-60 492-86V86L262 60z" fill="#949494" />
      <Path d="M0-22h110v44H0z" fill="#494949" />
      <Ellipse rx={11} ry={26} fill="#494949" stroke="#e0e0e0" strokeWidth={5} />
      <Ellipse cx={492} rx={32} ry={86} fill="#ccc" />
      <Ellipse cx={496} rx={22} ry={68} fill="#f9f9f9" />
    </G>
  </Svg>
);

/** An empty mailbox. */
export const EmptyInboxIllustration = (props: SvgProps) => (
  <Svg viewBox="0 0 620 520" fill="none" aria-hidden {...props}>
    <Disc />
    <Path d="M288 330h44v180h-44z" fill="#999" />
    <Path d="M190 150h210a80 80 0 0 1 80 80v110H190z" fill="#949494" />
    <Path d="M190 150a80 80 0 0 1 80 80v110H110V230a80 80 0 0 1 80-80z" fill="#e0e0e0" />
    <Path d="M190 182a50 50 0 0 1 50 50v78H140v-78a50 50 0 0 1 50-50z" fill="#494949" />
    <Path d="M110 340h160l-24 40H92z" fill="#ccc" />
    <Path d="M400 236V116h62v40h-40v80z" fill="#f9f9f9" />
  </Svg>
);

const FlyAway = () => (
  <>
    <Path
      d="M40 440c160 70 330 20 330-110-2-92-142-92-138 4 6 112 236 54 306-190"
      stroke="#d4d4d4"
      strokeWidth={8}
      strokeLinecap="round"
      strokeDasharray="20 22"
    />
    <G transform="translate(556 96) rotate(32)" stroke="#1a1a1a" strokeWidth={5}>
      <Path
        d="M-4-4c-14-32-52-40-50-16 2 18 28 26 50 16zM4-4c14-32 52-40 50-16-2 18-28 26-50 16z"
        fill={white}
      />
      <Ellipse cy={6} rx={11} ry={20} fill="#1a1a1a" />
      <Circle cy={-18} r={8} fill="#1a1a1a" />
    </G>
  </>
);

/** The trail of a fly that has flown away. */
export const EmptyListIllustration = (props: SvgProps) => (
  <Svg viewBox="0 0 620 520" fill="none" aria-hidden {...props}>
    <FlyAway />
  </Svg>
);

export const EmptyListIllustrationDark = (props: SvgProps) => (
  <Svg viewBox="0 0 620 520" fill="none" aria-hidden {...props}>
    <Disc />
    <FlyAway />
  </Svg>
);

/** Draws a picture on a pale disc, which suits light and dark pages. */
const Scene = ({ width, height, children }: Size & { children: ReactNode }) => (
  <Svg width={width} height={height} viewBox="0 0 320 260" fill="none" aria-hidden>
    <Circle cx={160} cy={130} r={124} fill={mist} />
    {children}
  </Svg>
);

/** A bell under the moon. */
export const NoNotifications = (size: Size) => (
  <Scene {...size}>
    <Path d="M138 196a22 22 0 0 0 44 0z" fill={sun} />
    <Circle cx={160} cy={60} r={11} fill={slate} />
    <Path
      d="M160 62c-40 0-60 28-60 64 0 34-10 46-19 56a8 8 0 0 0 6 14h146a8 8 0 0 0 6-14c-9-10-19-22-19-56 0-36-20-64-60-64z"
      fill={blue}
    />
    <Path
      d="M124 134q9 9 18 0M178 134q9 9 18 0M152 154q8 7 16 0"
      stroke={white}
      strokeWidth={5}
      strokeLinecap="round"
    />
    <Path d="M250 40a30 30 0 1 0 26 44 26 26 0 0 1-26-44z" fill={sun} />
    <Sparks
      color={sky}
      at={[
        [56, 78, 1.4],
        [84, 46, 0.9],
        [270, 146, 1.1],
      ]}
    />
  </Scene>
);

/** An empty receipt beside a clock. */
export const NoActivity = (size: Size) => (
  <Scene {...size}>
    <Path
      d="M108 42h104a14 14 0 0 1 14 14v160l-22-14-22 14-22-14-22 14-22-14-22 14V56a14 14 0 0 1 14-14z"
      fill={white}
    />
    <Path
      d="M118 78h52M118 106h84M118 134h40"
      stroke={sky}
      strokeWidth={10}
      strokeLinecap="round"
    />
    <Circle cx={226} cy={172} r={42} fill={blue} />
    <Path
      d="M226 148v24l16 12"
      stroke={white}
      strokeWidth={8}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Sparks
      color={sun}
      at={[
        [66, 92, 1.5],
        [258, 88, 1.1],
      ]}
    />
  </Scene>
);

/** The outline of a SIM card. */
export const NoLines = (size: Size) => (
  <Scene {...size}>
    <Path
      d="M112 38h66a16 16 0 0 1 11 5l30 30a16 16 0 0 1 5 11v118a18 18 0 0 1-18 18h-94a18 18 0 0 1-18-18V56a18 18 0 0 1 18-18z"
      fill={white}
      stroke={sky}
      strokeWidth={6}
      strokeDasharray="14 12"
      strokeLinecap="round"
    />
    <Rect x={120} y={118} width={78} height={70} rx={14} fill={sun} />
    <Path d="M120 141h24v24h-24M198 141h-24v24h24M159 118v70" stroke={white} strokeWidth={5} />
    <Circle cx={226} cy={192} r={38} fill={blue} />
    <Path d="M226 176v32M210 192h32" stroke={white} strokeWidth={9} strokeLinecap="round" />
  </Scene>
);

/** An active SIM card. */
export const LiveSim = (size: Size) => (
  <Scene {...size}>
    <Path
      d="M112 46h66a16 16 0 0 1 11 5l30 30a16 16 0 0 1 5 11v118a18 18 0 0 1-18 18h-94a18 18 0 0 1-18-18V64a18 18 0 0 1 18-18z"
      fill={blue}
    />
    <Rect x={120} y={126} width={78} height={70} rx={14} fill={sun} />
    <Path d="M120 149h24v24h-24M198 149h-24v24h24M159 126v70" stroke={white} strokeWidth={5} />
    <Path
      d="M238 112a52 52 0 0 0-22-66M258 124a78 78 0 0 0-30-102"
      stroke={sky}
      strokeWidth={10}
      strokeLinecap="round"
    />
    <Sparks
      color={sun}
      at={[
        [62, 92, 1.5],
        [74, 186, 1],
        [252, 186, 1.3],
      ]}
    />
  </Scene>
);

/** A payment card and an empty place for another one. */
export const NoCards = (size: Size) => (
  <Scene {...size}>
    <Rect
      x={64}
      y={62}
      width={176}
      height={112}
      rx={18}
      fill={sky}
      transform="rotate(-9 152 118)"
    />
    <Rect x={72} y={84} width={180} height={114} rx={18} fill={blue} />
    <Path d="M72 112h180v24H72z" fill={slate} />
    <Rect x={90} y={154} width={38} height={26} rx={7} fill={sun} />
    <Path d="M146 167h40" stroke={white} strokeWidth={9} strokeLinecap="round" />
    <Circle cx={242} cy={194} r={36} fill={sun} />
    <Path d="M242 178v32M226 194h32" stroke={white} strokeWidth={9} strokeLinecap="round" />
    <Sparks
      color={sun}
      at={[
        [58, 196, 1.2],
        [262, 70, 1.3],
      ]}
    />
  </Scene>
);

/** An identity card and a shield. */
export const VerifyPicture = (size: Size) => (
  <Scene {...size}>
    <Rect x={52} y={62} width={190} height={124} rx={18} fill={blue} />
    <Circle cx={98} cy={110} r={17} fill={white} />
    <Path d="M68 160c3-19 16-27 30-27s27 8 30 27z" fill={white} />
    <Path
      d="M148 102h70M148 126h70M148 150h34"
      stroke={sky}
      strokeWidth={10}
      strokeLinecap="round"
    />
    <Path
      d="M232 126l40 15v30c0 26-16 43-40 53-24-10-40-27-40-53v-30z"
      fill={sun}
      stroke={mist}
      strokeWidth={8}
      strokeLinejoin="round"
    />
    <Path
      d="M216 174l12 12 22-24"
      stroke={white}
      strokeWidth={9}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Sparks
      color={sun}
      at={[
        [70, 214, 1.2],
        [262, 82, 1.3],
      ]}
    />
  </Scene>
);

/** A face in the frame of a camera. */
export const FacePicture = (size: Size) => (
  <Scene {...size}>
    <Path d="M112 214c4-30 24-44 48-44s44 14 48 44a124 124 0 0 1-96 0z" fill={blue} />
    <Path d="M148 152h24v30a12 12 0 0 1-24 0z" fill="#E3A577" />
    <Circle cx={160} cy={118} r={42} fill="#F0B990" />
    <Path
      d="M118 116c-4-34 14-54 42-54s46 20 42 54c-8-8-12-16-14-26-18 10-42 12-56 6-2 8-8 14-14 20z"
      fill={navy}
    />
    <Path
      d="M146 118v4M174 118v4M148 136q12 9 24 0"
      stroke={navy}
      strokeWidth={5}
      strokeLinecap="round"
    />
    <Path
      d="M84 82V58a14 14 0 0 1 14-14h24M198 44h24a14 14 0 0 1 14 14v24M236 162v24a14 14 0 0 1-14 14h-8M106 200h-8a14 14 0 0 1-14-14v-24"
      stroke={sun}
      strokeWidth={10}
      strokeLinecap="round"
    />
  </Scene>
);

/** A cloud with its plug pulled out. */
export const Offline = (size: Size) => (
  <Scene {...size}>
    <Path d="M102 140a40 40 0 0 1-4-80 56 56 0 0 1 106-8 45 45 0 0 1 14 88z" fill={blue} />
    <Path
      d="M132 92q9 9 18 0M172 92q9 9 18 0M152 116q9-8 18 0"
      stroke={white}
      strokeWidth={5}
      strokeLinecap="round"
    />
    <Path d="M160 140v22M160 246v-18" stroke={slate} strokeWidth={8} />
    <Path d="M138 160h44v8a14 14 0 0 1-14 14h-16a14 14 0 0 1-14-14z" fill={slate} />
    <Path d="M152 182v10M168 182v10" stroke={slate} strokeWidth={6} strokeLinecap="round" />
    <Path d="M138 232h44v-8a14 14 0 0 0-14-14h-16a14 14 0 0 0-14 14z" fill={slate} />
    <Path
      d="M112 186l12 6M108 206h14M208 186l-12 6M212 206h-14"
      stroke={sun}
      strokeWidth={7}
      strokeLinecap="round"
    />
  </Scene>
);

/** Two friends with a present. */
export const FriendsPicture = (size: Size) => (
  <Scene {...size}>
    <Path d="M48 218c2-40 20-62 48-62s46 22 48 62z" fill={blue} />
    <Circle cx={96} cy={116} r={28} fill="#F0B990" />
    <Path
      d="M66 122c-8-30 8-50 32-48 22 2 32 18 28 36-22 2-34-4-42-14-2 10-8 18-18 26z"
      fill={navy}
    />
    <Path d="M176 218c2-40 20-62 48-62s46 22 48 62z" fill={slate} />
    <Circle cx={224} cy={116} r={28} fill="#E3A577" />
    <Path
      d="M196 118c-6-30 8-46 28-46s34 16 28 46c-6-6-10-12-12-20-12 6-24 6-34 2-2 8-4 12-10 18z"
      fill={navy}
    />
    <Rect x={126} y={168} width={68} height={54} rx={8} fill={sun} />
    <Rect x={118} y={154} width={84} height={22} rx={7} fill={sun} stroke={mist} strokeWidth={4} />
    <Path d="M160 156v66" stroke={white} strokeWidth={12} />
    <Path
      d="M160 152c-8-22-34-22-30-6 2 8 18 8 30 6zM160 152c8-22 34-22 30-6-2 8-18 8-30 6z"
      stroke={white}
      strokeWidth={7}
      strokeLinejoin="round"
    />
    <Sparks
      color={sun}
      at={[
        [160, 62, 1.6],
        [140, 92, 0.9],
        [184, 88, 1.1],
      ]}
    />
  </Scene>
);

const Phone = ({ x }: { x: number }) => (
  <>
    <Rect x={x} y={22} width={116} height={214} rx={24} fill={slate} />
    <Rect x={x + 8} y={30} width={100} height={198} rx={17} fill={white} />
  </>
);

/** A person in front of a phone that is as tall as a door. */
export const SignInPicture = (size: Size) => (
  <Scene {...size}>
    <Phone x={148} />
    <Path d={kestrel} transform="translate(176 46) scale(1.25)" fill={blue} />
    <Path d="M179 131h54M179 155h54" stroke={mist} strokeWidth={14} strokeLinecap="round" />
    <Path d="M183 189h46" stroke={sun} strokeWidth={22} strokeLinecap="round" />
    <Path d="M90 124h20v36H90z" fill="#E3A577" />
    <Circle cx={102} cy={114} r={25} fill="#F0B990" />
    <Path
      d="M80 134c-16-14-14-52 20-54 20-1 32 14 28 26-14 2-22-2-28-7 0 14-8 20-20 35z"
      fill={navy}
    />
    <Path
      d="M100 150c-27 0-42 18-42 46v6a124 124 0 0 0 84 50v-46l39-14a9 9 0 0 0-6-17l-38 12c-4-24-15-37-37-37z"
      fill={blue}
    />
  </Scene>
);

/** A phone behind a traffic cone. */
export const MaintenancePicture = (size: Size) => (
  <Scene {...size}>
    <Phone x={90} />
    <Circle cx={148} cy={98} r={20} stroke={blue} strokeWidth={15} />
    <Circle cx={148} cy={98} r={31} stroke={blue} strokeWidth={11} strokeDasharray="12.35 12" />
    <Path d="M118 160h40M118 184h26" stroke={mist} strokeWidth={12} strokeLinecap="round" />
    <Path
      d="M200 126h12l32 88h-76z"
      fill={sun}
      stroke={sun}
      strokeWidth={8}
      strokeLinejoin="round"
    />
    <Path d="M188 156h36l9 26h-54z" fill={white} />
    <Path d="M160 222h92" stroke={blue} strokeWidth={16} strokeLinecap="round" />
  </Scene>
);

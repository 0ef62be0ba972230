import Svg, { Circle, G, Rect } from 'react-native-svg';

import type { IconName } from './icons';
import { paints } from './paints';
import { Glyph, Sparks } from './pieces';

/** The picture at the top of a menu page: an icon on a card. */
export const MenuPicture = ({ icon }: { icon: IconName }) => (
  <Svg width="100%" height={180} viewBox="0 0 320 180" fill="none" aria-hidden>
    <Circle cx={160} cy={90} r={86} fill={paints.mist} />
    <Circle cx={64} cy={132} r={22} fill={paints.sky} />
    <Circle cx={262} cy={52} r={16} fill={paints.sun} />
    <Rect x={110} y={40} width={100} height={100} rx={28} fill={paints.blue} />
    <G transform="translate(160 90) scale(1.3)">
      <Glyph icon={icon} />
    </G>
    <Sparks
      color={paints.sun}
      at={[
        [92, 44, 1],
        [236, 126, 1.2],
      ]}
    />
  </Svg>
);

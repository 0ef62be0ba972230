import Svg, { Path } from 'react-native-svg';

import { colors } from '#/components/theme';
import { type IconName, icons } from '#/images/icons';

export interface IconProps {
  name: IconName;
  size?: number;
  color?: string;
  /** The width of the lines, on the icon's grid of 24 by 24. */
  pen?: number;
  /** Fills the shape, for a star or a heart that is set. */
  filled?: boolean;
}

/** An icon is decoration: the control around it carries the label. */
export function Icon({ name, size = 24, color = colors.ink, pen = 1.7, filled }: IconProps) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none" aria-hidden>
      <Path
        d={icons[name]}
        fill={filled ? color : undefined}
        stroke={color}
        strokeWidth={pen}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}

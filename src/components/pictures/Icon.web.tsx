import { colors } from '#/components/theme';
import { icons } from '#/images/icons';
import type { IconProps } from './Icon';

/** Draws the path without the SVG library, which is too slow for the many icons of a screen. */
export const Icon = ({ name, size = 24, color = colors.ink, pen = 1.7, filled }: IconProps) => (
  <svg
    width={size}
    height={size}
    viewBox="0 0 24 24"
    fill={filled ? color : 'none'}
    stroke={color}
    strokeWidth={pen}
    strokeLinecap="round"
    strokeLinejoin="round"
    style={style}
    aria-hidden
  >
    <path d={icons[name]} />
  </svg>
);

const style = { flexShrink: 0 };

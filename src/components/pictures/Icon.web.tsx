import { colors } from '#/components/theme';
import { icons } from '#/images/icons';
import type { IconProps } from './Icon';

/** Browsers draw the paths themselves; a screen has too many icons to send each through a library. */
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

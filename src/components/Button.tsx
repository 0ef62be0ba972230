import type { ReactNode } from 'react';
import {
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { Icon } from '#/components/pictures/Icon';
import { NotificationBadge } from '#/components/pictures/NotificationBadge';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import type { IconName } from '#/images/icons';
import { Pressable } from './Pressable';
import { Text } from './Text';
import { fonts, type Palette, radius, space, touch, usePalette } from './theme';

interface ButtonProps extends Omit<PressableProps, 'children' | 'style'> {
  tx?: TextKey;
  text?: string;
  preset?: Preset;
  icon?: IconName;
  /** A lower button with smaller letters, for rows and cards. */
  small?: boolean;
  style?: StyleProp<ViewStyle>;
  captionStyle?: StyleProp<TextStyle>;
}

export function Button(props: ButtonProps) {
  const {
    tx,
    text,
    preset = 'primary',
    icon,
    small,
    style,
    captionStyle,
    disabled,
    ...rest
  } = props;
  const palette = usePalette();
  const { ground, line, ink: name, faded } = faces[preset];
  // The caption of a disabled button stays readable.
  const ink = palette[disabled ? (faded ? 'inkSoft' : 'inkFaint') : name];
  const filling = (disabled && faded) || ground;
  const sign = icon && <Icon name={icon} size={small ? 18 : 20} color={ink} />;
  // Before the words, the arrow would point into them.
  const leadsOn = icon === 'arrowRight' || icon === 'chevronRight';
  return (
    <Pressable
      role="button"
      caption={tx ?? text}
      disabled={disabled}
      {...rest}
      style={({ pressed }) => [
        styles.button,
        small && styles.small,
        { backgroundColor: filling ? palette[filling] : 'transparent' },
        line && { borderWidth: 1, borderColor: palette[line] },
        pressed && styles.pressed,
        style,
      ]}
    >
      {!leadsOn && sign}
      <Text
        tx={tx}
        color={ink}
        numberOfLines={2}
        center
        style={[styles.caption, small && styles.smallCaption, captionStyle]}
      >
        {text}
      </Text>
      {leadsOn && sign}
    </Pressable>
  );
}

interface TouchableProps extends Omit<PressableProps, 'children' | 'style'> {
  /** Read by a screen reader in place of the texts inside. Icons and pictures need a label. */
  label?: string;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Anything else that can be tapped: a card, a row, an icon. */
export function Touchable({ label, style, disabled, children, ...props }: TouchableProps) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      {...props}
      style={({ pressed }) => [
        styles.touchable,
        style,
        pressed && styles.pressed,
        disabled && styles.disabled,
      ]}
    >
      {children}
    </Pressable>
  );
}

interface IconButtonProps extends Omit<TouchableProps, 'children' | 'label'> {
  /** What the button does, for a screen reader. */
  label: TextKey;
  /** Added to the label where a page has several such buttons: what this one acts on. */
  about?: string | number;
  icon: IconName;
  color?: string;
  size?: number;
  filled?: boolean;
  /** Shown in a dot at the corner of the icon. From 10 on the dot is empty. */
  count?: number | null;
  countColor?: string;
}

export const IconButton = (props: IconButtonProps) => {
  const { ink } = usePalette();
  const translate = useText();
  const {
    icon,
    color = ink,
    size,
    filled,
    count,
    countColor,
    label,
    about,
    style,
    ...rest
  } = props;
  const said = [[translate(label), about].filter(Boolean).join(' '), count].filter(Boolean);
  return (
    <Touchable {...rest} label={said.join(', ')} style={[styles.icon, style]}>
      <NotificationBadge
        name={icon}
        color={color}
        size={size}
        filled={filled}
        badgeCount={count}
        dotColor={countColor}
        most={9}
      />
    </Touchable>
  );
};

interface Face {
  ground?: keyof Palette;
  /** The background of a disabled button, if it differs. */
  faded?: keyof Palette;
  line?: keyof Palette;
  ink: keyof Palette;
}

const faces = {
  /** The main action of a screen. */
  primary: { ground: 'accent', faded: 'accentFaded', ink: 'onNavy' },
  /** The same on the pages of the sign-in and the account. */
  navy: { ground: 'navy', faded: 'line', ink: 'onNavy' },
  /** An alternative beside the main action. */
  secondary: { ground: 'surface', line: 'line', ink: 'ink' },
  soft: { ground: 'accentSoft', ink: 'accentInk' },
  danger: { ground: 'dangerSoft', ink: 'danger' },
  plain: { ink: 'accentInk' },
} satisfies Record<string, Face> as Record<Preset, Face>;
type Preset = 'primary' | 'navy' | 'secondary' | 'soft' | 'danger' | 'plain';

const styles = StyleSheet.create({
  button: {
    minHeight: 52,
    paddingHorizontal: space.xl,
    paddingVertical: space.s,
    borderRadius: radius.m,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
  },
  small: { minHeight: touch, paddingHorizontal: space.l },
  caption: { ...fonts.bold, fontSize: 16, flexShrink: 1 },
  smallCaption: { fontSize: 14 },
  touchable: { minHeight: touch },
  icon: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.7 },
  disabled: { opacity: 0.45 },
});

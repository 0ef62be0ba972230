import { isValidElement, type ReactNode } from 'react';
import { Platform, StyleSheet, Text as NativeText, type TextProps } from 'react-native';

import { useText } from '#/hooks/useText';
import { useTextScales } from '#/hooks/useTextScales';
import type { Values } from '#/i18n/i18n';
import type { TextKey } from '#/i18n/types';
import { pressedByKeys } from './Pressable';
import { colors, fonts, type Palette, usePalette } from './theme';

interface Props extends TextProps {
  /** The key of a translated text; `values` fill its placeholders. */
  tx?: TextKey;
  values?: Values;
  /** "figure" is for the main amount of a screen: a balance, a price. A long one gets smaller letters. */
  preset?: keyof typeof presets;
  color?: string;
  center?: boolean;
}

/** Draws every text of the app. Takes the key of a text, so that screens need not translate. */
export function Text({
  tx,
  values,
  preset = 'body',
  color,
  center,
  style,
  children,
  ...props
}: Props) {
  const translate = useText();
  const palette = usePalette();
  const scales = useTextScales();
  const ink = color ?? (palette === colors ? undefined : palette[inks[preset]]);
  const text = drawable(tx ? translate(tx, values) : children);
  // Colour alone doesn't mark a link for every user, so links are also underlined.
  const isLink = props.role === 'link';
  const look = [
    presets[preset],
    ink && { color: ink },
    center && styles.center,
    isLink && styles.link,
    style,
  ];

  if (preset === 'figure') {
    return (
      <Figure {...props} allowFontScaling={scales} style={look}>
        {text}
      </Figure>
    );
  }
  return (
    <NativeText allowFontScaling={scales} {...(isLink && pressedByKeys)} {...props} style={look}>
      {text}
    </NativeText>
  );
}

/**
 * Leaves out records, which React can't draw: a service may send one in place of a text. Keeps the amounts of a text in
 * one piece: "RM 12.50" doesn't break after "RM".
 */
const drawable = (content: ReactNode): ReactNode => {
  if (typeof content === 'string') return content.replace(/\bRM (?=[\d–-])/g, 'RM\u00a0');
  if (Array.isArray(content)) return content.map(drawable);
  return typeof content === 'object' && !isValidElement(content) ? undefined : content;
};

/** The length of the longest amount that fits at full size: "RM 12,345.00". */
const roomy = 12;

/** An amount with large ringgit. The unit, the sen and a note such as "(DA)" have two thirds of their size. */
function Figure({ children, style, ...props }: TextProps) {
  const { fontSize, lineHeight } = StyleSheet.flatten(style) as {
    fontSize: number;
    lineHeight: number;
  };
  const shown = [children].flat().join('');
  const size = shown.length > roomy ? (fontSize * roomy) / shown.length : fontSize;
  const small = {
    fontSize: Math.round((size * 2) / 3),
    // In a browser each part would make the line higher.
    ...(Platform.OS === 'web' && { lineHeight: 0 }),
  };
  const [, unit = '', whole = shown, rest = ''] =
    /^((?:RM|MYR)\s)?([–\-\d,]+)((?:\.\d+)?(?: \(\w+\))?)$/.exec(shown) ?? [];
  const part = (text: string): ReactNode => text && <NativeText style={small}>{text}</NativeText>;
  return (
    <NativeText
      numberOfLines={1}
      adjustsFontSizeToFit
      {...props}
      style={[style, { fontSize: size, lineHeight }]}
    >
      {part(unit)}
      {whole}
      {part(rest)}
    </NativeText>
  );
}

const presets = StyleSheet.create({
  figure: { ...fonts.bold, fontSize: 34, lineHeight: 40, color: colors.ink },
  display: { ...fonts.bold, fontSize: 30, lineHeight: 36, color: colors.ink },
  title: { ...fonts.bold, fontSize: 22, lineHeight: 28, color: colors.ink },
  heading: { ...fonts.bold, fontSize: 17, lineHeight: 23, color: colors.ink },
  body: { ...fonts.regular, fontSize: 15, lineHeight: 21, color: colors.ink },
  strong: { ...fonts.medium, fontSize: 15, lineHeight: 21, color: colors.ink },
  label: { ...fonts.medium, fontSize: 13, lineHeight: 18, color: colors.inkSoft },
  small: { ...fonts.regular, fontSize: 13, lineHeight: 18, color: colors.inkSoft },
  tiny: { ...fonts.medium, fontSize: 11, lineHeight: 14, color: colors.inkSoft },
});

const inks: Record<keyof typeof presets, keyof Palette> = {
  figure: 'ink',
  display: 'ink',
  title: 'ink',
  heading: 'ink',
  body: 'ink',
  strong: 'ink',
  label: 'inkSoft',
  small: 'inkSoft',
  tiny: 'inkSoft',
};

const styles = StyleSheet.create({
  center: { textAlign: 'center' },
  link: { textDecorationLine: 'underline' },
});

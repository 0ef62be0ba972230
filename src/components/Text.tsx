import { StyleSheet, Text as NativeText, type TextProps } from 'react-native';

import { useText } from '#/hooks/useText';
import type { Values } from '#/i18n/i18n';
import type { TextKey } from '#/i18n/types';
import { colors, fonts } from './theme';

interface Props extends TextProps {
  /** The key of a translated text; `values` fill its placeholders. */
  tx?: TextKey;
  values?: Values;
  preset?: keyof typeof presets;
  color?: string;
  center?: boolean;
}

/** The line dashboards are drawn for one size of type: once one has opened, texts keep theirs. */
let followsSystemSize = true;
export const keepTextSize = () => void (followsSystemSize = false);

/** Every text of the app. It takes the key of its text, so that a screen need not translate. */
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
  return (
    <NativeText
      allowFontScaling={followsSystemSize}
      {...props}
      style={[presets[preset], color && { color }, center && styles.center, style]}
    >
      {tx ? translate(tx, values) : children}
    </NativeText>
  );
}

const presets = StyleSheet.create({
  display: { ...fonts.bold, fontSize: 30, lineHeight: 36, color: colors.ink },
  title: { ...fonts.bold, fontSize: 22, lineHeight: 28, color: colors.ink },
  heading: { ...fonts.bold, fontSize: 17, lineHeight: 23, color: colors.ink },
  body: { ...fonts.regular, fontSize: 15, lineHeight: 21, color: colors.ink },
  strong: { ...fonts.medium, fontSize: 15, lineHeight: 21, color: colors.ink },
  label: { ...fonts.medium, fontSize: 13, lineHeight: 18, color: colors.inkSoft },
  small: { ...fonts.regular, fontSize: 13, lineHeight: 18, color: colors.inkSoft },
  tiny: { ...fonts.medium, fontSize: 11, lineHeight: 14, color: colors.inkSoft },
});

const styles = StyleSheet.create({ center: { textAlign: 'center' } });

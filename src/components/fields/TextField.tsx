import { type ReactNode, type Ref, type RefObject, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';

import { IconButton } from '#/components/Button';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { fonts, radius, space, touch, usePalette } from '#/components/theme';
import { useText } from '#/hooks/useText';
import { useTextScales } from '#/hooks/useTextScales';
import type { TextKey } from '#/i18n/types';
import type { IconName } from '#/images/icons';
import { FieldError } from './FieldError';
import { fieldStyles } from './fieldStyles';

export interface FieldProps extends Omit<TextInputProps, 'style'> {
  /** The title over the field, which also names it to a screen reader. */
  tx?: TextKey;
  title?: string;
  /** What is wrong with the text. Shown below the field. */
  error?: string;
  hint?: string;
  /** Marks the title with a red star. */
  required?: boolean;
  /** Draws a white box with round ends, for a search. */
  round?: boolean;
  /** Replaces the background, also while the user types. */
  ground?: string;
  icon?: IconName;
  /** In place of the icon. */
  left?: ReactNode;
  right?: ReactNode;
  /** Shown before the text, such as "RM" before an amount. */
  unit?: string;
  ref?: Ref<TextInput>;
  /** The field that the keyboard's "Next" moves to. */
  next?: RefObject<TextInput | null>;
}

export function TextField(props: FieldProps) {
  const { tx, title, required, round, error, hint, icon, left, right, unit, ...more } = props;
  const { next, ground, ...input } = more;
  const translate = useText();
  const colors = usePalette();
  const [focused, setFocused] = useState(false);
  const name = tx ? translate(tx) : title;
  const said = input['aria-label'] ?? name ?? input.placeholder;
  return (
    <View style={fieldStyles.field}>
      {!!name && (
        <Text preset="label">
          {name}
          {required && <Text color={colors.danger}> *</Text>}
        </Text>
      )}
      <View
        style={[
          fieldStyles.box,
          styles.box,
          { backgroundColor: round ? colors.surface : colors.field, borderColor: colors.edge },
          round && styles.round,
          focused && { borderColor: colors.accent, backgroundColor: colors.surface },
          ground ? { backgroundColor: ground } : undefined,
          error ? { borderColor: colors.danger, backgroundColor: colors.dangerSoft } : undefined,
          input.editable === false && styles.fixed,
        ]}
      >
        {left ?? (icon && <Icon name={icon} size={20} color={colors.inkSoft} />)}
        {unit && <Text preset="strong">{unit}</Text>}
        <TextInput
          allowFontScaling={useTextScales()}
          placeholderTextColor={colors.inkFaint}
          {...(next && {
            returnKeyType: 'next',
            submitBehavior: 'submit',
            onSubmitEditing: () => next.current?.focus(),
          })}
          {...input}
          aria-label={[said, error].filter(Boolean).join(', ')}
          onFocus={(event) => {
            setFocused(true);
            input.onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            input.onBlur?.(event);
          }}
          style={[styles.input, input.multiline && styles.lines, { color: colors.ink }]}
        />
        {right}
      </View>
      {error ? <FieldError text={error} /> : !!hint && <Text preset="small">{hint}</Text>}
    </View>
  );
}

/** A field for a password, with a button that shows the typed text. */
export function PasswordField(props: FieldProps) {
  const colors = usePalette();
  const [shown, setShown] = useState(false);
  return (
    <TextField
      autoCapitalize="none"
      autoCorrect={false}
      {...props}
      secureTextEntry={!shown}
      right={
        <IconButton
          icon="eye"
          size={20}
          color={shown ? colors.accent : colors.inkSoft}
          label={shown ? 'HidePassword' : 'ShowPassword'}
          onPress={() => setShown(!shown)}
        />
      }
    />
  );
}

/** A field for an e-mail address. */
export const EmailField = (props: FieldProps) => (
  <TextField
    inputMode="email"
    autoCapitalize="none"
    autoCorrect={false}
    autoComplete="email"
    {...props}
  />
);

const styles = StyleSheet.create({
  box: { paddingRight: space.s },
  round: { minHeight: touch, borderRadius: radius.pill },
  fixed: { opacity: 0.7 },
  input: {
    ...fonts.regular,
    flex: 1,
    minWidth: 0,
    minHeight: 42,
    fontSize: 16,
    // The box shows the focus. A browser ignores the width 0 with its own outline style, "auto".
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  lines: { paddingVertical: 14, textAlignVertical: 'top' },
});

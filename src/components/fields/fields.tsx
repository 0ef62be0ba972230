import { type ReactNode, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';

import { useText } from '#/hooks/useText';
import type { IconName } from '#/images/icons';
import type { TextKey } from '#/i18n/types';
import { formatNumber } from '#/utils/utilities';
import { IconButton } from '#/components/Button';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { colors, fonts, radius, space } from '#/components/theme';

export interface FieldProps extends Omit<TextInputProps, 'style'> {
  /** The title over the field, which also names it to a screen reader. */
  tx?: TextKey;
  title?: string;
  /** What is wrong with the text, said beside it. */
  error?: string;
  hint?: string;
  icon?: IconName;
  right?: ReactNode;
  /** Stands before the text, as "RM" does before an amount. */
  unit?: string;
}

export function TextField({ tx, title, error, hint, icon, right, unit, ...input }: FieldProps) {
  const translate = useText();
  const [focused, setFocused] = useState(false);
  const name = tx ? translate(tx) : title;
  return (
    <View style={styles.field}>
      {!!name && <Text preset="label">{name}</Text>}
      <View style={[styles.box, focused && styles.focused, error ? styles.wrong : undefined]}>
        {icon && <Icon name={icon} size={20} color={colors.inkSoft} />}
        {unit && <Text preset="strong">{unit}</Text>}
        <TextInput
          aria-label={name ?? input.placeholder}
          placeholderTextColor={colors.inkFaint}
          {...input}
          onFocus={(event) => {
            setFocused(true);
            input.onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            input.onBlur?.(event);
          }}
          style={styles.input}
        />
        {right}
      </View>
      {error ? (
        <Text preset="small" color={colors.danger} role="alert">
          {error}
        </Text>
      ) : (
        hint && <Text preset="small">{hint}</Text>
      )}
    </View>
  );
}

/** A password can be looked at while it is typed. */
export function PasswordField(props: FieldProps) {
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
          label={shown ? 'Hide password' : 'Show password'}
          onPress={() => setShown(!shown)}
        />
      }
    />
  );
}

interface PhoneFieldProps extends Omit<FieldProps, 'value' | 'onChangeText'> {
  /** Digits only, beginning with 60. */
  value: string;
  onChangeText: (digits: string) => void;
}

const groups = (digits: string) =>
  [digits.slice(0, 2), digits.slice(2, 5), digits.slice(5, 8), digits.slice(8, 12)]
    .filter(Boolean)
    .join(' ');

/** A mobile number as "60 123 456 7890"; a number typed as 012… gets its country code. */
export function PhoneField({ value, onChangeText, ...props }: PhoneFieldProps) {
  return (
    <TextField
      placeholder="60"
      keyboardType="phone-pad"
      autoComplete="tel"
      {...props}
      value={groups(value)}
      onChangeText={(text) => {
        const digits = text.replace(/\D/g, '');
        const own = digits.replace(/^(60?|0)/, '');
        onChangeText(own ? `60${own}`.slice(0, 12) : digits.replace(/^0/, '60'));
      }}
    />
  );
}

interface AmountFieldProps extends Omit<FieldProps, 'value' | 'onChangeText' | 'onChange'> {
  value: number;
  onChange: (amount: number) => void;
}

const largest = 99_999.99;

/** An amount in ringgit, typed from the cents up: 1, 2, 5, 0 gives 12.50. */
export function AmountField({ value, onChange, ...props }: AmountFieldProps) {
  const shown = value ? formatNumber(value.toFixed(2)) : '';
  return (
    <TextField
      unit="RM"
      placeholder="0.00"
      inputMode="numeric"
      {...props}
      value={shown}
      onChangeText={(text) => {
        const amount = Number(text.replace(/\D/g, '')) / 100;
        if (amount <= largest) onChange(amount);
      }}
    />
  );
}

const styles = StyleSheet.create({
  field: { gap: 6 },
  box: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingLeft: space.l,
    paddingRight: space.s,
    borderRadius: radius.m,
    borderWidth: 1.5,
    borderColor: 'transparent',
    backgroundColor: colors.field,
  },
  focused: { borderColor: colors.accent, backgroundColor: colors.surface },
  wrong: { borderColor: colors.danger },
  input: {
    ...fonts.regular,
    flex: 1,
    minWidth: 0,
    minHeight: 48,
    fontSize: 16,
    color: colors.ink,
    // The box shows the focus; a browser's own "auto" outline has a width whatever is said here.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});

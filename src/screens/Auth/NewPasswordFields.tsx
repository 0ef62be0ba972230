/*
 * Draws a title, the two entries of a new password and the list of rules. It keeps no text of its
 * own: both values come in from the caller, and each change goes back through `onPassword` or
 * `onRepeated`. Whether the entries match is decided by the caller too. The one thing held here is
 * the ref that links the first field to the second.
 */
import { type RefObject, useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';

import { PasswordField } from '#/components/fields/TextField';
import { Icon } from '#/components/pictures/Icon';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';

interface Props {
  title: string;
  /**
   * Keys for the new password and for its repetition, in that order.
   */
  placeholders: [TextKey, TextKey];
  password: string;
  onPassword: (text: string) => void;
  repeated: string;
  onRepeated: (text: string) => void;
  /**
   * The entries aren't compared here. While this is set, the second field shows the mismatch
   * error.
   */
  mismatch?: boolean;
  /** A ref to the first field, so that the field above can move the focus there. */
  first?: RefObject<TextInput | null>;
  /** Called when the user presses the keyboard's submit key in the second field. */
  onSubmit: () => void;
}

/**
 * Shown as plain text and not tested against `password`. Each text is also the React key of its
 * row, so two rules must not read the same.
 */
const rules = [
  'Minimum 8 characters',
  'An uppercase letter',
  'A lowercase letter',
  'A number',
  'A special character',
];

/** Two fields for a new password, and the rules that the password must follow. */
export function NewPasswordFields({ first, ...props }: Props) {
  const translate = useText();
  const second = useRef<TextInput>(null);
  return (
    <>
      <SectionTitle>{props.title}</SectionTitle>
      <PasswordField
        ref={first}
        next={second}
        icon="lock"
        placeholder={translate(props.placeholders[0])}
        value={props.password}
        onChangeText={props.onPassword}
        autoComplete="new-password"
      />
      <PasswordField
        ref={second}
        icon="lock"
        placeholder={translate(props.placeholders[1])}
        value={props.repeated}
        onChangeText={props.onRepeated}
        onSubmitEditing={props.onSubmit}
        autoComplete="new-password"
        error={props.mismatch ? translate('PasswordMatchFaiil') : undefined}
      />
      <View style={styles.rules}>
        <Icon name="info" size={20} color={colors.accent} />
        <View style={styles.texts}>
          <Text preset="strong">Password must contain at least:</Text>
          {rules.map((rule) => (
            <Text key={rule} preset="small">{`\u2022 ${rule}`}</Text>
          ))}
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  rules: {
    flexDirection: 'row',
    gap: space.m,
    padding: space.l,
    borderRadius: radius.m,
    backgroundColor: colors.accentSoft,
  },
  texts: { flex: 1, gap: 2 },
});

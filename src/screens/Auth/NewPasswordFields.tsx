import { StyleSheet, View } from 'react-native';

import { PasswordField } from '#/components/fields/TextField';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';

interface Props {
  title: string;
  placeholders: [TextKey, TextKey];
  password: string;
  onPassword: (text: string) => void;
  repeated: string;
  onRepeated: (text: string) => void;
  mismatch?: boolean;
}

const rules = [
  'Minimum 8 characters',
  'An uppercase letter',
  'A lowercase letter',
  'A number',
  'A special character',
];

/** A new password, typed twice, with what the account service wants of it. */
export function NewPasswordFields(props: Props) {
  const translate = useText();
  const [first, second] = props.placeholders;
  return (
    <>
      <Text preset="heading">{props.title}</Text>
      <PasswordField
        icon="lock"
        placeholder={translate(first)}
        value={props.password}
        onChangeText={props.onPassword}
        autoComplete="new-password"
      />
      <PasswordField
        icon="lock"
        placeholder={translate(second)}
        value={props.repeated}
        onChangeText={props.onRepeated}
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

import { CheckBox } from '#/components/fields/CheckBox';
import { PhoneField } from '#/components/fields/PhoneField';
import { PasswordField, TextField } from '#/components/fields/TextField';
import { Text } from '#/components/Text';
import { colors } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import type { RegistrationForm, useRegistration } from './useRegistration';

type Props = ReturnType<typeof useRegistration> & {
  /** The number is proven already. */
  fixedNumber?: boolean;
};

/** The six fields and the consent of both registrations of the first generation. */
export function RegistrationFields(props: Props) {
  const { form, setForm, warnings, agreed, setAgreed, fixedNumber } = props;
  const router = useRouter();
  const translate = useText();
  const field = (name: keyof RegistrationForm) => ({
    value: form[name],
    onChangeText: (text: string) => setForm({ ...form, [name]: text }),
    error: warnings[name] && translate(warnings[name]),
  });

  return (
    <>
      <TextField
        tx="FirstName"
        placeholder={translate('EnteryourfirstName')}
        {...field('firstName')}
      />
      <TextField
        tx="LastName"
        placeholder={translate('Enteryourlastname')}
        {...field('lastName')}
      />
      <TextField
        tx="EmailAddress"
        placeholder={translate('EnterEmail')}
        inputMode="email"
        autoCapitalize="none"
        {...field('email')}
      />
      <PasswordField
        tx="Password"
        placeholder={translate('EnterPassword')}
        {...field('password')}
      />
      <PasswordField
        tx="ConfirmPassword"
        placeholder={translate('EnterConfirmPassword')}
        {...field('repeated')}
      />
      <PhoneField tx="MobileNumber" readOnly={fixedNumber} {...field('msisdn')} />
      <CheckBox label={translate('agreeStatement')} checked={agreed} onChange={setAgreed}>
        <Text>
          {translate('agreeStatement')}
          <Text
            tx="tnc"
            color={colors.accent}
            role="link"
            onPress={() => router.open('TermsConditions')}
          />
        </Text>
      </CheckBox>
    </>
  );
}

import { PhoneField } from '#/components/fields/PhoneField';
import { PasswordField, TextField } from '#/components/fields/TextField';
import { useText } from '#/hooks/useText';
import type { RegistrationForm, useRegistration } from './useRegistration';

type Props = ReturnType<typeof useRegistration> & {
  /** The number is proven already. */
  fixedNumber?: boolean;
};

/** The six fields of both registrations of the first generation. */
export function RegistrationFields(props: Props) {
  const { form, setForm, warnings, fixedNumber } = props;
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
    </>
  );
}

import { PhoneField } from '#/components/fields/PhoneField';
import { EmailField, PasswordField, TextField } from '#/components/fields/TextField';
import { useText } from '#/hooks/useText';
import type { RegistrationForm, useRegistration } from './useRegistration';

type Props = ReturnType<typeof useRegistration> & {
  /** The number was verified before, so it can't be changed. */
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
        autoComplete="given-name"
        {...field('firstName')}
      />
      <TextField
        tx="LastName"
        placeholder={translate('Enteryourlastname')}
        autoComplete="family-name"
        {...field('lastName')}
      />
      <EmailField tx="EmailAddress" placeholder={translate('EnterEmail')} {...field('email')} />
      <PasswordField
        tx="Password"
        placeholder={translate('EnterPassword')}
        autoComplete="new-password"
        {...field('password')}
      />
      <PasswordField
        tx="ConfirmPassword"
        placeholder={translate('EnterConfirmPassword')}
        autoComplete="new-password"
        {...field('repeated')}
      />
      <PhoneField tx="MobileNumber" readOnly={fixedNumber} {...field('msisdn')} />
    </>
  );
}

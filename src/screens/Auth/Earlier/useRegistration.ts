import { useState } from 'react';

import type { TextKey } from '#/i18n/types';
import { isValidEmailAddress } from '#/utils/email';
import { isStrongPassword } from '#/utils/password';

const emptyForm = {
  firstName: '',
  lastName: '',
  email: '',
  password: '',
  repeated: '',
  msisdn: '',
};
export type RegistrationForm = typeof emptyForm;
type Warnings = Partial<Record<keyof RegistrationForm, TextKey>>;

/** Returns what is wrong with each field, or undefined when the form can be sent. */
function warningsOf(form: RegistrationForm): Warnings | undefined {
  const warnings: Warnings = {};
  if (!form.firstName) warnings.firstName = 'FirstNameFieldIsRequired';
  if (!form.lastName) warnings.lastName = 'LastNameFieldIsRequired';
  if (!isValidEmailAddress(form.email)) warnings.email = 'InvalidEmailAddress';
  else if (form.email.trim().endsWith('@icloud.com')) warnings.email = 'InvalidEmailDomain';
  if (!isStrongPassword(form.password)) warnings.password = 'PasswordGuide';
  if (!form.repeated || form.repeated !== form.password) warnings.repeated = 'Passwordnotmatching';
  if (!form.msisdn) warnings.msisdn = 'MobileNumberIsRequired';
  return Object.keys(warnings).length ? warnings : undefined;
}

/** With `trims`, blanks at the ends of the address and of the passwords are dropped as they are typed. */
export function useRegistration(start?: Partial<RegistrationForm>, trims = false) {
  const [form, write] = useState({ ...emptyForm, ...start });
  const [warnings, setWarnings] = useState<Warnings>({});
  const [agreed, setAgreed] = useState(false);

  const setForm = (next: RegistrationForm) => {
    const { email, password, repeated } = next;
    const trimmed = {
      email: email.trim(),
      password: password.trim(),
      repeated: repeated.trim(),
    };
    write(trims ? { ...next, ...trimmed } : next);
  };

  /** Returns the text for the first problem, or undefined when the form can be sent. */
  const refusal = (asksConsent = true): TextKey | undefined => {
    const found = warningsOf(form);
    setWarnings(found ?? {});
    if (found) return 'FillUpAllFields';
    return asksConsent && !agreed ? 'ShouldAgreePDPA' : undefined;
  };
  return { form, setForm, warnings, agreed, setAgreed, refusal };
}

import { toOperatorForm } from '#/utils/toOperatorForm';
import { FormattedField } from './FormattedField';
import type { FieldProps } from './TextField';

interface Props extends Omit<FieldProps, 'value' | 'onChangeText'> {
  /** Digits only, beginning with 60. */
  value: string;
  onChangeText: (digits: string) => void;
}

const longest = 12;

const groups = (digits: string) =>
  [digits.slice(0, 2), digits.slice(2, 5), digits.slice(5, 8), digits.slice(8, longest)]
    .filter(Boolean)
    .join(' ');

/** A mobile number as "60 123 456 7890"; a number typed as 012… gets its country code. */
export const PhoneField = ({ value, onChangeText, ...props }: Props) => (
  <FormattedField
    placeholder="60"
    keyboardType="phone-pad"
    autoComplete="tel"
    {...props}
    value={groups(value)}
    onType={(text) => {
      // The country code stays whole when its last digit is deleted.
      const whole = /^6(0|$)/.test(value) ? text.replace(/^6(?= ?[1-9])/, '60') : text;
      const number = toOperatorForm(whole);
      // A digit too many in the middle must not push another one out at the end.
      if (number.length <= longest || value.length < longest)
        onChangeText(number.slice(0, longest));
    }}
  />
);

import { formatNumber } from '#/utils/utilities';
import { FormattedField } from './FormattedField';
import type { FieldProps } from './TextField';

interface Props extends Omit<FieldProps, 'value' | 'onChangeText' | 'onChange'> {
  value: number;
  onChange: (amount: number) => void;
}

const largest = 99_999.99;

/** An amount in ringgit. The digits fill it from the cents: typing 1, 2, 5, 0 writes 12.50. */
export const AmountField = ({ value, onChange, ...props }: Props) => (
  <FormattedField
    unit="RM"
    placeholder="0.00"
    inputMode="numeric"
    // Typing replaces an amount that is filled in already, in place of adding digits to it.
    selectTextOnFocus
    {...props}
    value={value ? formatNumber(value.toFixed(2)) : ''}
    onType={(text) => {
      const amount = Number(text.replace(/\D/g, '')) / 100;
      if (amount <= largest) onChange(amount);
    }}
  />
);

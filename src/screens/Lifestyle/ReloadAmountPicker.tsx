import type { BillerOperator } from '#/api/lifestyleApi';
import { ChoiceGrid } from '#/components/fields/ChoiceGrid';
import { TextField } from '#/components/fields/TextField';
import { limitsOf, readAmount, soldAmounts } from './billerAmount';

interface Props {
  operator: BillerOperator;
  /** The typed text or the chosen amount, in RM. */
  value: string;
  onChange: (text: string) => void;
}

/** The choice among the amounts that a biller sells, or a text field for an amount within its limits. */
export function ReloadAmountPicker({ operator, value, onChange }: Props) {
  const sold = soldAmounts(operator);
  if (sold.length) {
    return (
      <ChoiceGrid
        marked
        label="Amount"
        options={sold.map((amount) => ({ value: String(amount), label: `RM\n${amount}` }))}
        value={value && String(Number(value))}
        onChange={onChange}
      />
    );
  }
  const limits = limitsOf(operator);
  if (!limits) return null;
  return (
    <TextField
      title="Enter Amount (RM)"
      unit="RM"
      placeholder={limits.join(' - ')}
      inputMode={operator.isPaymentIncludeCents ? 'decimal' : 'numeric'}
      value={value}
      onChangeText={onChange}
      error={readAmount(operator, value).problem}
    />
  );
}

import { type Choice as Item, Select } from '#/components/fields/Select';
import { useText } from '#/hooks/useText';
import type { LineView } from '#/utils/lineView';
import { money } from '#/utils/values';
import { hasWallet, type Method, methods } from './purchases';

interface Props {
  value?: Method;
  onChange: (method: Method) => void;
  /** The line whose e-wallet is offered. */
  payer?: LineView;
  error?: string;
}

/** Where the money comes from. */
export function MethodSelect({ payer, ...field }: Props) {
  const translate = useText();
  const choices: Item<Method>[] = [
    { value: methods.card, label: 'Credit Card', icon: 'card' },
    { value: methods.onlineBanking, label: 'Online Banking', icon: 'bank' },
  ];
  if (hasWallet(payer)) {
    const label = `e-Wallet ${payer.number} (RM ${money(payer.wallet)})`;
    choices.push({ value: methods.eWallet, label, icon: 'wallet' });
  }
  return (
    <Select
      {...field}
      tx="PaymentMethod"
      placeholder={translate('SelectPayment')}
      choices={choices}
    />
  );
}

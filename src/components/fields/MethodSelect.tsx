import { useText } from '#/hooks/useText';
import type { Method, MethodOffer } from '#/utils/paymentMethods';
import { Select } from './Select';

interface Props {
  value?: Method;
  onChange: (method: Method) => void;
  /** The result of `methodsFor`. A method that is no longer in it shows as not chosen. */
  offers: readonly MethodOffer[];
  error?: string;
}

/** The field for the payment method. */
export function MethodSelect({ offers, ...field }: Props) {
  const translate = useText();
  return (
    <Select
      {...field}
      tx="PaymentMethod"
      placeholder={translate('SelectPayment')}
      choices={offers}
      disabled={!offers.length}
    />
  );
}

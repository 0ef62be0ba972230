import { useText } from '#/hooks/useText';
import type { Method, MethodOffer } from '#/utils/paymentMethods';
import { Select } from './Select';

interface Props {
  value?: Method;
  onChange: (method: Method) => void;
  /** What `methodsFor` gives; a method that is no longer among them counts as not chosen. */
  offers: readonly MethodOffer[];
  error?: string;
}

/** Where the money comes from. */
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

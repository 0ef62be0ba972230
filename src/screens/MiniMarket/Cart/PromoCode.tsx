/*
 * Shows either the accepted promo code with a button to remove it, or a field to type one.
 * `applied` alone decides between them, so typing or applying a code changes nothing here until
 * the parent passes it back.
 */
import { useState } from 'react';

import { Button } from '#/components/Button';
import { Card, Row } from '#/components/Card';
import { TextField } from '#/components/fields/TextField';
import { useText } from '#/hooks/useText';

interface Props {
  /** The code that the market has accepted. */
  applied?: string;
  onApply: (code: string) => void;
  onRemove: () => void;
}

export function PromoCode({ applied, onApply, onRemove }: Props) {
  const translate = useText();
  const [typed, setTyped] = useState('');
  const code = typed.trim();
  // The keyboard's submit key also ends here and is not covered by the disabled button, so a blank
  // code has to be stopped.
  const apply = () => code && onApply(code);

  if (applied) {
    return (
      <Card>
        <Row
          icon="tag"
          title={applied}
          subtitle={translate('PromoCode')}
          right={<Button small preset="plain" text="Remove" onPress={onRemove} />}
        />
      </Card>
    );
  }
  return (
    <Card>
      <TextField
        tx="PromoCode"
        placeholder={translate('EnterPromoCode')}
        value={typed}
        onChangeText={setTyped}
        autoCapitalize="characters"
        autoCorrect={false}
        onSubmitEditing={apply}
        right={<Button small preset="plain" text="Apply" disabled={!code} onPress={apply} />}
      />
    </Card>
  );
}

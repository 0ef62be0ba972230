import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { Overlay } from '#/components/dialogs/Overlay';
import { FormattedField } from '#/components/fields/FormattedField';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import type { TextKey } from '#/i18n/types';
import type { Limit } from './amounts';

interface Props {
  tx: TextKey;
  unit: string;
  value: number;
  limit: Limit;
  onUpdate: (value: number) => void;
  onCancel: () => void;
}

/** Lets the user type an amount. New digits come in from the right. More than the limit is not accepted. */
export function AmountDialog({ tx, unit, value, limit, onUpdate, onCancel }: Props) {
  const { width } = useWindowDimensions();
  const [amount, setAmount] = useState(value);
  const [tooMuch, setTooMuch] = useState(false);
  const { most, decimals } = limit;

  const type = (text: string) => {
    const typed = Number(text.replace(/\D/g, '')) / 10 ** decimals;
    setTooMuch(typed > most);
    if (typed <= most) setAmount(typed);
  };

  return (
    <Overlay open onBack={onCancel}>
      <Card style={{ width: Math.min(width * 0.8, 400) }}>
        <FormattedField
          tx={tx}
          autoFocus
          inputMode="numeric"
          value={amount.toFixed(decimals).replace(/\d(?=(\d{3})+(\.|$))/g, '$& ')}
          onType={type}
          right={<Text preset="strong">{unit}</Text>}
          error={tooMuch ? `Cannot exceed ${most} ${unit}` : undefined}
        />
        <View style={styles.buttons}>
          <Button small preset="secondary" tx="Cancel" style={styles.button} onPress={onCancel} />
          <Button small tx="Update" style={styles.button} onPress={() => onUpdate(amount)} />
        </View>
      </Card>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: space.m },
  button: { flex: 1 },
});

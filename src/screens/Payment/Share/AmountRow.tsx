import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconButton, Touchable } from '#/components/Button';
import { Slider } from '#/components/fields/Slider';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { AmountDialog } from './AmountDialog';
import { fit, type Limit, stepOf } from './amounts';

interface Props {
  tx: TextKey;
  unit: string;
  value: number;
  limit: Limit;
  onChange: (value: number) => void;
  /** Shown beside the name. */
  info?: ReactNode;
  /** Wraps the amount, to point out that it can be tapped. */
  hint?: (amount: ReactNode) => ReactNode;
}

/** One amount of a share. The user sets it with buttons or a slider, or taps on it to type it. */
export function AmountRow({ tx, unit, value, limit, onChange, info, hint }: Props) {
  const translate = useText();
  const [typing, setTyping] = useState(false);
  const name = translate(tx);
  const step = stepOf(limit);
  const change = (next: number) => onChange(fit(next, limit));
  const amount = (
    <Touchable
      label={`${name}: ${value} ${unit}`}
      disabled={limit.most === 0}
      onPress={() => setTyping(true)}
      style={styles.amount}
    >
      <Text preset="heading" center>
        {value} {unit}
      </Text>
    </Touchable>
  );

  return (
    <View>
      <View style={styles.row}>
        <Text preset="strong">{name}</Text>
        <View style={styles.info}>{info}</View>
        <IconButton
          icon="minus"
          label="Less"
          about={name}
          disabled={value === 0}
          onPress={() => change(value - step)}
          style={styles.step}
        />
        {hint ? hint(amount) : amount}
        <IconButton
          icon="plus"
          label="OneMore"
          about={name}
          disabled={value >= limit.most}
          onPress={() => change(value + step)}
          style={styles.step}
        />
      </View>
      <Slider label={name} value={value} most={limit.most} step={step} onChange={change} />
      {typing && (
        <AmountDialog
          tx={tx}
          unit={unit}
          value={value}
          limit={limit}
          onCancel={() => setTyping(false)}
          onUpdate={(next) => {
            setTyping(false);
            change(next);
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  info: { flex: 1, alignItems: 'flex-start' },
  step: { borderRadius: radius.pill, backgroundColor: colors.field },
  amount: { minWidth: 88, justifyContent: 'center' },
});

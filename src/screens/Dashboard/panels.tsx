import { ActivityIndicator, StyleSheet, View } from 'react-native';

import type { SubscriberLine } from '#/api/dashboardApi';
import { Button, Touchable } from '#/components/Button';
import { Card } from '#/components/Card';
import { GestureHint } from '#/components/GestureHint';
import { Icon } from '#/components/Icon';
import { Text } from '#/components/Text';
import { colors, radius, space, touch } from '#/components/theme';
import { useText } from '#/hooks/useText';
import type { IconName } from '#/images/icons';
import type { TextKey } from '#/i18n/types';
import { type BalancePart, usage } from './balance';

interface PartsProps {
  part?: BalancePart;
  onChange: (part: BalancePart) => void;
  disabled?: boolean;
}

/** The two parts of a prepaid balance, of which the rings show one. */
export const BalanceParts = ({ part, onChange, disabled }: PartsProps) => (
  <View style={styles.parts}>
    {(['MA', 'DA'] as const).map((name) => (
      <Touchable
        key={name}
        label={name}
        aria-pressed={part === name}
        disabled={disabled}
        onPress={() => onChange(name)}
        style={[styles.part, part === name && styles.chosenPart]}
      >
        <Text preset="label" color={part === name ? colors.ink : colors.onNavy}>
          {name}
        </Text>
      </Touchable>
    ))}
  </View>
);

interface DataCardProps {
  value: string | number;
  subscribed: boolean;
  busy: boolean;
  /** Until when the data lasts. */
  until?: string;
  onPress: () => void;
}

/** The data subscription of a prepaid line. */
export const DataCard = ({ value, subscribed, busy, until, onPress }: DataCardProps) => (
  <Card style={styles.data}>
    {busy ? (
      <ActivityIndicator color={colors.accent} style={styles.center} />
    ) : (
      <>
        <View style={styles.center}>
          <Text tx="DataSubscribe" preset="small" />
          <Text preset="title">{value}</Text>
          {until && <Text preset="small">{until}</Text>}
        </View>
        <Button small preset="soft" tx={subscribed ? 'Manage' : 'SubscribeNow'} onPress={onPress} />
      </>
    )}
  </Card>
);

/** What a postpaid line has left; the data of some plans has a history of its own. */
export function UsageRow({ line, onData }: { line: SubscriberLine; onData?: () => void }) {
  const translate = useText();
  const left = usage(line);
  const column = (name: keyof typeof left) => (
    <View key={name} style={styles.column}>
      <Text preset="heading">{translate(left[name])}</Text>
      <Text tx={name} preset="small" />
    </View>
  );
  return (
    <Card style={styles.usage}>
      {column('SMS')}
      {column('Voice')}
      {onData ? (
        <Touchable
          label={`${translate('Data')} ${translate(left.Data)}`}
          onPress={onData}
          style={styles.column}
        >
          <GestureHint content={column('Data')} />
        </Touchable>
      ) : (
        column('Data')
      )}
    </Card>
  );
}

export interface Shortcut {
  icon: IconName;
  tx: TextKey;
  onPress: () => void;
}

export const Shortcuts = ({ items }: { items: Shortcut[] }) => {
  const translate = useText();
  return (
    <Card style={styles.shortcuts}>
      {items.map(({ icon, tx, onPress }) => (
        <Touchable key={tx} label={translate(tx)} onPress={onPress} style={styles.shortcut}>
          <View style={styles.icon}>
            <Icon name={icon} size={22} color={colors.accent} />
          </View>
          <Text tx={tx} preset="tiny" color={colors.ink} center numberOfLines={2} />
        </Touchable>
      ))}
    </Card>
  );
};

const styles = StyleSheet.create({
  parts: { gap: space.m },
  part: {
    width: touch,
    height: touch,
    borderRadius: touch / 2,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.35)',
    alignItems: 'center',
    justifyContent: 'center',
  },
  chosenPart: { backgroundColor: colors.surface },
  data: { minHeight: 76, paddingVertical: space.m, flexDirection: 'row', alignItems: 'center' },
  center: { flex: 1 },
  usage: { flexDirection: 'row', paddingVertical: space.m, paddingHorizontal: space.s },
  column: { flex: 1, alignItems: 'center', gap: 2 },
  shortcuts: { flexDirection: 'row', padding: space.m, paddingHorizontal: space.s, gap: space.xs },
  shortcut: { flex: 1, alignItems: 'center', gap: 6 },
  icon: {
    width: touch,
    height: touch,
    borderRadius: radius.m,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.accentSoft,
  },
});

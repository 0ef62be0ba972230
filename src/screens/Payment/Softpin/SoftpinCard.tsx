import { StyleSheet, View } from 'react-native';

import type { PurchasedSoftpin } from '#/api/softpinApi';
import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useText } from '#/hooks/useText';
import { dateParser } from '#/utils/dates';
import type { softpinTabs } from './softpinTabs';

interface Props {
  pin: PurchasedSoftpin;
  tab: (typeof softpinTabs)[number];
  onRedeem: () => void;
}

/** One PIN as the list shows it; its middle digits stay hidden. */
export function SoftpinCard({ pin, tab, onRedeem }: Props) {
  const translate = useText();
  const { category = '–', createdAt, isShared, isRedeemed, serialNumber } = pin;
  const [label, field] = tab.when;
  const digits = String(pin.pinNumber ?? '');
  return (
    <Card>
      <View style={styles.row}>
        <View style={[styles.value, isShared && styles.shared]}>
          {isShared && (
            <Text preset="tiny" color={colors.onNavy} numberOfLines={1} adjustsFontSizeToFit>
              {translate('Shared').toUpperCase()}
            </Text>
          )}
          <Text preset="heading" color={colors.onNavy} numberOfLines={1} adjustsFontSizeToFit>
            {isShared ? category : `RM${category}`}
          </Text>
        </View>
        <View style={styles.texts}>
          <Text preset="small">
            {translate('Purchase')}: {dateParser(Number(createdAt), 'MM/DD/YY HH:mm:ss')}
          </Text>
          <Text preset="small">
            {translate(label)}: {pin[field] ?? '–'}
          </Text>
          <Text preset="strong">{`${digits.slice(0, 4)}*******${digits.slice(11)}`}</Text>
          <Text preset="small">
            {translate('SerialNo')}: {serialNumber ?? '–'}
          </Text>
          {tab.state === 'shared' && isRedeemed && (
            <Text tx="Redeemed" preset="label" color={colors.success} />
          )}
        </View>
      </View>
      {tab.state === 'active' && <Button small preset="soft" tx="Redeem" onPress={onRedeem} />}
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m },
  value: {
    width: 76,
    minHeight: 76,
    alignSelf: 'flex-start',
    alignItems: 'center',
    justifyContent: 'center',
    padding: space.xs,
    borderRadius: radius.m,
    backgroundColor: colors.accent,
  },
  shared: { backgroundColor: colors.navy },
  texts: { flex: 1, gap: 2 },
});

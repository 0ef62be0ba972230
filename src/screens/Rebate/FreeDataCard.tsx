import { StyleSheet, View } from 'react-native';

import type { RebateFreeBalance } from '#/api/rebateApi';
import { Card } from '#/components/Card';
import { ShareBar } from '#/components/ShareBar';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { useText } from '#/hooks/useText';
import { dateParser } from '#/utils/dates';
import { freeData } from './rebateView';

/** Shows how much of the day's free data is used, and when the rest expires. */
export function FreeDataCard({ balance }: { balance: RebateFreeBalance }) {
  const translate = useText();
  const { share, used } = freeData(balance);
  const amount = used ? `${used[0]} ${translate(used[1])}` : '–';
  const until = dateParser(balance.freeDataExpiry, 'DD-MM-YYYY h:mm a');
  return (
    <Card style={styles.card}>
      <Text tx="JaringanPrihatinDailyData" preset="label" color={colors.onNavySoft} />
      <Text preset="display" color={colors.onNavy}>
        2 {translate('GB')}
      </Text>
      <View style={styles.row}>
        <ShareBar share={share} label={translate('JaringanPrihatinDailyData')} style={styles.bar} />
        <Text preset="small" color={colors.onNavy}>
          {amount} {translate('JaringanPrihatinUsed')}
        </Text>
      </View>
      {until !== '-' && (
        <Text preset="small" color={colors.onNavySoft}>
          {translate('JaringanPrihatinExpireIn')} {until}
        </Text>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { backgroundColor: colors.navy },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  bar: { flex: 1 },
});

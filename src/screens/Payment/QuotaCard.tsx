import { StyleSheet, View } from 'react-native';

import type { SubscriberLine } from '#/api/dashboardApi';
import { Card } from '#/components/Card';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { useText } from '#/hooks/useText';
import { lineView } from '#/utils/lineView';
import { isYes } from '#/utils/values';

/** Whether the line has the counters of a season pass. Only then can it buy another pass or share data. */
export const hasPass = ({ SeasonPass: pass }: SubscriberLine) =>
  [pass?.data, pass?.SMS, pass?.minutes].every((left) => left != null && left !== '');

/** A line with what its season pass has left. */
export function QuotaCard({ line }: { line: SubscriberLine }) {
  const translate = useText();
  const { plan, number } = lineView(line);
  const { SeasonPass: pass, SubscriberInfo: info } = line;
  const counters = [
    ['Data', pass?.data, info?.UnlimitedData],
    ['SMS', pass?.SMS, info?.UnlimitedSMS],
    ['Talktime', pass?.minutes, info?.UnlimitedVoice],
  ] as const;
  return (
    <Card style={styles.card}>
      <View>
        <Text preset="heading" numberOfLines={2}>
          {plan}
        </Text>
        <Text preset="small">{number}</Text>
      </View>
      <Text tx="CounterBalance" preset="label" />
      <View style={styles.counters}>
        {counters.map(([tx, left, unlimited]) => (
          <View key={tx} style={styles.counter}>
            <Text tx={tx} preset="small" />
            <Text preset="title">{isYes(unlimited) ? translate('Unlimited') : left}</Text>
          </View>
        ))}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { marginBottom: space.s },
  counters: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.m, rowGap: space.s },
  counter: { flexGrow: 1 },
});

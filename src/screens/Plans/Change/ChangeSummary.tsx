import { StyleSheet, View } from 'react-native';

import type { SubscriberLine } from '#/api/dashboardApi';
import { Card } from '#/components/Card';
import { type Fact, Facts } from '#/components/lists/Facts';
import { Text } from '#/components/Text';
import { useText } from '#/hooks/useText';
import { rm } from '#/utils/values';

interface Props {
  line: SubscriberLine;
  newPlan: string;
  /** The parts of the price. */
  parts: readonly Fact[];
  /** In RM. */
  total?: number;
}

/** Shows the old and the new plan of a line, and the price of the change. */
export function ChangeSummary({ line, newPlan, parts, total }: Props) {
  const translate = useText();
  return (
    <>
      <Card>
        <Facts
          rows={[
            [translate('MobileNumber'), line.msisdn],
            [translate('ChangePlanCurrentPlan'), line.SubscriberInfo?.plan],
            [translate('ChangePlanNewPlan'), newPlan],
          ]}
        />
      </Card>
      <Card>
        <Facts rows={parts} />
        <View style={styles.total}>
          <Text tx="ChangePlanTotal" preset="heading" />
          <Text preset="figure">{rm(total)}</Text>
        </View>
      </Card>
    </>
  );
}

const styles = StyleSheet.create({
  total: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
});

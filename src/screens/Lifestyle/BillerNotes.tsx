import { View } from 'react-native';

import type { BillerOperator } from '#/api/lifestyleApi';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';

/** How many payments a biller takes in a day, and how soon it records them. */
export function BillerNotes({ operator }: { operator: BillerOperator }) {
  const {
    maximumTransactionPerDay: most,
    updateTimeHours: hours,
    updateTimeMinutes: mins,
  } = operator;
  return (
    <View>
      <SectionTitle preset="strong">Notes</SectionTitle>
      {most !== undefined && <Text preset="small">{`• Max ${most} payment a day.`}</Text>}
      {hours !== undefined && (
        <Text preset="small">
          {`•  Update time within ${hours} hours ${mins ?? 0} mins. Mostly immediately.`}
        </Text>
      )}
    </View>
  );
}

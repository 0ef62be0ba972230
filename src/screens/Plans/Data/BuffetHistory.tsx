/*
 * Fetches the top-up history of the selected line and shows it one month at a time. The answer is
 * reduced to a Usage first, and Cycle is mounted only when that holds at least one top-up;
 * otherwise an empty state takes its place. Cycle keeps the chosen month as its own state and
 * works out the sums from the full history, so picking another month sends no request.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type DataBuffetTopUp, dataPlanApi } from '#/api/dataPlanApi';
import { Card } from '#/components/Card';
import { Select } from '#/components/fields/Select';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { Facts } from '#/components/lists/Facts';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { useAppSelector } from '#/hooks/useAppStore';
import { useRecord } from '#/hooks/useRecord';
import { useText } from '#/hooks/useText';
import { EmptyListIllustration } from '#/images/Illustrations';
import { selectedLine } from '#/store/selectors';
import { dateParser } from '#/utils/dates';
import { isYes, recordsIn } from '#/utils/values';
import { cycleOf, monthsOf } from './buffet';

interface Usage {
  history: DataBuffetTopUp[];
  infoUpdated?: string;
}

/** Shows the extra data that a line with a buffet plan got in each month. */
export function BuffetHistory() {
  const translate = useText();
  const line = useAppSelector(selectedLine);
  // Without a selected line `line &&` stops before the request, and the undefined answer then goes
  // the same way as a refused one.
  const { record: usage, loading } = useRecord<Usage>(async () => {
    const answer = line && (await dataPlanApi.dataBuffetHistory({ msisdn: line.msisdn }));
    // A refused answer, or one without data, falls back to {}. Both fields are then undefined, so
    // a refusal is not reported as an error here.
    const { history, infoUpdated } = (isYes(answer?.status) && answer?.data) || {};
    return { history: recordsIn(history), infoUpdated };
  });

  return (
    <Screen header={<Header tx="DBPlanTopUpHistory" />} busy={loading}>
      {usage?.history.length ? (
        <Cycle {...usage} plan={line?.SubscriberInfo?.plan} />
      ) : (
        usage && (
          <EmptyState
            picture={EmptyListIllustration}
            title={translate('NothingHere')}
            text={translate('NothingHereMessage')}
          />
        )
      )}
    </Screen>
  );
}

function Cycle({ history, infoUpdated, plan }: Usage & { plan?: string }) {
  const translate = useText();
  const months = monthsOf(history);
  // The `!` relies on the caller, which mounts Cycle only for a history with entries. The value
  // seeds the state at mount, and later changes come from the Select alone.
  const [month, setMonth] = useState(months[0]!.value);
  // Derived on render instead of stored, so the list and the sums cannot disagree with the chosen
  // month.
  const { topUps, base, received, total } = cycleOf(history, month, plan);
  // infoUpdated is optional. An empty text stands in for it, so the parser is not called without a
  // date.
  const datetime = infoUpdated ? dateParser(infoUpdated, 'YYYY-MM-DD HH:mm:ss') : '';

  return (
    <>
      <Select
        placeholder={translate('SelectMonth')}
        choices={months}
        value={month}
        onChange={setMonth}
      />
      <Card>
        <Facts
          rows={[
            [translate('BaseData'), `${base}GB`],
            [translate('TopUpReceived'), `${received}GB`],
          ]}
        />
        <View>
          <Text tx="TopUpReceivedTotal" preset="small" />
          <Text preset="figure">{`${total}GB`}</Text>
          <Text preset="small">({translate('TopUpReceivedTotalMessage')})</Text>
        </View>
        <Text tx="InfoUpdatedAsOfDate" values={{ datetime }} preset="small" style={styles.note} />
      </Card>
      <Card>
        {topUps.map(({ addOn, volume }, at) => (
          <View key={at} style={[styles.topUp, at > 0 && styles.next]}>
            <View style={styles.row}>
              <Text tx="TopUpAmount" preset="small" style={styles.label} />
              <Text preset="strong">{addOn}</Text>
            </View>
            <Text preset="heading">{volume}</Text>
          </View>
        ))}
      </Card>
    </>
  );
}

/**
 * `next` draws the dividing line above a top-up. The first one has `at` 0, so `at > 0` is false
 * and it gets no line.
 */
const styles = StyleSheet.create({
  note: { fontStyle: 'italic' },
  topUp: { gap: space.xs },
  next: { paddingTop: space.m, borderTopWidth: 1, borderTopColor: colors.line },
  row: { flexDirection: 'row', gap: space.m },
  label: { flex: 1 },
});

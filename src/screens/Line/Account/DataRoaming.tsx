/*
 * Draws the data roaming card of a line from what `useRoaming` returns, with one of two panels.
 * The panels hold no state: they show `plan` and hand a question, a request and perhaps a success
 * text to `change`, which asks the user before it sends. While `plan` is undefined the state is
 * unknown, so neither panel lets the user change it, and both offer a retry if the reading has
 * failed.
 */
import { StyleSheet, View } from 'react-native';

import type { SubscriberLine } from '#/api/dashboardApi';
import { lineApi } from '#/api/lineApi';
import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { Loader } from '#/components/dialogs/Loader';
import { Toggle } from '#/components/fields/Toggle';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, fonts, space } from '#/components/theme';
import { useText } from '#/hooks/useText';
import { stringToDateTime } from '#/utils/dates';
import { useRoaming } from './useRoaming';

type Roaming = ReturnType<typeof useRoaming>;

/** Data abroad. A prepaid line buys single days, a postpaid line switches a daily subscription on and off. */
export function DataRoaming({ line }: { line: SubscriberLine }) {
  const roaming = useRoaming(line);
  // Any type other than PREPAID gets the subscription panel. `readRoaming` splits the types in the
  // same way, so `plan.on` means what the chosen panel expects.
  const Panel = line.userType === 'PREPAID' ? DailyPlan : DailySubscription;
  return (
    <>
      <SectionTitle tx="DataRoaming" />
      <Card>
        <Panel {...roaming} />
      </Card>
      <Loader loader={roaming.busy} />
    </>
  );
}

/** Buys one day. */
const day = { send: lineApi.dataRoamingSubscribe, success: 'SuccessDataRoamingSub' } as const;

/**
 * `plan.on` does not block buying here, it only changes the label to "ReSubscribe". The button is
 * disabled without a `plan` and gives way to the retry button after a failed first reading.
 */
function DailyPlan({ plan, retry, change }: Roaming) {
  const translate = useText();
  const buy = () =>
    change({ title: 'ConfirmRoamingTitle', text: 'ConfirmRoamingDataSubscription', ...day });
  return (
    <>
      <View>
        <Text tx="DailyPlan" preset="small" />
        <View style={styles.row}>
          <Text tx="DataRoamingDescription1" preset="heading" style={styles.grow} />
          {retry ? (
            <Button small preset="soft" tx="Retry" onPress={retry} />
          ) : (
            <Button
              small
              preset="soft"
              tx={plan?.on ? 'ReSubscribe' : 'Subscribe'}
              disabled={!plan}
              onPress={buy}
            />
          )}
        </View>
      </View>
      <Text tx="DataRoamingDescription2" preset="small" />
      {plan?.expires && (
        <Text preset="strong" style={styles.end}>
          {translate('ExpiresOn')} {stringToDateTime(plan.expires) ?? '–'}
        </Text>
      )}
    </>
  );
}

function DailySubscription({ plan, retry, change }: Roaming) {
  const translate = useText();
  // Stays undefined while `plan` is, so the title shows a dash rather than "Disabled".
  const state = plan && translate(plan.on ? 'Enabled' : 'Disabled');
  const title = (
    <Text preset="heading">
      {translate('Roaming')} <Text style={styles.light}>[{state ?? '–'}]</Text>
    </Text>
  );
  // The direction comes from `plan` as last read, and the toggle is there only when `plan` is.
  // Switching off passes no `success`, so `change` has no success text to return for it.
  const turn = () =>
    change(
      plan?.on
        ? {
            title: 'ConfirmRoamingTitle',
            text: 'ConfirmRoamingDataSubscriptionPostPaidToggleOff',
            send: lineApi.dataRoamingDisable,
          }
        : {
            title: 'ConfirmRoamingTitle',
            text: 'ConfirmRoamingDataSubscriptionPostPaidToggleOn',
            send: lineApi.dataRoamingEnable,
            success: 'SuccessDataRoamingSub',
          },
    );
  // Sends the same request as the prepaid panel, under its own question. The button for it shows
  // only while the subscription is on.
  const buy = () =>
    change({
      title: 'ConfirmRoamingReSubcribe',
      text: 'ConfirmRoamingDataSubscriptionPostPaidResubcribe',
      ...day,
    });
  return (
    <>
      {plan ? (
        <Toggle label={translate('Roaming')} on={plan.on} onPress={turn}>
          {title}
        </Toggle>
      ) : (
        <View style={styles.row}>
          <View style={styles.grow}>{title}</View>
          {retry && <Button small preset="soft" tx="Retry" onPress={retry} />}
        </View>
      )}
      <Text tx="DataRoamingDescription3" preset="small" />
      {plan?.on && <Button small preset="soft" tx="ReSubscribe" style={styles.end} onPress={buy} />}
    </>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: space.m },
  grow: { flex: 1 },
  end: { alignSelf: 'flex-end' },
  light: { ...fonts.regular, color: colors.inkSoft },
});

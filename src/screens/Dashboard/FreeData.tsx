import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { LineProfileEntry } from '#/api/dashboardApi';
import { selfcareApi } from '#/api/selfcareApi';
import type { SpecialEvent } from '#/api/sessionApi';
import { Button } from '#/components/Button';
import { GoBackArrow } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Carousel } from '#/components/lists/Carousel';
import { EmptyState } from '#/components/lists/EmptyState';
import { Spinner } from '#/components/lists/Spinner';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useAppSelector } from '#/hooks/useAppStore';
import { useOnChange } from '#/hooks/useOnChange';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { made, noByCode } from '#/utils/answers';
import { lineView } from '#/utils/lineView';
import { hasCode, isYes } from '#/utils/values';
import { eventTerms } from './freeDataEvent';

const noData = '0 MB';

/** A day's free data for each line, while the operator's event lasts. */
export function FreeData() {
  const event = useAppSelector((state) => state.root.specialEvent) as SpecialEvent | null;
  const translate = useText();
  if (event) return <EventPage event={event} />;
  return (
    <Screen header={<GoBackArrow tx="Free1GBData" />}>
      <EmptyState icon="gift" title={translate('NoResultFound')} text={translate('NextGiftHere')} />
    </Screen>
  );
}

function EventPage({ event }: { event: SpecialEvent }) {
  const translate = useText();
  const showSuccess = useSuccess();
  const access_token = useAppSelector((state) => state.auth.token?.accessToken);
  const lines = useAppSelector((state) => state.root.lineNumberProfile).filter(({ data }) => data);
  /** The number of the line in view. Lines that come later may get a place before it. */
  const [chosen, choose] = useState(() => numberOf(lines[0]));
  /** Each line's own balance, so that a late answer never shows on another card. */
  const [balances, setBalances] = useState<Record<string, string>>({});
  const [reading, setReading] = useState<string>();

  const { amount, ...terms } = eventTerms(event);
  const index = Math.max(
    0,
    lines.findIndex((line) => numberOf(line) === chosen),
  );
  const msisdn = numberOf(lines[index]);

  const readBalance = async () => {
    if (!msisdn) return undefined;
    setReading(msisdn);
    // After a failed request, the last known balance stays.
    const answer = await selfcareApi.dataSubscription({ access_token, msisdn }).catch(() => null);
    setReading((current) => (current === msisdn ? undefined : current));
    if (!answer) return undefined;
    const { code, data } = answer;
    const found = hasCode(code, 24262) && isYes(data?.status) && data?.data?.freeDataBalance;
    const balance = found || noData;
    setBalances((known) => ({ ...known, [msisdn]: balance }));
    return balance;
  };
  useOnChange(msisdn, () => void readBalance());

  const [claim, claiming] = useTask(
    async () => {
      if (!msisdn) return;
      const { data } = await made(
        selfcareApi.addFreeData({ access_token, msisdn }),
        ({ code, data }) => hasCode(code, 24365) && isYes(data?.status),
        noByCode(),
      );
      void readBalance();
      await showSuccess({ words: data!.message }, 'Back');
    },
    { reload: readBalance },
  );

  return (
    <Screen
      header={<GoBackArrow />}
      busy={claiming}
      footer={<Button tx="RedeemNow" onPress={claim} />}
    >
      <Text preset="title" role="heading">
        {translate('GetDailyFreeData', { data: amount })}
      </Text>
      <Text>{translate('GetDailyMsgFreeData', { val: amount, ...terms })}</Text>
      <Carousel
        label={translate('MobileNumber')}
        chooses
        items={lines}
        itemKey={(line) => numberOf(line)!}
        index={index}
        onSnap={(next) => choose(numberOf(lines[next]))}
        capDots={3}
        renderItem={(line) => {
          const number = numberOf(line)!;
          return (
            <View style={styles.card}>
              <View style={styles.side}>
                <Text preset="small" color={colors.onNavySoft}>
                  {line.data && lineView(line.data).plan}
                </Text>
                <Text preset="heading" color={colors.onNavy}>
                  {number}
                </Text>
              </View>
              <View style={styles.side}>
                <Text preset="small" color={colors.onNavySoft}>
                  {translate('FreeData1GBBalance', { value: amount })}
                </Text>
                {reading === number ? (
                  <Spinner size="large" color={colors.onNavy} />
                ) : (
                  <Text preset="title" color={colors.onNavy}>
                    {balances[number] ?? '–'}
                  </Text>
                )}
              </View>
            </View>
          );
        }}
      />
    </Screen>
  );
}

const numberOf = (line?: LineProfileEntry) => {
  const number = line?.msisdn ?? line?.data?.msisdn;
  return number === undefined ? undefined : String(number);
};

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: space.m,
    minHeight: 112,
    padding: space.l,
    borderRadius: radius.l,
    backgroundColor: '#13212E',
  },
  side: { flex: 1, justifyContent: 'center', gap: space.xs },
});

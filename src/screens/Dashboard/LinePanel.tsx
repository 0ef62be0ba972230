import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { SubscriberLine } from '#/api/dashboardApi';
import { Button, Touchable } from '#/components/Button';
import { Card } from '#/components/Card';
import { GestureHint } from '#/components/dialogs/GestureHint';
import { Spinner } from '#/components/lists/Spinner';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { segment } from '#/config/topUpSegments';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useFreshContent } from '#/hooks/useContent';
import { useOnChange } from '#/hooks/useOnChange';
import { useStoreBusy } from '#/hooks/useStoreBusy';
import { useText } from '#/hooks/useText';
import { pullProfiles, refreshDetails } from '#/store/lines';
import { lineView } from '#/utils/lineView';
import { usage } from './balance';

interface Props {
  line: SubscriberLine;
  /** Whether the postpaid plan has a page with the history of its data. */
  isBuffet: boolean;
  /** Tells until when the data subscription of a prepaid line lasts. */
  until?: string;
  /** Shown for a line without an amount of data. */
  noData?: string;
}

/** The button to pay for a line, and below it what the line has left. */
export function LinePanel({ line, isBuffet, ...data }: Props) {
  const router = useRouter();
  const { isPrepaid, isPartner } = lineView(line);
  return (
    <>
      <Button
        tx={isPrepaid ? 'Reload' : 'PayBill'}
        onPress={() =>
          router.open('TopUp', { subRoute: isPrepaid ? segment.topUp : segment.payBill })
        }
      />
      {!isPrepaid && <UsageRow line={line} isBuffet={isBuffet} noData={data.noData} />}
      {isPrepaid && !isPartner && <DataCard key={line.msisdn} line={line} {...data} />}
    </>
  );
}

/** The data subscription of a prepaid line. */
function DataCard({ line, until, noData = '0' }: Omit<Props, 'isBuffet'>) {
  const router = useRouter();
  const busy = useStoreBusy();
  const refreshing = useAppSelector((state) => state.root.loadingProfiles);
  const { msisdn, DataBalance: balance } = line;
  // The profiles of the lines may leave out the data subscription, and a payment may have changed it.
  const isKnown = balance !== undefined;
  const {
    content: isRefused,
    failure,
    reload,
  } = useFreshContent(
    async () => {
      const isRead = await refreshDetails(msisdn);
      if (isRead === undefined) throw new Error();
      return !isRead;
    },
    { fresh: true, again: refreshing },
  );
  useOnChange(isKnown, () => {
    if (!isKnown) void reload();
  });

  const [retrying, setRetrying] = useState(false);
  const retry = async () => {
    setRetrying(true);
    await reload();
    setRetrying(false);
  };

  const manage = () =>
    router.open(balance ? 'ManageDataSubscriptionDashboard' : 'DataSubscriptionDashboard', {
      msisdn,
      onRefreshAccount: refreshDetails,
      refreshProfiles: pullProfiles,
    });

  return (
    <Card style={styles.data}>
      {busy || retrying || (!isKnown && !isRefused && !failure) ? (
        <Spinner style={styles.balance} />
      ) : (
        <>
          <View style={styles.balance}>
            <Text tx="DataSubscribe" preset="small" />
            <Text preset="title">{isKnown ? (balance?.balusage ?? noData) : '–'}</Text>
            {until && <Text preset="small">{until}</Text>}
          </View>
          {/* When the service has refused to tell, it would refuse again. */}
          {isKnown || isRefused ? (
            <Button small preset="soft" tx={balance ? 'Manage' : 'SubscribeNow'} onPress={manage} />
          ) : (
            <Button small preset="soft" tx="Retry" onPress={() => void retry()} />
          )}
        </>
      )}
    </Card>
  );
}

/** What a postpaid line has left of its plan. */
function UsageRow({ line, isBuffet, noData }: Omit<Props, 'until'>) {
  const router = useRouter();
  const translate = useText();
  const left = usage(line, noData);
  const column = (name: keyof typeof left) => (
    <View style={styles.column}>
      <Text preset="heading">
        {left[name] === 'Unlimited' ? translate('Unlimited') : left[name]}
      </Text>
      <Text tx={name} preset="small" />
    </View>
  );
  return (
    <Card style={styles.usage}>
      {column('SMS')}
      {column('Voice')}
      {isBuffet ? (
        <Touchable onPress={() => router.open('DataBuffetHistory')} style={styles.column}>
          <GestureHint content={column('Data')} />
        </Touchable>
      ) : (
        column('Data')
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  data: { minHeight: 76, paddingVertical: space.m, flexDirection: 'row', alignItems: 'center' },
  balance: { flex: 1 },
  // "Unlimited" takes two rows in some languages. The names below the figures still stay level.
  usage: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 0,
    paddingVertical: space.m,
    paddingHorizontal: space.s,
  },
  column: { flex: 1, alignItems: 'center', gap: 2 },
});

import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { dashboardApi } from '#/api/dashboardApi';
import { Button, IconButton, Touchable } from '#/components/Button';
import { EmptyState } from '#/components/EmptyState';
import { Screen } from '#/components/Screen';
import { Text } from '#/components/Text';
import { colors, fonts, space } from '#/components/theme';
import { ask } from '#/hooks/dialog';
import { useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/store';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useText } from '#/hooks/useText';
import { getDashboardSubscriberProfileRequest, root } from '#/store/actions';
import { cardLines, pullProfiles, readSubProfile, selectLine } from '#/store/lines';
import { refreshPerson } from '#/store/person';
import { storage } from '#/store/storage';
import { currentUser } from '#/store/selectors';
import { lineView } from '#/utils/lineView';
import { hasCode } from '#/utils/values';
import {
  type BalancePart,
  balanceText,
  dateLabel,
  hasParts,
  startsWithDA,
  walletText,
} from './balance';
import { BalanceRing } from './BalanceRing';
import { DashboardHeader } from './DashboardHeader';
import { LineCarousel } from './LineCarousel';
import { BalanceParts, DataCard, Shortcuts, UsageRow } from './panels';
import { useDashboard } from './useDashboard';
import { useNewsGate } from './useNewsGate';

const mostCards = 10;

/** The subscriber's own lines: what each has left, and what can be done for it. */
export function SelfCareHome() {
  const router = useRouter();
  const dispatch = useAppDispatch();
  const translate = useText();
  const focused = useIsFocused();
  const profiles = useAppSelector((state) => state.root.lineNumberProfile);
  const refreshing = useAppSelector((state) => state.root.loadingProfiles);
  const sessionBusy = useAppSelector((state) => state.common.isLoading);
  const isSubscriber = useAppSelector((state) => currentUser(state)?.isTarvoUser !== false);
  const [chosen, setChosen] = useState<string>();
  const [part, setPart] = useState<BalancePart>();

  const entries = cardLines(profiles).slice(0, mostCards);
  const lines = entries.map(({ data }) => lineView(data!));
  // The cards may change their order; the line in view stays the same.
  const index = Math.max(
    0,
    lines.findIndex(({ number }) => number === chosen),
  );
  const entry = entries[index];
  const line = lines[index];
  if (!part && line && startsWithDA(line)) setPart('DA');

  // The other self-care screens act on the line in view, with what is shown of it here.
  useEffect(() => {
    if (focused) selectLine(entry);
  }, [focused, entry]);

  useDashboard();
  const [checkNews, fetchingNews] = useNewsGate(async () => {
    const { message, results } = await dashboardApi.getAllNewsPromotion();
    return hasCode(message, 8821) ? results?.docs : undefined;
  });
  useOnOpen(() => {
    void checkNews();
    void refreshPerson();
    void storage.write('searchResult', 'search');
  });

  const snap = (next: number) => {
    const msisdn = lines[next]?.number;
    setChosen(msisdn);
    dispatch(getDashboardSubscriberProfileRequest({ msisdn }));
  };

  const openWallet = async () => {
    if (!line?.isPartner) return router.open('TopUpWallet', { Data: line?.number });
    await ask({ status: 4, title: translate('SorryPlan'), buttons: [translate('Back')] });
  };

  const openData = () =>
    router.open(
      entry?.data?.DataBalance ? 'ManageDataSubscriptionDashboard' : 'DataSubscriptionDashboard',
      { msisdn: line?.number, onRefreshAccount: readSubProfile, refreshProfiles: pullProfiles },
    );

  const leave = () => {
    dispatch(root.updateIsLiveChatShowGlobal(false));
    router.open('HomeSuperApp');
  };

  const wallet = walletText(line);
  return (
    <Screen padded={false} busy={fetchingNews} refreshing={refreshing} onRefresh={pullProfiles}>
      <DashboardHeader
        left={
          <IconButton
            icon="chevronLeft"
            color={colors.onNavy}
            label={translate('Back')}
            onPress={leave}
          />
        }
        topLeftText={line?.name.toUpperCase()}
        topRightText={
          line && (
            <Touchable
              label={`${translate('EWallet')} ${wallet}`}
              onPress={openWallet}
              style={styles.wallet}
            >
              <Text style={styles.amount}>{wallet}</Text>
            </Touchable>
          )
        }
        topRightIcon={
          line && (
            <IconButton
              icon="wallet"
              color={colors.onNavy}
              label={translate('EWallet')}
              onPress={openWallet}
            />
          )
        }
        bottom={
          <LineCarousel
            lines={lines}
            index={index}
            onSnap={snap}
            renderLine={(each, at) => {
              const label = dateLabel(entries[at]!.data!);
              return (
                <View style={styles.card}>
                  <View style={styles.side}>
                    {hasParts(each) && <BalanceParts part={part} onChange={setPart} />}
                  </View>
                  <BalanceRing
                    number={each.number}
                    label={translate(each.isPrepaid ? 'CreditBalance' : 'DueAmount')}
                    amount={balanceText(each, part)}
                    validity={
                      line?.isPartner ? undefined : [label ? translate(label) : '', each.date]
                    }
                    busy={refreshing}
                    onPress={() => {
                      selectLine(entry);
                      router.open('lineAccount', { msisdn: entries[at]!.data, from: 'Home' });
                    }}
                  />
                  <View style={styles.side} />
                </View>
              );
            }}
          />
        }
      />
      {line && entry?.data ? (
        <View style={styles.content}>
          <Button
            preset="accent"
            tx={line.isPrepaid ? 'Reload' : 'PayBill'}
            onPress={() => router.open('TopUp', { subRoute: line.isPrepaid ? 1 : 0 })}
          />
          {line.isPrepaid && !line.isPartner && (
            <DataCard
              value={entry.data.DataBalance?.balusage ?? 0}
              subscribed={!!entry.data.DataBalance}
              busy={sessionBusy}
              onPress={openData}
            />
          )}
          {!line.isPrepaid && (
            <UsageRow
              line={entry.data}
              onData={
                entry.data.SubscriberInfo?.postpaidType === 'DB'
                  ? () => router.open('DataBuffetHistory')
                  : undefined
              }
            />
          )}
          <Shortcuts
            items={[
              { icon: 'sim', tx: 'SIMManagement', onPress: () => router.open('EKYCLandingPage') },
              {
                icon: 'share',
                tx: 'ShareSeasonPass',
                onPress: () => router.open('TopUp', { subRoute: 2 }),
              },
              { icon: 'tag', tx: 'OneTimeDeal', onPress: () => router.open('OneTimeDeal') },
              { icon: 'gift', tx: 'Rewards', onPress: () => router.open('ZunoRewardsHistory') },
            ]}
          />
        </View>
      ) : (
        <EmptyState
          icon="sim"
          title={translate(
            isSubscriber ? 'FailedToRetrieveSubscriberProfile' : 'NoPostpaidAccount',
          )}
        >
          <Button preset="soft" tx="Retry" disabled={refreshing} onPress={pullProfiles} />
        </EmptyState>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  wallet: { justifyContent: 'center' },
  amount: { ...fonts.bold, color: colors.onNavy },
  card: { flexDirection: 'row', alignItems: 'center' },
  side: { flex: 1, alignItems: 'flex-end', paddingRight: space.s },
  content: { padding: space.l, paddingBottom: 0, gap: space.m },
});

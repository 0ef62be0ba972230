import { StyleSheet, View } from 'react-native';

import { Screen } from '#/components/frames/Screen';
import { NoLine } from '#/components/lists/NoLine';
import { space } from '#/components/theme';
import { segment } from '#/config/topUpSegments';
import { useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useOnOpen } from '#/hooks/useOnOpen';
import { root } from '#/store/actions';
import { cardLines, pullProfiles } from '#/store/lines';
import { refreshPerson } from '#/store/person';
import { storage } from '#/store/storage';
import { lineView } from '#/utils/lineView';
import { DashboardHeader } from './DashboardHeader';
import { LineCarousel } from './LineCarousel';
import { LinePanel } from './LinePanel';
import { BackArrow, Shortcuts, WalletAmount, WalletIcon } from './panels';
import { PromoNewsPopUp } from './PromoNewsPopUp';
import { useDashboard } from './useDashboard';
import { useLineInView } from './useLineInView';
import { useNewsGate } from './useNewsGate';
import { useWallet } from './useWallet';

/** The subscriber's own lines: what each has left, and the services for it. */
export function SelfCareHome() {
  const router = useRouter();
  const dispatch = useAppDispatch();
  const refreshing = useAppSelector((state) => state.root.loadingProfiles);
  const profiles = useAppSelector((state) => state.root.lineNumberProfile);
  const { entries, index, record, snap } = useLineInView(cardLines(profiles));
  const line = record && lineView(record);
  const openWallet = useWallet(line);

  useDashboard();
  const checkNews = useNewsGate();
  useOnOpen(() => {
    void checkNews();
    void refreshPerson();
    void storage.write('searchResult', 'search');
  });

  const leave = () => {
    dispatch(root.updateIsLiveChatShowGlobal(false));
    router.open('HomeSuperApp');
  };

  return (
    <Screen padded={false} refreshing={refreshing} onRefresh={pullProfiles}>
      <DashboardHeader
        left={<BackArrow onPress={leave} />}
        topLeftText={line?.name.toUpperCase()}
        topRightText={line && <WalletAmount line={line} onPress={openWallet} />}
        topRightIcon={line && <WalletIcon onPress={openWallet} aria-hidden />}
        bottom={
          <LineCarousel
            entries={entries}
            index={index}
            onSnap={snap}
            onOpen={(msisdn) => router.open('lineAccount', { msisdn, from: 'Home' })}
          />
        }
      />
      {record ? (
        <View style={styles.content}>
          <LinePanel line={record} isBuffet={record.SubscriberInfo?.postpaidType === 'DB'} />
          <Shortcuts
            items={[
              ['sim', 'SIMManagement', 'EKYCLandingPage'],
              ['share', 'ShareSeasonPass', 'TopUp', { subRoute: segment.share }],
              ['tag', 'OneTimeDeal', 'OneTimeDeal'],
              ['gift', 'Rewards', 'ZunoRewardsHistory'],
            ]}
          />
        </View>
      ) : (
        <NoLine />
      )}
      <PromoNewsPopUp />
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { padding: space.l, paddingBottom: 0, gap: space.m },
});

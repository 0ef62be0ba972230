import { StyleSheet, View } from 'react-native';

import { Screen } from '#/components/frames/Screen';
import { space } from '#/components/theme';
import { segment } from '#/config/topUpSegments';
import { useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useOnChange } from '#/hooks/useOnChange';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useRebate } from '#/hooks/useRebate';
import { useText } from '#/hooks/useText';
import { dashboardLoad, root } from '#/store/actions';
import { pullProfiles } from '#/store/lines';
import { accountNumber, userPicture } from '#/store/selectors';
import { stringToDateTime } from '#/utils/dates';
import { lineView } from '#/utils/lineView';
import { walletText } from './balance';
import { DashboardHeader } from './DashboardHeader';
import { LineCarousel } from './LineCarousel';
import { LinePanel } from './LinePanel';
import { LuckyDrawPopUp } from './LuckyDrawPopUp';
import { BackArrow, Shortcuts, WalletIcon } from './panels';
import { PromoNewsPopUp } from './PromoNewsPopUp';
import { useDashboard } from './useDashboard';
import { useLineInView } from './useLineInView';
import { useLuckyDraw } from './useLuckyDraw';
import { useNewsGate } from './useNewsGate';
import { useWalkthrough } from './useWalkthrough';
import { useWallet } from './useWallet';

/** Plans that have a page with the history of their data. */
const buffets = ['K89DB', 'K59DB', 'K54DB'];

/** The line dashboard in its earlier form, with the rebate, the lucky draw and a walk-through. */
export function EarlierDashboard() {
  const router = useRouter();
  const dispatch = useAppDispatch();
  const translate = useText();
  const refreshing = useAppSelector((state) => state.root.loadingProfiles);
  const profiles = useAppSelector((state) => state.root.lineNumberProfile);
  const avatar = useAppSelector(userPicture);
  const agreedToZuno = useAppSelector((state) => state.root.isCheckTncAgreement);
  const { entries, index, record, snap } = useLineInView(profiles.filter(({ data }) => data));
  const line = record && lineView(record);

  const openWallet = useWallet(line);
  const openRebate = useRebate();
  const { draw, offer, play, close } = useLuckyDraw();
  const checkNews = useNewsGate(useAppSelector(accountNumber));
  const tour = useWalkthrough(async () => {
    if (!(await offer())) await checkNews();
  });

  useDashboard();
  useOnOpen(() => dispatch(dashboardLoad()));
  // The rebate belongs to the owner of the lines, who is only known once the lines are read.
  useOnChange(profiles, () => {
    const event = { image: 'penjana.webp', text: 'Penjana', showText: false, onPress: openRebate };
    dispatch(root.updateEventsData(event));
    dispatch(root.updateIsFloatingEventIconShowApi(true));
  });

  const openZuno = () => {
    if (line?.isPartner) void openWallet();
    else router.open(agreedToZuno ? 'ZunoHome' : 'ZunoConfirmation');
  };

  const until = record?.DataBalance && stringToDateTime(record.DataBalance.enddate);
  const hints = {
    3: { text: `${translate('SwipeView')} Line Numbers`, side: 'above' },
    4: { text: `${translate('ClickView')} Account Details`, side: 'below' },
  } as const;
  const hint = hints[tour.step as 3 | 4];

  return (
    <Screen padded={false} refreshing={refreshing} onRefresh={pullProfiles}>
      <DashboardHeader
        left={<BackArrow onPress={router.back} />}
        showWalkThroughProfile={tour.step === 1}
        showWalkThroughEwallet={tour.step === 2}
        onCloseToolTip={tour.next}
        topLeftIcon={{ image: avatar }}
        topLeftIconOnPress={() => router.open('Prof')}
        topLeftText={line?.name.toUpperCase()}
        topRightText={line && walletText(line)}
        topRightIcon={<WalletIcon onPress={openWallet} />}
        bottom={
          <LineCarousel
            entries={entries}
            index={index}
            onSnap={snap}
            status={line?.isPrepaid}
            onOpen={(msisdn) => router.open('lineAccount', { msisdn })}
            hint={hint && { ...hint, onClose: tour.next }}
          />
        }
      />
      {record && (
        <View style={styles.content}>
          <LinePanel
            line={record}
            isBuffet={buffets.includes(record.planInfo ?? '')}
            noData={line?.isPrepaid ? '0 MB' : '0.00 GB'}
            until={until ? `${translate('Till')} ${until}` : undefined}
          />
          <Shortcuts
            items={[
              ['plus', 'seasonPassPurchase', 'TopUp', { subRoute: segment.seasonPass }],
              ['share', 'SPShare', 'TopUp', { subRoute: segment.share }],
              ['star', 'zuno', openZuno],
              ['store', 'MiniMarket', 'MiniMarket', {}],
              ['news', 'NewsPromo', 'MessageInbox', { promo: true }],
            ]}
          />
        </View>
      )}
      <PromoNewsPopUp />
      <LuckyDrawPopUp draw={draw} onPlay={play} onClose={close} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { padding: space.l, paddingBottom: 0, gap: space.m },
});

import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loader } from '#/components/dialogs/Loader';
import { Guarded } from '#/components/frames/Guarded';
import { colors } from '#/components/theme';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { watchAppState } from '#/platform/appState';
import { watchReachability } from '#/platform/network';
import { root } from '#/store/actions';
import { loadLines, reloadStaleLines } from '#/store/lines';
import { finishSignOut } from '#/store/openSignOut';
import { checkPermission } from '#/store/pushAddress';
import { isSignedIn } from '#/store/selectors';
import { storage } from '#/store/storage';
import { getStore } from '#/store/store';
import { NavigationService } from '#/utils/navigationService';
import { listenToLinks } from './followLinks';
import { AppContainer } from './navigation/AppContainer';
import { openFromOutside } from './openFromOutside';
import { CustomSnackbar } from './overlays/CustomSnackbar';
import { EventIcons } from './overlays/EventIcons';
import { OfflineNotice } from './overlays/OfflineNotice';
import { PushBanner } from './overlays/PushBanner';
import { trackPage } from './pageTrack';
import { watchSessionTimer } from './sessionTimer';

/** The app itself: the tree of screens, and everything that floats over them. */
export function SuperAppRoot() {
  useEffect(() => {
    // When the network is back, repeat what has failed without it.
    const catchUp = (online: boolean | null) => {
      if (!online) return;
      void reloadStaleLines();
      void finishSignOut();
    };
    const stops = [
      listenToLinks(),
      watchSessionTimer(),
      watchReachability(catchUp),
      watchAppState(readAfterAbsence()),
    ];
    void openSignIn();
    // A restored session gets push messages, too.
    if (isSignedIn(getStore()!.getState())) void checkPermission();
    return () => stops.forEach((stop) => stop());
  }, []);

  return (
    <View style={styles.column}>
      <AppContainer onChange={trackPage} />
      {overlays.map((Overlay, at) => (
        <Guarded key={at} silent>
          <Overlay />
        </Guarded>
      ))}
    </View>
  );
}

/** Reads the lines again when the app comes back after a while: what they owe and hold may have changed. */
function readAfterAbsence() {
  let left: number | undefined;
  return async (state: string) => {
    // iOS reports more than one state on the way out and back. The first one counts.
    if (state !== 'active') return void (left ??= Date.now());
    const away = Date.now() - (left ?? Date.now());
    left = undefined;
    if (away >= 5 * 60_000) await loadLines();
  };
}

/** Opens the sign-in for a user who was signed out and has to sign in again. */
async function openSignIn() {
  if (!(await storage.read('signInNext'))) return;
  await storage.remove('signInNext');
  NavigationService.navigate('SuperAppLoginScreen');
}

/** Any screen can show it by dispatching `updateLoading`. */
const BusyOverlay = () => <Loader loader={useAppSelector((state) => state.root.globalLoader)} />;

function UnplayedGames() {
  const dispatch = useAppDispatch();
  const { fullyLoadedApp, unplayedGameCount, unplayedGameSnack } = useAppSelector(
    (state) => state.root,
  );
  const lower = () => dispatch(root.updateUnplayedGameNot(false));
  if (!fullyLoadedApp || unplayedGameCount <= 0) return null;
  return (
    <CustomSnackbar
      count={unplayedGameCount}
      duration={5000}
      isOpen={unplayedGameSnack}
      clicked={() => {
        lower();
        void openFromOutside('Campaign');
      }}
      isClosed={lower}
    />
  );
}

/** There is room for only one banner at the top. */
const Banners = () => (
  <PushBanner>
    <UnplayedGames />
  </PushBanner>
);

/** Everything that floats over the screens. If one of them crashes, it just disappears. */
const overlays = [EventIcons, OfflineNotice, BusyOverlay, Banners];

const styles = StyleSheet.create({ column: { flex: 1, backgroundColor: colors.page } });

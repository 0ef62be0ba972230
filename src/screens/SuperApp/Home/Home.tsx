import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { superAppApi } from '#/api/superAppApi';
import { Guarded } from '#/components/frames/Guarded';
import { Screen } from '#/components/frames/Screen';
import { useBeside } from '#/components/frames/useBeside';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { radius, space } from '#/components/theme';
import { useParams } from '#/hooks/navigation';
import { useAppDispatch } from '#/hooks/useAppStore';
import { useFreshContent } from '#/hooks/useContent';
import { useOnFocus } from '#/hooks/useOnFocus';
import { root } from '#/store/actions';
import { refreshPerson } from '#/store/person';
import { granted } from '#/utils/answers';
import { EmailVerificationPrompt } from './EmailVerificationPrompt';
import { HomeBannerCarousel } from './HomeBannerCarousel';
import { HomeLinesCarousel } from './HomeLinesCarousel';
import { HomeRecommendationsStrip } from './HomeRecommendationsStrip';
import { HomeRewardsStrip } from './HomeRewardsStrip';
import { homeGround, HomeSearchBar } from './HomeSearchBar';
import { HomeWalkthrough, useHomeTour } from './HomeWalkthrough';
import { MicroServiceGrid } from './MicroServiceGrid';
import { useBalances } from './useBalances';
import { useEmailVerification } from './useEmailVerification';
import { usePendingPush } from './usePendingPush';
import { WalletPointsHeader } from './WalletPointsHeader';

/** The first screen of the app, for guests and for people who have signed in. */
export function Home() {
  const dispatch = useAppDispatch();
  const { changeEmail } = useParams<{ changeEmail: unknown }>();
  const [refreshing, setRefreshing] = useState(false);
  const { points, isMainRead, loading, readAll } = useBalances();
  const { content: tiles, failure } = useFreshContent(readTiles, { again: refreshing });
  const tour = useHomeTour();
  const verification = useEmailVerification();
  usePendingPush();

  useOnFocus(async () => {
    dispatch(root.updateIsLiveChatShowGlobal(false));
    if (!changeEmail) void tour.begin();
    const person = await refreshPerson();
    if (!person) return;
    void tour.begin();
    verification.check(person);
  });

  const refresh = async () => {
    setRefreshing(true);
    await Promise.all([refreshPerson(), readAll()]);
    setRefreshing(false);
  };

  return (
    <Screen
      header={<HomeSearchBar />}
      busy={verification.busy}
      refreshing={refreshing}
      onRefresh={() => void refresh()}
      padded={false}
    >
      <Ground />
      <View style={styles.page}>
        <Guarded small>
          <WalletPointsHeader points={points} isRead={isMainRead} />
        </Guarded>
        <Guarded small>
          {tiles === null ? (
            <LoadFailed text={failure} onRetry={() => void refresh()} />
          ) : (
            <MicroServiceGrid tiles={tiles} />
          )}
        </Guarded>
        {/* `Guarded`: a broken record removes only its own block, not the whole page. */}
        <Guarded small>
          <HomeLinesCarousel loading={loading} onRetry={() => void readAll()} />
        </Guarded>
        <Guarded small>
          <HomeBannerCarousel again={refreshing} />
        </Guarded>
        <Guarded small>
          <HomeRecommendationsStrip again={refreshing} />
        </Guarded>
        <Guarded small>
          <HomeRewardsStrip points={points} again={refreshing} />
        </Guarded>
      </View>
      <EmailVerificationPrompt verification={verification} open={tour.step === 0} />
      <HomeWalkthrough tour={tour} tiles={tiles ?? []} />
    </Screen>
  );
}

/** Continues the dark header behind the first card, and above the card while the page is pulled down. */
function Ground() {
  const beside = useBeside();
  return <View style={[styles.ground, { left: -beside, right: -beside }]} />;
}

async function readTiles() {
  return granted(await superAppApi.getAllBAPages({ sort: 1 }), 8272).results?.docs;
}

const styles = StyleSheet.create({
  // On a tablet the cards keep the size of a phone's.
  page: { gap: space.xl, width: '100%', maxWidth: 640, alignSelf: 'center' },
  ground: {
    position: 'absolute',
    top: -400,
    height: 440,
    borderBottomLeftRadius: radius.xl,
    borderBottomRightRadius: radius.xl,
    backgroundColor: homeGround,
  },
});

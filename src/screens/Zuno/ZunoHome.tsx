/*
 * Shows a two-column list of ads, with the points balance above and buttons to the reward screens.
 * The login token from the store steers it: with a token, the screen requests the programme's
 * login on opening and loads ads page by page; without one, the list stays empty and offers Login.
 * Pressing a card hands its ad to useWatch or useVisit, and while either is at work the screen is
 * busy.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { zunoApi } from '#/api/zunoApi';
import { Button } from '#/components/Button';
import { GoBackArrowZuno } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { PagedList } from '#/components/lists/PagedList';
import { Text } from '#/components/Text';
import { fonts, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useOnOpen } from '#/hooks/useOnOpen';
import { usePagedList } from '#/hooks/usePagedList';
import { usePoints } from '#/hooks/usePoints';
import { useText } from '#/hooks/useText';
import { WatchPicture } from '#/images/ZunoPictures';
import { getZunoLoginRequest } from '#/store/actions';
import { pointsToken } from '#/store/signOns';
import { accepted } from '#/utils/answers';
import { AdCard } from './AdCard';
import { toAd, type ZunoAd } from './ads';
import { useVisit } from './useVisit';
import { useWatch } from './useWatch';

const blue = '#0D93D4';
/** The letters grow with the screen. The blue can be read from 24 points on. */
const sized = (size: number) => {
  // Clamps the size to between 24 and 36. The first heading asks for 6.5% of the width: 320 gives
  // 20.8 and is raised to 24 with a line height of 30, while 800 gives 52 and is cut to 36 with a
  // line height of 45.
  const fontSize = Math.min(Math.max(size, 24), 36);
  return { fontSize, lineHeight: fontSize * 1.25 };
};

/** The home of the points programme: ads to watch for points, and the buttons to the rewards. */
export function ZunoHome() {
  const router = useRouter();
  const translate = useText();
  const { width } = useWindowDimensions();
  const dispatch = useAppDispatch();
  const token = useAppSelector((state) => state.auth.login?.token);
  const [watch, asking] = useWatch();
  const [visit, visiting] = useVisit(false);

  useOnOpen(() => {
    if (token) dispatch(getZunoLoginRequest({ token }));
  });

  const ads = usePagedList<ZunoAd>(async (page) => {
    // Without a login no request is made, and the empty page makes the list show its Login button.
    if (!token) return { rows: [], more: false };
    // The token sent here comes from pointsToken, asked again for each page. The login token only
    // decides whether to ask at all.
    const answer = await zunoApi.getAds({ page, token: await pointsToken() });
    // Has to come before the map below, which needs data to be an array.
    accepted(answer, Array.isArray(answer.data));
    // With an endPage of 3, page 2 reports more and page 3 ends the list. A missing endPage counts
    // as 1.
    return { rows: answer.data.map(toAd), more: Number(answer.endPage ?? 1) > page };
  }, token);
  // Stands after the list because it takes the list's failed flag. The list in turn gets read as
  // its onRefresh.
  const { points, read } = usePoints(ads.failed);

  // Row keys join the id with the place in the list, so an ad that appears twice still gets two
  // keys, such as "7 0" and "7 4".
  return (
    <Screen
      header={<GoBackArrowZuno points="right" rightComponentCoin={points} />}
      busy={asking || visiting}
      scroll={false}
      padded={false}
    >
      <PagedList
        padded
        columns={2}
        rowHeight={282}
        list={ads}
        rowKey={({ id }, at) => `${id} ${at}`}
        renderRow={(ad) => (
          <AdCard ad={ad} onPlay={() => void watch(ad)} onVisit={() => void visit(ad)} />
        )}
        onRefresh={read}
        header={
          <View style={styles.head}>
            <View>
              <Text color={blue} style={[fonts.medium, sized(width * 0.065)]}>
                Watch Ads
              </Text>
              <Text role="heading" color={blue} style={[fonts.bold, sized(width * 0.078)]}>
                Earn Rewards!
              </Text>
            </View>
            <View style={styles.ways}>
              <Button
                text="All Rewards"
                style={styles.way}
                onPress={() => router.open('ZunoReward')}
              />
              <Button
                text="My Rewards"
                style={styles.way}
                onPress={() => router.open('ZunoRewardsHistory')}
              />
            </View>
          </View>
        }
        empty={
          token ? (
            <EmptyState
              picture={WatchPicture}
              title={translate('NoVideosNow')}
              text={translate('ComeBackSoon')}
            />
          ) : (
            <EmptyState picture={WatchPicture} title={translate('ZUNO')}>
              <Button
                tx="Login"
                preset="soft"
                onPress={() => router.open('SuperAppLoginScreen', { Zuno: 'from' })}
              />
            </EmptyState>
          )
        }
      />
    </Screen>
  );
}

/**
 * Equal flex makes the two reward buttons the same width, whatever their labels.
 */
const styles = StyleSheet.create({
  head: { gap: space.l, paddingHorizontal: space.xs, paddingBottom: space.l },
  ways: { flexDirection: 'row', gap: space.m },
  way: { flex: 1, paddingHorizontal: space.m },
});

import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '#/components/Card';
import { HeaderProfileGradient2 } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Avatar } from '#/components/pictures/Avatar';
import { Icon } from '#/components/pictures/Icon';
import { NotificationBadge } from '#/components/pictures/NotificationBadge';
import { Text } from '#/components/Text';
import { colors, shadow, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useInFront } from '#/hooks/useInFront';
import type { TextKey } from '#/i18n/types';
import type { IconName } from '#/images/icons';
import { root } from '#/store/actions';
import { ownLine, selectedLine, userPicture } from '#/store/selectors';

/** Shows what the earlier app offered besides the lines. The tiles open nothing. */
export function EarlierProfile() {
  const name = useAppSelector(ownLine)?.SubscriberInfo?.name?.toUpperCase();
  const initials = (name?.match(/\w+/g) ?? [])
    .slice(0, 2)
    .map((word) => word[0])
    .join('');
  const avatar = useAppSelector(userPicture);
  const bexa = useAppSelector((state) => state.bexaMarketAuth.token) !== null;
  const market = useAppSelector((state) => state.minimarketAuth.token) !== null;
  const router = useRouter();
  const gifts = useAppSelector((state) => state.root.kestrelAccountInfo?.rezarazo);
  const isPrepaid = useAppSelector(selectedLine)?.addInfo?.plan === 'PREPAID';
  useQuietChat();

  const tiles: [IconName, TextKey, shown?: boolean][] = [
    ['store', 'BEXAMarketplace2', bexa],
    ['cart', 'MiniMarket', market],
    ['news', 'NewsPromo'],
    ['location', 'CareCenter'],
    ['home', 'DAROStore'],
    ['gift', 'Rewards'],
    ['share', 'Share'],
    ['star', 'Rezarazo'],
    ['play', 'WelcomeDeal', isPrepaid],
    ['tag', 'OneTimeDeal'],
    ['sim', 'SimActivation'],
    ['chat', 'LiveChat'],
    ['headset', 'ContactUs'],
  ];

  return (
    <Screen padded={false}>
      <HeaderProfileGradient2
        back={router.back}
        right={<Icon name="settings" color={colors.onNavy} />}
        below={
          <Card style={styles.card}>
            <View role="img" aria-label={initials} aria-hidden={!initials}>
              <Avatar source={avatar} size={88} />
            </View>
            {name && (
              <Text preset="heading" role="heading" center>
                {name}
              </Text>
            )}
            <Text tx="Profile" preset="label" style={styles.profile} />
          </Card>
        }
      />
      <View style={styles.grid}>
        {tiles.map(
          ([icon, tx, shown = true]) =>
            shown && (
              <View key={tx} style={styles.tile}>
                <View style={styles.disc}>
                  <NotificationBadge
                    name={icon}
                    color={colors.accent}
                    badgeCount={tx === 'Rezarazo' ? gifts : 0}
                    most={0}
                  />
                </View>
                <Text tx={tx} preset="small" center />
              </View>
            ),
        )}
      </View>
    </Screen>
  );
}

/** Turns off the flag of the live chat while the page is in front. */
function useQuietChat() {
  const dispatch = useAppDispatch();
  const focused = useInFront();
  useEffect(() => {
    if (!focused) return;
    dispatch(root.updateIsLiveChatShowGlobal(false));
    return () => void dispatch(root.updateIsLiveChatShowGlobal(true));
  }, [focused, dispatch]);
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', marginHorizontal: space.l, marginTop: space.s },
  profile: {
    paddingHorizontal: space.xl,
    paddingVertical: space.s,
    borderRadius: 100,
    overflow: 'hidden',
    backgroundColor: colors.field,
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap', padding: space.s, rowGap: space.l },
  tile: { width: '33.33%', alignItems: 'center', gap: space.s, paddingHorizontal: space.xs },
  disc: {
    width: 60,
    height: 60,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.surface,
    ...shadow,
  },
});

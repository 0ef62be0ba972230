import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { HeaderProfileGradient2 } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { IconDisc } from '#/components/pictures/IconDisc';
import { Text } from '#/components/Text';
import { colors, radius, shadow, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useShareApp } from '#/hooks/useShareApp';
import type { TextKey } from '#/i18n/types';
import { GeometricGround, Logo } from '#/images/Brand';
import type { IconName } from '#/images/icons';
import { currentUser, selectedLine } from '#/store/selectors';

/** Services for subscribers that don't belong to a single line. Outside the tabs, the page has a back button. */
export function ServicesMenu({ outside }: { outside?: boolean }) {
  const router = useRouter();
  const referralCode = useAppSelector((state) => currentUser(state)?.referralCode);
  const isPrepaid = useAppSelector(selectedLine)?.userType === 'PREPAID';
  const [shareApp, copied] = useShareApp();

  const to = (route: RouteName) => () => router.open(route);
  const tiles: [tx: TextKey, icon: IconName, onPress: () => void][] = [
    ['DAROStore', 'store', to('DAROStore')],
    ['LiveChat', 'chat', to('LiveChat')],
    ['CareCenter', 'headset', to('SelfCareCenter')],
    ['ContactUs', 'person', to('ContactUs')],
    ['Share', 'share', () => void shareApp(referralCode)],
  ];
  if (isPrepaid) tiles.push(['WelcomeDeal', 'gift', to('welcomeDeal')]);

  return (
    <Screen padded={false} toast={copied && 'ReferralCopyToClipboard'}>
      <HeaderProfileGradient2
        back={outside ? undefined : false}
        below={
          <View style={styles.picture}>
            <GeometricGround />
            <View>
              <Logo size={96} />
            </View>
            <Text preset="title" color={colors.onNavy} role="heading" center>
              TARVO KESTREL
            </Text>
          </View>
        }
      />
      <View style={styles.grid}>
        {tiles.map(([tx, icon, onPress]) => (
          <Touchable key={tx} onPress={onPress} style={styles.tile}>
            <IconDisc name={icon} size={60} iconSize={26} ground={colors.surface} style={shadow} />
            <Text tx={tx} preset="label" color={colors.ink} center />
          </Touchable>
        ))}
      </View>
    </Screen>
  );
}

export const ServicesPage = () => <ServicesMenu outside />;

const styles = StyleSheet.create({
  picture: {
    height: 220,
    marginHorizontal: space.l,
    marginTop: space.l,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    borderRadius: radius.xl,
    overflow: 'hidden',
    backgroundColor: colors.navy,
  },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    padding: space.l,
    rowGap: space.xl,
    marginTop: space.l,
  },
  tile: { width: '33.33%', alignItems: 'center', gap: space.s },
});

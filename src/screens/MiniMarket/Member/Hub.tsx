import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Row } from '#/components/Card';
import { Screen } from '#/components/frames/Screen';
import { column, radius, space, tones } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useOnFocus } from '#/hooks/useOnFocus';
import type { IconName } from '#/images/icons';
import { refreshPerson } from '#/store/person';
import { isSignedIn } from '#/store/selectors';
import { openLifestyle } from '#/store/session';
import { MarketBanners } from '../MarketBanners';
import { MarketProfileHeader } from './MarketProfileHeader';

/** The member's menu in the mini market. */
export function Hub() {
  const router = useRouter();
  const width = Math.min(useWindowDimensions().width, column.maxWidth);
  const signedIn = useAppSelector(isSignedIn);

  useOnFocus(() => {
    if (!signedIn) return router.open('SuperAppLoginScreen', { myKestrel: 'from' });
    void openLifestyle();
    void refreshPerson();
  });

  return (
    <Screen tone="market" header={<MarketProfileHeader />} padded={false}>
      <View style={styles.menu}>
        <Entry title="Profile" icon="person" route="KestrelMarketProfile" />
        <Entry title="My Order" icon="parcel" route="PurchaseHistory" />
        <Entry title="Lifestyle" icon="bill" route="LifeStyle" />
        <Entry title="Wishlist" icon="heart" route="WishListFavorites" />
      </View>
      <MarketBanners height={width * 0.35} />
      <View style={styles.menu}>
        <Entry title="Help" icon="help" route="HelpScreen" />
      </View>
    </Screen>
  );
}

function Entry({ title, icon, route }: { title: string; icon: IconName; route: RouteName }) {
  const router = useRouter();
  return (
    <View style={styles.entry}>
      <Row title={title} icon={icon} onPress={() => router.open(route, {})} />
    </View>
  );
}

const styles = StyleSheet.create({
  menu: { gap: space.s, padding: space.l },
  entry: {
    paddingHorizontal: space.m,
    borderRadius: radius.l,
    backgroundColor: tones.market.accentSoft,
  },
});

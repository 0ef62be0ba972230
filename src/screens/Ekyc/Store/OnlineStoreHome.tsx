import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { colors, radius, space, ThemePalette } from '#/components/theme';
import { useAppSelector } from '#/hooks/useAppStore';
import { Logo } from '#/images/Brand';
import { CardGrid, OnlineStoreCard } from './OnlineStoreCard';
import { isEsim, isKestrel, type OnlineStoreOrder } from './storeOrder';
import { StoreScreen } from './StoreScreen';

type Kind = Pick<OnlineStoreOrder, 'type' | 'packageType'>;

const kinds: Kind[] = [
  { packageType: 'kestrel' },
  { packageType: 'prepaid' },
  { packageType: 'kestrel', type: 'e-sim' },
  { packageType: 'prepaid', type: 'e-sim' },
];

/** The online store of new SIM cards and eSIMs. */
export function OnlineStoreHome() {
  const cartCounter = useAppSelector((state) => state.root.miniMarketCartCounter);
  return (
    <StoreScreen upper="Choose your" lower="New SIM Card" first cartCounter={cartCounter}>
      <CardGrid>
        {kinds.map((kind) => {
          const name = `${isKestrel(kind) ? 'Kestrel' : 'Prepaid'} ${isEsim(kind) ? 'eSIM' : 'SIM'}`;
          return (
            <OnlineStoreCard
              key={name}
              screenName="WelcomeDealAndPlan"
              params={kind}
              description={name}
            >
              <KindPicture {...kind} />
            </OnlineStoreCard>
          );
        })}
      </CardGrid>
    </StoreScreen>
  );
}

const KindPicture = (kind: Kind) => (
  <View style={[styles.picture, !isKestrel(kind) && styles.prepaid]} aria-hidden>
    <Logo size={44} />
    {isEsim(kind) && (
      <Text preset="tiny" color={colors.onNavy} style={styles.badge}>
        eSIM
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  picture: {
    width: 76,
    height: 76,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.l,
    backgroundColor: colors.navy,
  },
  prepaid: { backgroundColor: ThemePalette.shadeOfGreen[0] },
  badge: {
    position: 'absolute',
    top: -space.s,
    left: -space.m,
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.s,
    backgroundColor: colors.accent,
    overflow: 'hidden',
  },
});

import { SearchField } from '#/components/fields/SearchField';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { bexaMarketApi } from '#/api/bexaMarketApi';
import type { MarketProduct } from '#/api/market';
import { miniMarketApi, type RecentSearchEntry } from '#/api/miniMarketApi';
import { Button, IconButton, Touchable } from '#/components/Button';
import { Card } from '#/components/Card';
import { Chips } from '#/components/fields/Chips';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useContent } from '#/hooks/useContent';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useOpenProduct } from '#/hooks/useOpenProduct';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { currentUser, isSignedIn } from '#/store/selectors';
import { granted } from '#/utils/answers';
import type { Params } from '#/utils/navigationService';
import { hasCode } from '#/utils/values';
import { ProductStrip } from './ProductStrip';

interface Scope {
  tx: TextKey;
  /** Who can search there. Undefined for everyone. */
  for?: 'members' | 'subscribers';
  route: RouteName;
  params?: Params;
}

const scopes: Scope[] = [
  { tx: 'All', route: 'SuperAppAllSearch' },
  { tx: 'Mobile', for: 'subscribers', route: 'SuperAppAllSearch', params: { mobile: true } },
  { tx: 'KestrelMaket', route: 'SuperAppKestrelMarketSearch' },
  { tx: 'BEXA', for: 'members', route: 'BEXASearch' },
  { tx: 'zuno', for: 'subscribers', route: 'SuperAppAllSearch', params: { zuno: true } },
  { tx: 'Profile', for: 'subscribers', route: 'SuperAppAllSearch', params: { profile: true } },
];

/** The first page of a search: the user chooses where to search, or repeats an earlier search. */
export function Search() {
  const router = useRouter();
  const translate = useText();
  const signedIn = useAppSelector(isSignedIn);
  const subscriber = useAppSelector((state) => currentUser(state)?.isTarvoUser) === true;
  const [chosen, setChosen] = useState(0);
  const [recent, setRecent] = useState<RecentSearchEntry[]>([]);
  const [trending, setTrending] = useState<{ _id: string }[]>([]);

  const featured = useContent<MarketProduct[]>(async () => {
    const { message, result } = await miniMarketApi.getFeaturedProducts();
    return hasCode(message, 1302) ? result?.docs : undefined;
  });
  const newest = useContent<MarketProduct[]>(async () => {
    const { message, result } = await bexaMarketApi.getLatestProduct({ limit: 5, page: 1 });
    return hasCode(message, 1315) ? result?.docs : undefined;
  });

  useOnFocus(() => {
    miniMarketApi.superAppRecentSearch().then(
      ({ message, result }) => hasCode(message, 8489) && setRecent(result?.docs ?? []),
      () => {},
    );
    miniMarketApi.superAppTrendingSearch().then(
      ({ message, result }) => hasCode(message, 8489) && setTrending(result ?? []),
      () => {},
    );
  });

  const [remove, removing] = useTask(async ({ _id, searchString }: RecentSearchEntry) => {
    granted(await miniMarketApi.removeRecentSearch({ searchName: searchString }), 8492);
    setRecent((now) => now.filter((entry) => entry._id !== _id));
  });
  const [removeAll, clearing] = useTask(async () => {
    granted(await miniMarketApi.removeAllRecentSearch(), 8493);
    setRecent([]);
  });
  const searchFor = (searchPhase: string) => router.open('SuperAppAllSearch', { searchPhase });
  const openProduct = useOpenProduct();
  const openDealerProduct = useOpenProduct('BEXAProductDetail');

  const mayUse = (scope: Scope) =>
    scope.for === 'members'
      ? signedIn
      : scope.for === 'subscribers'
        ? signedIn && subscriber
        : true;
  const options = scopes
    .map((scope, value) => ({ scope, value, label: translate(scope.tx) }))
    .filter(({ scope }) => mayUse(scope));

  return (
    <Screen
      padded={false}
      header={
        <Header
          center={
            <SearchField
              onOpen={() => router.open(scopes[chosen]!.route, scopes[chosen]!.params)}
            />
          }
        />
      }
      busy={removing || clearing}
    >
      <Chips label={translate('Search')} options={options} value={chosen} onPress={setChosen} />
      <View style={styles.page}>
        {signedIn && recent.length > 0 && (
          <Card style={styles.card}>
            <View style={styles.row}>
              <SectionTitle tx="RecentSearch" style={styles.grow} />
              <Button text="Clear All" small preset="plain" onPress={removeAll} />
            </View>
            {recent.map((entry) => (
              <View key={entry._id} style={styles.row}>
                <Phrase text={entry.searchString} onPress={searchFor} />
                <IconButton
                  icon="close"
                  size={18}
                  color={colors.inkFaint}
                  label="Delete"
                  about={entry.searchString}
                  onPress={() => void remove(entry)}
                />
              </View>
            ))}
          </Card>
        )}
        {trending.length > 0 && (
          <Card style={styles.card}>
            <SectionTitle tx="TrendingSearch" />
            {trending.map(({ _id }) => (
              <Phrase key={_id} text={_id} onPress={searchFor} />
            ))}
          </Card>
        )}
        <ProductStrip tx="KestrelMarketPlace" products={featured} onPress={openProduct} />
        {signedIn && <ProductStrip tx="BEXAMarket" products={newest} onPress={openDealerProduct} />}
      </View>
    </Screen>
  );
}

const Phrase = ({ text, onPress }: { text: string; onPress: (text: string) => void }) => (
  <Touchable onPress={() => onPress(text)} style={styles.phrase}>
    <Text numberOfLines={1}>{text}</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  page: { gap: space.xl, paddingTop: space.s },
  box: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    marginHorizontal: space.l,
    marginBottom: space.s,
    paddingHorizontal: space.l,
    borderRadius: radius.pill,
    borderWidth: 1,
    borderColor: colors.edge,
    backgroundColor: colors.surface,
  },
  card: { marginHorizontal: space.l, gap: 0 },
  row: { flexDirection: 'row', alignItems: 'center' },
  grow: { flex: 1 },
  phrase: { flex: 1, justifyContent: 'center' },
});

import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { bexaMarketApi } from '#/api/bexaMarketApi';
import type { MarketProduct } from '#/api/market';
import { miniMarketApi, type RecentSearchEntry } from '#/api/miniMarketApi';
import { Chips } from '#/components/fields/Chips';
import { SearchField } from '#/components/fields/SearchField';
import { Header } from '#/components/frames/Header';
import { type LayoutNode, LayoutTreeRenderer } from '#/components/frames/LayoutTreeRenderer';
import { Screen } from '#/components/frames/Screen';
import { column, space } from '#/components/theme';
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
import { briefly } from '#/utils/briefly';
import type { Params } from '#/utils/navigationService';
import { hasCode } from '#/utils/values';
import { mapComponents } from './searchSections';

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
  /** Until the phrases are known, the products below them wait. They would move under the user's finger. */
  const [phrasesKnown, setPhrasesKnown] = useState(false);

  const featured = useContent<MarketProduct[]>(async () => {
    const { message, result } = await miniMarketApi.getFeaturedProducts();
    return hasCode(message, 1302) ? result?.docs : undefined;
  });
  const newest = useContent<MarketProduct[]>(async () => {
    const { message, result } = await bexaMarketApi.getLatestProduct({ limit: 5, page: 1 });
    return hasCode(message, 1315) ? result?.docs : undefined;
  });

  useOnFocus(() => {
    const phrases = [
      miniMarketApi
        .superAppRecentSearch()
        .then(({ message, result }) => hasCode(message, 8489) && setRecent(result?.docs ?? [])),
      miniMarketApi
        .superAppTrendingSearch()
        .then(({ message, result }) => hasCode(message, 8489) && setTrending(result ?? [])),
    ];
    void briefly(Promise.allSettled(phrases)).then(() => setPhrasesKnown(true));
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

  const page: LayoutNode = {
    name: 'view',
    _uid: '0',
    props: { style: styles.fill },
    children: [
      {
        name: 'scrollView',
        _uid: '1',
        // In a browser, the keyboard scrolls only an area that can have the focus.
        props: { tabIndex: 0, contentContainerStyle: styles.page },
        children: [
          { name: 'statusBarTemplate', _uid: '2', props: { style: 'dark' } },
          {
            name: 'headerComponent',
            _uid: '3',
            props: {
              headerComponentChild: [
                <Header
                  key="search"
                  center={
                    <SearchField
                      onOpen={() => router.open(scopes[chosen]!.route, scopes[chosen]!.params)}
                    />
                  }
                />,
                <Chips
                  key="scopes"
                  label={translate('Search')}
                  options={options}
                  value={chosen}
                  onPress={setChosen}
                />,
              ],
            },
          },
          {
            name: 'RenderRecentSearch',
            _uid: '4',
            props: {
              renderRecentTitleSearch: translate('RecentSearch'),
              entries: signedIn && phrasesKnown ? recent : [],
              onPress: searchFor,
              onRemove: remove,
              onRemoveAll: removeAll,
            },
          },
          {
            name: 'RenderTrendingSearch',
            _uid: '5',
            props: {
              renderTrendingTitleSearch: translate('TrendingSearch'),
              entries: phrasesKnown ? trending : [],
              onPress: searchFor,
            },
          },
          {
            name: 'RenderSubHorizontalComponent',
            _uid: '6',
            props: {
              renderSubHorizontalText: translate('KestrelMarketPlace'),
              products: phrasesKnown ? featured : undefined,
              onPress: openProduct,
            },
          },
          {
            name: 'RenderSubHorizontalComponent',
            _uid: '7',
            props: {
              renderSubHorizontalText: signedIn ? translate('BEXAMarket') : null,
              products: phrasesKnown ? newest : undefined,
              onPress: openDealerProduct,
            },
          },
        ],
      },
    ],
  };

  return (
    <Screen scroll={false} padded={false} busy={removing || clearing}>
      <LayoutTreeRenderer {...page} mapComponents={mapComponents} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { ...column, gap: space.xl, paddingBottom: space.xl },
});

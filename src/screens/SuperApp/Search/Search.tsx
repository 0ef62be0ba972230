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

interface Phrases {
  recent: RecentSearchEntry[];
  trending: { _id: string }[];
}

/** The first page of a search: the user chooses where to search, or repeats an earlier search. */
export function Search() {
  const router = useRouter();
  const translate = useText();
  const signedIn = useAppSelector(isSignedIn);
  const subscriber = useAppSelector((state) => currentUser(state)?.isTarvoUser) === true;
  const [chosen, setChosen] = useState(0);
  /** They show together, and the products below wait for them. What came one by one would move under the finger. */
  const [phrases, setPhrases] = useState<Phrases>();

  const featured = useContent<MarketProduct[]>(async () => {
    const { message, result } = await miniMarketApi.getFeaturedProducts();
    return hasCode(message, 1302) ? result?.docs : undefined;
  });
  const newest = useContent<MarketProduct[]>(async () => {
    const { message, result } = await bexaMarketApi.getLatestProduct({ limit: 5, page: 1 });
    return hasCode(message, 1315) ? result?.docs : undefined;
  });

  useOnFocus(() => {
    const found: Partial<Phrases> = {};
    const requests = [
      miniMarketApi.superAppRecentSearch().then(({ message, result }) => {
        if (hasCode(message, 8489)) found.recent = result?.docs ?? [];
      }),
      miniMarketApi.superAppTrendingSearch().then(({ message, result }) => {
        if (hasCode(message, 8489)) found.trending = result ?? [];
      }),
    ];
    // What comes even later waits for the next visit.
    void briefly(Promise.allSettled(requests)).then(() =>
      setPhrases((before) => ({ recent: [], trending: [], ...before, ...found })),
    );
  });

  const keepRecent = (isKept: (entry: RecentSearchEntry) => boolean) =>
    setPhrases((now) => now && { ...now, recent: now.recent.filter(isKept) });
  const [remove, removing] = useTask(async ({ _id, searchString }: RecentSearchEntry) => {
    granted(await miniMarketApi.removeRecentSearch({ searchName: searchString }), 8492);
    keepRecent((entry) => entry._id !== _id);
  });
  const [removeAll, clearing] = useTask(async () => {
    granted(await miniMarketApi.removeAllRecentSearch(), 8493);
    keepRecent(() => false);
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
              entries: (signedIn && phrases?.recent) || [],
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
              entries: phrases?.trending ?? [],
              onPress: searchFor,
            },
          },
          {
            name: 'RenderSubHorizontalComponent',
            _uid: '6',
            props: {
              renderSubHorizontalText: translate('KestrelMarketPlace'),
              products: phrases ? featured : undefined,
              onPress: openProduct,
            },
          },
          {
            name: 'RenderSubHorizontalComponent',
            _uid: '7',
            props: {
              renderSubHorizontalText: signedIn ? translate('BEXAMarket') : null,
              products: phrases ? newest : undefined,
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

import { StyleSheet } from 'react-native';

import { bexaMarketApi } from '#/api/bexaMarketApi';
import { Touchable } from '#/components/Button';
import { GoBackArrowBEXA } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Wall } from '#/components/market/Wall';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useListDialog, usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import { grantedAtMarket } from '#/utils/answers';
import { pageOf } from '#/utils/marketView';
import { hasCode } from '#/utils/values';

interface Params {
  searchPhrase: string;
  /** Called when the user goes back to change the phrase. */
  onBack: () => void;
}

/** The products that the dealers' market finds for a phrase. */
export function BexaSearchResults() {
  const { searchPhrase, onBack } = useParams<Params>();
  const phrase = String(searchPhrase ?? '');
  const translate = useText();
  const router = useRouter();
  const list = usePagedList(async (page) => {
    const answer = await bexaMarketApi.searchProducts({ searchPhrase: phrase, page, limit: 5 });
    // Nothing was found. The list has its own text for that, so it isn't a failure.
    if (hasCode(answer.message, 1173, 1174)) return { rows: [], more: false };
    return pageOf(grantedAtMarket(answer, 1175), page);
  });
  useListDialog(list);

  const change = () => {
    onBack?.();
    router.back();
  };
  return (
    <Screen
      tone="bexa"
      header={
        <GoBackArrowBEXA
          searchComponent={
            <Touchable label={`Search: ${phrase}`} onPress={change} style={styles.phrase}>
              <Text preset="heading" color={colors.onNavy} numberOfLines={1}>
                {phrase || translate('Search')}
              </Text>
            </Touchable>
          }
        />
      }
      scroll={false}
      padded={false}
    >
      <Wall
        list={list}
        emptyText="TryAnotherWord"
        header={
          list.rows.length > 0 ? (
            <SectionTitle style={styles.title}>Search Results</SectionTitle>
          ) : null
        }
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  phrase: { justifyContent: 'center' },
  title: { paddingBottom: space.m },
});

/*
 * Lists the one-time deals that the server returns for the known user, and opens the purchase
 * screen with the tapped deal as its parameter. The exported screen is the inner list wrapped by
 * membersOnly. Rows come from a single request, so paging ends after the first page.
 */
import { StyleSheet, View } from 'react-native';

import { dataPlanApi, type OneTimeDealOffer } from '#/api/dataPlanApi';
import { Touchable } from '#/components/Button';
import { Card } from '#/components/Card';
import { membersOnly } from '#/components/frames/membersOnly';
import { EmptyState } from '#/components/lists/EmptyState';
import { ListScreen } from '#/components/lists/ListScreen';
import { IconDisc } from '#/components/pictures/IconDisc';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useFreshList, usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import { knownPerson } from '#/store/person';
import { hasCode, isYes, recordsIn, rm } from '#/utils/values';

/**
 * This runs when the module loads, before the lines below it. It works because OwnDeals is a
 * function declaration, which is hoisted; a const arrow function would throw here.
 */
export const OneTimeDeals = membersOnly('OneTimeDeal', 'your deals', OwnDeals);

/** Offers to the user. Each can be bought only once. */
function OwnDeals() {
  const router = useRouter();
  const translate = useText();
  const list = usePagedList<OneTimeDealOffer>(async () => {
    const user_id = (await knownPerson())?.id;
    const { code, status, data } = await dataPlanApi.oneTimeDealList({ user_id });
    // A refused answer gives no rows, so the user sees the empty state and not an error. `more:
    // false` tells the list that no page follows.
    return { rows: hasCode(code, 15007) && isYes(status) ? recordsIn(data) : [], more: false };
  });
  useFreshList(list);

  // The key joins id and position, so that deals with the same id still differ: two deals with id
  // 7 in the first rows get "7 0" and "7 1".
  return (
    <ListScreen
      tx="OneTimeDeal"
      list={list}
      rowKey={({ id }, at) => `${id} ${at}`}
      row={(deal) => (
        <Touchable onPress={() => router.open('OneTimeDealPurchase', { selectedDeal: deal })}>
          <Card style={styles.deal}>
            <View style={styles.words}>
              <Text preset="strong">{deal.name}</Text>
              <Text preset="small" numberOfLines={3}>
                {deal.description}
              </Text>
            </View>
            <Text preset="heading" color={colors.accent}>
              {rm(deal.price)}
            </Text>
          </Card>
        </Touchable>
      )}
      empty={
        <EmptyState title={translate('OneTimeDealNoData')} text={translate('NewOffersSoon')} />
      }
    >
      <View style={styles.head}>
        <IconDisc name="tag" size={72} iconSize={32} />
        <SectionTitle tx="Deals" preset="title" />
      </View>
    </ListScreen>
  );
}

/**
 * `words` takes the width that the price leaves free, so a long description wraps instead of
 * pushing the price out.
 */
const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: space.s, paddingTop: space.xl },
  deal: { flexDirection: 'row', alignItems: 'center' },
  words: { flex: 1, gap: space.xs },
});

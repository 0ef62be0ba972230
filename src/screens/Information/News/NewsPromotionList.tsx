/*
 * Lists promotions and news in two tabs, each with its own paged list, and opens an entry on a
 * page of its own when it is pressed. Both lists exist from the start, but the news list sends no
 * request until its tab has been opened. Rows travel from the service through `useEntries` into
 * the list of the current tab, and `read` reshapes a pressed entry into what the news page
 * expects.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { dashboardApi, type NewsListEntry } from '#/api/dashboardApi';
import { Button, Touchable } from '#/components/Button';
import { Card } from '#/components/Card';
import { SegmentSwitch } from '#/components/fields/SegmentSwitch';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { PagedList } from '#/components/lists/PagedList';
import { Picture } from '#/components/pictures/Picture';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { segment } from '#/config/topUpSegments';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useListDialog, usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import { EmptyListIllustrationDark, NoContentIllustration } from '#/images/Illustrations';
import { accountNumber } from '#/store/selectors';
import { accepted } from '#/utils/answers';
import { dateParser } from '#/utils/dates';
import { hasCode, isYes } from '#/utils/values';

/** All promotions and all news, as a screen of their own. */
export const NewsPromotions = () => (
  <Screen header={<Header tx="NewsPromotions" band="gradient" />} scroll={false} padded={false}>
    <NewsPromotionList />
  </Screen>
);

/** The entries of one tab, read for the first time when the user opens the tab. */
function useEntries(category: 1 | 2, isOpened: boolean) {
  const msisdn = useAppSelector(accountNumber);
  // All rows loaded so far, kept in a ref because the page reader needs them later without causing
  // a render.
  const shown = useRef<NewsListEntry[]>([]);
  return usePagedList<NewsListEntry>(async (page) => {
    // An unopened tab answers with an empty last page, so it costs no request. `isOpened` is also
    // handed to `usePagedList`, next to this reader.
    if (!isOpened) return { rows: [], more: false };
    const request = { limit: 10, promotion_news_category_id: category, page, msisdn };
    const answer = await dashboardApi.NewsPromotion(request);
    const { code, status, data = [], meta } = answer;
    // There is nothing more to list. What shows already stays.
    if (hasCode(code, 16002)) return { rows: page === 1 ? shown.current : [], more: false };
    // Comes before the rows are stored, so an answer refused here leaves `shown` as it was.
    accepted(answer, hasCode(code, 16001) && isYes(status));
    // Page 1 starts over and later pages are appended: ten rows followed by four leave fourteen.
    // This has to match what the list shows, because code 16002 on page 1 hands these rows back as
    // the whole list.
    shown.current = page === 1 ? data : [...shown.current, ...data];
    // With `last_page` 3, page 2 reports more and page 3 doesn't. A missing `meta` gives NaN, for
    // which the comparison is false, so loading ends.
    return { rows: data, more: page < Number(meta?.last_page) };
  }, isOpened);
}

/** The promotions and the news, each in a tab. */
export function NewsPromotionList() {
  const translate = useText();
  const router = useRouter();
  const [tab, setTab] = useState<'Promotions' | 'News'>('Promotions');
  // Goes to true on the first visit to the news tab and is not set back, so switching to
  // promotions and back doesn't close that list again.
  const [hasNews, setHasNews] = useState(false);
  // Both hooks run on every render, as React requires a fixed order of hooks. It also lets each
  // tab keep its rows while the other one shows.
  const lists = { Promotions: useEntries(1, true), News: useEntries(2, hasNews) };
  const list = lists[tab];
  useListDialog(list, router.back, 'Exit');

  // The news page reads `createdAt` and `image`, while an entry has `created_at` and
  // `media.thumb`, so both are added to the copy. The copy keeps the entry's id, which lets that
  // page show it at once while the full item loads.
  const read = (entry: NewsListEntry) => {
    const { id, title: data, description: body, created_at: date, media } = entry;
    const object = { ...entry, createdAt: date, image: media?.thumb };
    router.open('news', { id, date, data, body, object, contentID: null });
  };

  return (
    <>
      <View style={styles.switch}>
        <SegmentSwitch
          label={translate('NewsPromotions')}
          options={(['Promotions', 'News'] as const).map((value) => ({
            value,
            label: translate(value),
          }))}
          value={tab}
          onChange={(next) => {
            setTab(next);
            // Set together with the tab, so the render that first shows the news list already has
            // it opened.
            if (next === 'News') setHasNews(true);
          }}
        />
      </View>
      <PagedList
        key={tab}
        padded
        list={list}
        rowKey={({ id }) => String(id)}
        renderRow={(entry) =>
          tab === 'News' ? (
            <NewsRow entry={entry} onPress={() => read(entry)} />
          ) : (
            <PromotionCard entry={entry} onPress={() => read(entry)} />
          )
        }
        empty={tab === 'News' ? <NoNews /> : <NoPromotions />}
        footer={<Button tx="LoadMore" preset="plain" onPress={() => void list.loadMore()} />}
        ended="ReachedEnd"
      />
    </>
  );
}

interface EntryProps {
  entry: NewsListEntry;
  onPress: () => void;
}

const PromotionCard = ({ entry: { title = '', created_at, media }, onPress }: EntryProps) => (
  <Card onPress={onPress} style={styles.card}>
    <Picture source={media?.thumb} otherwise="news" style={styles.picture} />
    <View style={styles.texts}>
      <Text preset="strong" numberOfLines={3}>
        {title}
      </Text>
      <Text preset="small">{dateParser(created_at, 'MMMM DD, YYYY')}</Text>
    </View>
  </Card>
);

const NewsRow = ({ entry: { title = '', created_at }, onPress }: EntryProps) => (
  <Touchable onPress={onPress} style={styles.row}>
    <Text preset="small">{dateParser(created_at)}</Text>
    <Text preset="strong" numberOfLines={3}>
      {title}
    </Text>
  </Touchable>
);

/**
 * Unlike the empty news tab, this one offers a way on: the button opens the top-up page at its
 * season pass part.
 */
function NoPromotions() {
  const translate = useText();
  const router = useRouter();
  return (
    <EmptyState
      picture={EmptyListIllustrationDark}
      title={translate('OhNo')}
      text={translate('NoPromotions')}
    >
      <Button
        tx="BuySeasonPass"
        small
        onPress={() => router.open('TopUp', { subRoute: segment.seasonPass })}
      />
    </EmptyState>
  );
}

/**
 * Uses the same picture and texts as the news page does for an item that is gone.
 */
function NoNews() {
  const translate = useText();
  return (
    <EmptyState
      picture={NoContentIllustration}
      title={translate('Nothinghere')}
      text={translate('NoUpdatesYet')}
    />
  );
}

/**
 * `texts` takes the width left beside the 96 wide picture, so a long title wraps inside the card.
 */
const styles = StyleSheet.create({
  switch: { padding: space.l, paddingBottom: 0 },
  card: { flexDirection: 'row', padding: space.m },
  picture: { width: 96, height: 72, borderRadius: radius.m },
  texts: { flex: 1, justifyContent: 'center', gap: space.xs },
  row: {
    gap: space.xs,
    paddingBottom: space.m,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type ActivityEntry, superAppApi } from '#/api/superAppApi';
import { Chips } from '#/components/fields/Chips';
import { Select } from '#/components/fields/Select';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { SignInGate } from '#/components/frames/SignInGate';
import { EmptyState } from '#/components/lists/EmptyState';
import { PagedList } from '#/components/lists/PagedList';
import { IconDisc } from '#/components/pictures/IconDisc';
import { Text } from '#/components/Text';
import { colors, column, radius, space } from '#/components/theme';
import { useAppSelector } from '#/hooks/useAppStore';
import { useOnFocus } from '#/hooks/useOnFocus';
import { usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { NoActivity } from '#/images/Illustrations';
import { isSignedIn } from '#/store/selectors';
import { granted } from '#/utils/answers';
import { dateParserDigit } from '#/utils/dates';
import { activityView } from './activityView';

const categories: TextKey[] = ['Recent', 'Mobile', 'KestrelMaket', 'ZUNO', 'BEXA'];
const dates = ['All', 'Today', 'This Week', 'This Month', 'This Year'].map((label, value) => ({
  value,
  label,
}));

export const Activity = () =>
  useAppSelector(isSignedIn) ? (
    <OwnActivity />
  ) : (
    <SignInGate tx="Activity" what="your activity" marker="Activity" />
  );

/** What the user has paid, bought, earned and received. */
function OwnActivity() {
  const translate = useText();
  const [category, setCategory] = useState(0);
  const [date, setDate] = useState(0);

  const list = usePagedList<ActivityEntry>(async (page) => {
    const answer = await superAppApi.getActivityList({ page, date, category });
    const { data } = granted(answer, 9056);
    return { rows: data?.docs ?? [], more: page < Number(data?.totalPages) };
  }, `${category} ${date}`);

  useOnFocus(() => {
    if (date) setDate(0);
    else if (list.loaded) void list.restart();
  });

  return (
    <Screen
      header={<Header tx="Activity" band="gradient" back={false} />}
      scroll={false}
      padded={false}
    >
      <View style={styles.filters}>
        <Chips
          label={translate('Activity')}
          options={categories.map((tx, value) => ({ value, label: translate(tx) }))}
          value={category}
          onPress={(next) => (next === category ? void list.restart() : setCategory(next))}
        />
        <View style={styles.dates}>
          <Select
            placeholder="Select --"
            choices={dates}
            value={date}
            onChange={(next) => (next === date ? void list.restart() : setDate(next))}
          />
        </View>
      </View>
      <PagedList
        list={list}
        rowKey={(_, at) => String(at)}
        renderRow={(entry) => <ActivityRow entry={entry} />}
        divided
        empty={
          <EmptyState
            picture={NoActivity}
            title="No Record Found!"
            text={translate('ActivityHere')}
          />
        }
      />
    </Screen>
  );
}

function ActivityRow({ entry }: { entry: ActivityEntry }) {
  const { icon, category, amount } = activityView(entry);
  const { label, description, statusMessage, createdAt } = entry;
  return (
    <View style={styles.row}>
      <IconDisc name={icon} />
      <View style={styles.texts}>
        <View style={styles.tags}>
          {!!label && (
            <Text
              preset="tiny"
              color={colors.onNavy}
              numberOfLines={1}
              style={[styles.tag, label === 'Kestrel Marketplace' ? styles.market : styles.label]}
            >
              {label}
            </Text>
          )}
          <Text preset="tiny" color={colors.accent} style={styles.tag}>
            {category}
          </Text>
        </View>
        <Text preset="strong">{description}</Text>
        <Text preset="small">{statusMessage}</Text>
      </View>
      <View style={styles.end}>
        <Text preset="small">{dateParserDigit(createdAt)}</Text>
        <Text preset="strong" color="#000000">
          {amount}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // With large type, the amount moves below the texts.
  texts: { flex: 1, minWidth: 130 },
  filters: { ...column, paddingVertical: space.s, gap: space.s },
  dates: { paddingHorizontal: space.l },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
  },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: space.xs, marginBottom: 2 },
  tag: {
    flexShrink: 1,
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.s,
    overflow: 'hidden',
    backgroundColor: colors.accentSoft,
  },
  market: { backgroundColor: '#3B4A5C' },
  label: { backgroundColor: '#7B3FE4' },
  end: { marginLeft: 'auto', alignItems: 'flex-end', gap: 2 },
});

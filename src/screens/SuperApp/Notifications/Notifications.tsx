import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type AppNotification, notificationApi } from '#/api/notificationApi';
import { Touchable } from '#/components/Button';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { SignInGate } from '#/components/frames/SignInGate';
import { EmptyState } from '#/components/lists/EmptyState';
import { PagedList } from '#/components/lists/PagedList';
import { Icon } from '#/components/pictures/Icon';
import { IconDisc } from '#/components/pictures/IconDisc';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, column, radius, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useOnFocus } from '#/hooks/useOnFocus';
import { usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import { NoNotifications } from '#/images/Illustrations';
import { isSignedIn } from '#/store/selectors';
import { onceDrawn } from '#/utils/onceDrawn';
import { hasCode } from '#/utils/values';
import { categories, type Category, categoryOf } from './categories';
import { readNotifications } from './readNotifications';

export const Notifications = () =>
  useAppSelector(isSignedIn) ? (
    <OwnNotifications />
  ) : (
    <SignInGate tx="Notification" what="your notifications" marker="notification" />
  );

function OwnNotifications() {
  const translate = useText();
  const router = useRouter();
  const [chosen, setChosen] = useState<number>();
  const [seen, setSeen] = useState<string[]>([]);
  const [counts, setCounts] = useState<Record<string, number>>({});
  const readingDetails = useRef(false);

  const list = usePagedList<AppNotification>(async (page) => {
    const answer = await readNotifications(page, chosen ? String(chosen) : undefined);
    // The list now says which notifications are new, except for those that were opened during the request.
    if (page === 1) setSeen((now) => now.filter((id) => !seen.includes(id)));
    return answer;
  }, chosen);

  const readCounts = async () => {
    const answer = await notificationApi.getNotificationCount().catch(() => undefined);
    if (answer) setCounts(Object.fromEntries((answer.count ?? []).map((of) => [of._id, of.count])));
  };

  useOnFocus(() => {
    if (readingDetails.current) {
      readingDetails.current = false;
      return;
    }
    void readCounts();
    if (chosen) setChosen(undefined);
    else if (list.loaded) void list.restart();
  });

  const markSeen = async (id: string) => {
    setSeen((before) => [...before, id]);
    const answer = await notificationApi.markNotificationSeen({ id }).catch(() => undefined);
    if (hasCode(answer?.message, 12010)) void readCounts();
  };

  const isNew = (row: AppNotification) => row.seen === false && !seen.includes(row._id);

  const open = (notification: AppNotification) => {
    readingDetails.current = true;
    router.open('NotificationDetails', { notiDetail: notification });
    // Wait until the details are shown, because `markSeen` draws all rows again.
    onceDrawn(() => void markSeen(notification._id));
  };

  return (
    <Screen
      header={<Header tx="Notification" band="gradient" back={false} />}
      scroll={false}
      padded={false}
    >
      <View style={column}>
        <View role="radiogroup" aria-label={translate('Notification')} style={styles.categories}>
          {categories.map((category) => (
            <CategoryRow
              key={category.type}
              category={category}
              count={counts[category.type]}
              chosen={category.type === chosen}
              onPress={() =>
                category.type === chosen ? void list.restart() : setChosen(category.type)
              }
            />
          ))}
        </View>
        <SectionTitle tx="Recent" style={styles.title} />
      </View>
      <PagedList
        list={list}
        rowKey={({ _id }) => _id}
        // On the ground of a new row, the usual line could not be seen.
        divided={(row) => (isNew(row) ? '#C3CDDB' : colors.line)}
        renderRow={(row) => (
          <NotificationRow notification={row} isNew={isNew(row)} onPress={() => open(row)} />
        )}
        empty={
          <EmptyState
            picture={NoNotifications}
            title="No Record Found!"
            text={translate('NewsHere')}
          />
        }
      />
    </Screen>
  );
}

interface CategoryProps {
  category: Category;
  count?: number;
  chosen: boolean;
  onPress: () => void;
}

function CategoryRow({ category, count, chosen, onPress }: CategoryProps) {
  const translate = useText();
  const name = translate(category.tx);
  return (
    <Touchable role="radio" aria-checked={chosen} onPress={onPress} style={styles.category}>
      <IconDisc
        name={category.icon}
        size={36}
        iconSize={20}
        color={category.ink}
        ground={category.ground}
        style={styles.tile}
      />
      <Text
        preset="strong"
        color={chosen ? colors.success : undefined}
        // Larger letters would break the names within a word.
        maxFontSizeMultiplier={1.5}
        style={styles.grow}
      >
        {name}
      </Text>
      {!!count && (
        <View style={styles.count}>
          <Text preset="tiny" color={colors.onNavy} maxFontSizeMultiplier={1.5}>
            {count}
          </Text>
        </View>
      )}
      <Icon name="chevronRight" size={18} color={colors.inkFaint} />
    </Touchable>
  );
}

interface RowProps {
  notification: AppNotification;
  isNew: boolean;
  onPress: () => void;
}

function NotificationRow({ notification, isNew, onPress }: RowProps) {
  const { title, message, notificationType } = notification;
  const translate = useText();
  const category = categoryOf(notificationType);
  return (
    <Touchable onPress={onPress} style={[styles.row, isNew && styles.new]}>
      <IconDisc name={category?.icon ?? 'bell'} color={category?.ink} ground={category?.ground} />
      <View style={styles.grow}>
        <Text preset="strong">{title}</Text>
        <Text preset="small">{message}</Text>
      </View>
      {isNew && <View role="img" aria-label={translate('NewMessage')} style={styles.dot} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  grow: { flex: 1 },
  categories: {
    margin: space.l,
    paddingHorizontal: space.l,
    paddingVertical: space.xs,
    borderRadius: radius.l,
    backgroundColor: colors.surface,
  },
  category: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: space.m },
  tile: { borderRadius: radius.s },
  count: {
    minWidth: 22,
    height: 22,
    paddingHorizontal: 6,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.accent,
  },
  title: { marginHorizontal: space.l, marginBottom: space.s },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
  },
  new: { backgroundColor: '#E2E9F5' },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.accent },
});

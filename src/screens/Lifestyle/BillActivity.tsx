import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lifestyleApi, type ReloadOrder } from '#/api/lifestyleApi';
import { Chips } from '#/components/fields/Chips';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { PagedList } from '#/components/lists/PagedList';
import { Text } from '#/components/Text';
import { radius, space, usePalette } from '#/components/theme';
import { AccountProductTab, ActivityStatusList, BILTRO_COLOR_ACTION } from '#/config/lifestyle';
import { useInFront } from '#/hooks/useInFront';
import { useFreshList, usePagedList } from '#/hooks/usePagedList';
import { NoActivity } from '#/images/Illustrations';
import { dateParser } from '#/utils/dates';
import { ActionNeededItem } from './ActionNeededItem';
import { ActivityDetails, ActivityItemHeader, awaitsPin } from './ActivityItem';
import { idOf } from './billState';
import { itemsOf } from './itemsOf';
import { marketMembersOnly } from './marketMembersOnly';

const products = AccountProductTab.map(({ id, title }) => ({ value: id, label: title }));
const states = ActivityStatusList.map(({ id, title, img }) => ({
  value: id,
  label: title,
  icon: img,
}));

/** The reloads and bills that the user has paid, or has tried to pay. */
function Activity() {
  const [product, setProduct] = useState(0);
  const [state, setState] = useState(0);

  const list = usePagedList(async (page) => {
    const answer = await lifestyleApi.getReload({
      categories: AccountProductTab[product]!.value,
      status: ActivityStatusList[state]!.value,
      limit: 100,
      page,
    });
    return { rows: itemsOf(answer), more: page < Number(answer.data?.pagination?.totalPages) };
  }, `${product} ${state}`);
  useFreshList(list);
  useAwaitedPins(list);
  const failed = list.rows.filter(({ status }) => status === 'Process Failed');

  return (
    <Screen
      tone="market"
      header={<Header band="none" title="Activity" />}
      scroll={false}
      padded={false}
    >
      <Chips label="Product" options={products} value={product} onPress={setProduct} />
      <Chips label="Status" options={states} value={state} onPress={setState} />
      <PagedList
        padded
        list={list}
        rowKey={(order) => String(idOf(order))}
        header={
          failed.length ? (
            <View style={styles.failed}>
              <Rule title="Action Take" />
              {failed.map((order) => (
                <Box key={idOf(order)} order={order}>
                  <View style={styles.dot} />
                  <ActionNeededItem item={order} onClick={() => void list.restart()} />
                </Box>
              ))}
            </View>
          ) : null
        }
        renderRow={(order) => (
          <View style={styles.entry}>
            <Rule title={dateParser(order.createdAt, 'MMMM, D')} />
            <Box order={order}>
              <ActivityItemHeader order={order} />
            </Box>
          </View>
        )}
        empty={
          <EmptyState
            picture={NoActivity}
            title="No payments here yet"
            text="Your bills and top-ups will appear here."
          />
        }
      />
    </Screen>
  );
}

export const BillActivity = marketMembersOnly(Activity);

/** While a PIN has not come yet, reads the orders again every five seconds, for a minute. */
function useAwaitedPins({ rows, restart }: ReturnType<typeof usePagedList<ReloadOrder>>) {
  const isInFront = useInFront();
  const tries = useRef(0);
  const read = useEffectEvent(restart);
  useEffect(() => {
    if (!isInFront || !rows.some(awaitsPin) || tries.current >= 12) return;
    const timer = setTimeout(() => {
      tries.current++;
      void read();
    }, 5000);
    return () => clearTimeout(timer);
  }, [rows, isInFront]);
}

function Rule({ title }: { title: string }) {
  const { line } = usePalette();
  return (
    <View style={styles.rule}>
      <Text preset="label">{title}</Text>
      <View style={[styles.line, { backgroundColor: line }]} />
    </View>
  );
}

function Box({ order, children }: { order: ReloadOrder; children: ReactNode }) {
  const { accentSoft } = usePalette();
  return (
    <View style={[styles.box, { backgroundColor: accentSoft }]}>
      {children}
      <ActivityDetails order={order} />
    </View>
  );
}

const styles = StyleSheet.create({
  failed: { gap: space.m, paddingBottom: space.l },
  entry: { gap: space.s },
  rule: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  line: { flex: 1, height: 1 },
  box: { gap: space.s, padding: space.m, borderRadius: radius.l },
  dot: {
    position: 'absolute',
    left: -5,
    top: space.l,
    width: 10,
    height: 10,
    borderRadius: 5,
    backgroundColor: BILTRO_COLOR_ACTION.ACTION_TAKE,
  },
});

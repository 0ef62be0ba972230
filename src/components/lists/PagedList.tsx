import { type ReactNode, useState } from 'react';
import { ActivityIndicator, FlatList, StyleSheet } from 'react-native';

import type { usePagedList } from '#/hooks/usePagedList';
import { LoadFailed } from './LoadFailed';
import { PullToRefresh } from '#/components/frames/PullToRefresh';
import { colors, space } from '#/components/theme';

interface Props<Row> {
  list: ReturnType<typeof usePagedList<Row>>;
  rowKey: (row: Row, at: number) => string;
  renderRow: (row: Row, at: number) => ReactNode;
  /** What stands in place of no rows, once it is known that there are none. */
  empty: ReactNode;
}

/** The rows of a `usePagedList`: more come as the end approaches, and a pull begins again. */
export function PagedList<Row>({ list, rowKey, renderRow, empty }: Props<Row>) {
  const { rows, busy, loaded, failed, loadMore, restart } = list;
  const [pulled, setPulled] = useState(false);

  const refresh = async () => {
    setPulled(true);
    await restart();
    setPulled(false);
  };

  const nothing = failed ? <LoadFailed onRetry={() => void restart()} /> : empty;
  return (
    <FlatList
      data={rows}
      keyExtractor={rowKey}
      renderItem={({ item, index }) => <>{renderRow(item, index)}</>}
      onEndReached={() => void loadMore()}
      onEndReachedThreshold={0.5}
      refreshControl={<PullToRefresh refreshing={pulled} onRefresh={() => void refresh()} />}
      ListEmptyComponent={loaded ? <>{nothing}</> : null}
      ListFooterComponent={
        busy && !pulled ? <ActivityIndicator color={colors.accent} style={styles.more} /> : null
      }
      style={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  more: { paddingVertical: space.xl },
});

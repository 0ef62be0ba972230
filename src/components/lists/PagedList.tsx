import {
  type ReactElement,
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button } from '#/components/Button';
import { Guarded } from '#/components/frames/Guarded';
import { PullToRefresh } from '#/components/frames/PullToRefresh';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { listFailure, type usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { LoadFailed } from './LoadFailed';
import { Spinner } from './Spinner';
import { WaitingRows } from './WaitingRows';

interface Props<Row> {
  list: ReturnType<typeof usePagedList<Row>>;
  rowKey: (row: Row, at: number) => string;
  renderRow: (row: Row, at: number, rows: readonly Row[]) => ReactNode;
  /** What stands in place of no rows, once it is known that there are none. */
  empty: ReactNode;
  /** Scrolls away with the rows, over them. */
  header?: ReactElement | null;
  /** Cards side by side. */
  columns?: number;
  /** How high a row is about, where it holds more than two lines. */
  rowHeight?: number;
  /** Said under the last row of all. */
  ended?: TextKey;
  /** A way to the next page by a tap, in place of loading at the end. */
  footer?: ReactNode;
  /** The newest row stands at the bottom, as in a conversation. */
  inverted?: boolean;
  /** Room between rows and at the edges; lists of full-width rows have none. */
  padded?: boolean;
  /** What a pull reads anew besides the rows. */
  onRefresh?: () => unknown;
  /** Lets a heading lead to its rows. */
  scroller?: Ref<FlatList>;
  /** How far down the list stands. */
  onScroll?: (offset: number) => void;
}

/** The rows of a `usePagedList`: more come as the end approaches, and a pull begins again. */
export function PagedList<Row>(props: Props<Row>) {
  const { list, rowKey, renderRow, empty, header, columns = 1, ended, footer, padded } = props;
  const { scroller } = props;
  const { busy, loaded, failed, loadMore, retry, restart } = list;
  // What is new moves the rest on, so that a later page may repeat a row.
  const rows = [...new Map(list.rows.map((row, at) => [rowKey(row, at), row])).values()];
  const translate = useText();
  const { bottom } = useSafeAreaInsets();
  const [pulled, setPulled] = useState(false);
  const own = useRef<FlatList>(null);
  const count = useRef(0);

  // The first page has taken the place of several: the list would stand past its end.
  useEffect(() => {
    const isCut = !list.ended && rows.length < count.current;
    if (isCut) own.current?.scrollToOffset({ offset: 0, animated: false });
    count.current = rows.length;
  }, [rows.length, list.ended]);
  useImperativeHandle(scroller, () => own.current!);

  const refresh = async () => {
    setPulled(true);
    await Promise.all([restart(), props.onRefresh?.()]);
    setPulled(false);
  };

  const below = () => {
    if (busy && rows.length && !pulled) {
      return <Spinner style={styles.more} />;
    }
    if (failed && rows.length) {
      return (
        <View style={styles.more} role="alert">
          <Text preset="small" center>
            {listFailure(list) ?? translate('MoreNotLoaded')}
          </Text>
          <Button tx="Retry" small preset="soft" onPress={() => void retry()} />
        </View>
      );
    }
    if (footer && rows.length && !list.ended) return <>{footer}</>;
    return ended && list.ended && rows.length ? (
      <Text tx={ended} preset="small" center style={styles.more} />
    ) : null;
  };

  const nothing = failed ? (
    <LoadFailed text={listFailure(list)} onRetry={() => void retry()} />
  ) : (
    empty
  );
  return (
    <FlatList
      key={columns}
      ref={own}
      tabIndex={0}
      data={rows}
      numColumns={columns}
      inverted={props.inverted}
      keyExtractor={rowKey}
      renderItem={({ item, index }) => (
        <View style={columns > 1 && { width: `${100 / columns}%`, padding: space.s / 2 }}>
          <Guarded silent>
            <Cell draw={() => renderRow(item, index, rows)} />
          </Guarded>
        </View>
      )}
      onEndReached={footer ? undefined : () => void loadMore()}
      onEndReachedThreshold={0.5}
      // Few rows at a time, and those of a few screens around: the last one scrolls like the first.
      maxToRenderPerBatch={5}
      windowSize={11}
      onScroll={({ nativeEvent }) => props.onScroll?.(nativeEvent.contentOffset.y)}
      scrollEventThrottle={100}
      keyboardShouldPersistTaps="handled"
      // There a pull down leads to earlier rows.
      refreshControl={
        props.inverted ? undefined : (
          <PullToRefresh refreshing={pulled} onRefresh={() => void refresh()} />
        )
      }
      ListHeaderComponent={header}
      ListEmptyComponent={
        loaded ? (
          <View>{nothing}</View>
        ) : (
          <View style={!padded && styles.waiting}>
            <WaitingRows columns={columns} height={props.rowHeight} />
          </View>
        )
      }
      ListFooterComponent={below()}
      ItemSeparatorComponent={padded && columns === 1 ? Gap : undefined}
      style={styles.list}
      contentContainerStyle={[
        padded && { padding: columns > 1 ? space.m : space.l },
        { paddingBottom: bottom + space.l },
      ]}
    />
  );
}

/** An odd record leaves its own place empty, and no other. */
const Cell = ({ draw }: { draw: () => ReactNode }) => draw();

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  list: { flex: 1 },
  gap: { height: space.m },
  waiting: { padding: space.m },
  more: { padding: space.xl, gap: space.m, alignItems: 'center' },
});

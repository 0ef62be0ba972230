import {
  type ReactElement,
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button } from '#/components/Button';
import { Guarded } from '#/components/frames/Guarded';
import { PullToRefresh } from '#/components/frames/PullToRefresh';
import { Text } from '#/components/Text';
import { column, space, usePalette } from '#/components/theme';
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
  /** Shown once it is known that there are no rows. */
  empty: ReactNode;
  /** Shown above the rows. It scrolls with them. */
  header?: ReactElement | null;
  /** The number of cards side by side. */
  columns?: number;
  /** The rough height of a row, if it has more than two lines. Grey rows of this height show while the list loads. */
  rowHeight?: number;
  /** Shown under the last row, once all pages are loaded. */
  ended?: TextKey;
  /** A button that loads the next page. Without it, the next page loads when the user scrolls to the end. */
  footer?: ReactNode;
  /** The first row is at the bottom, as in a chat. */
  inverted?: boolean;
  /** Leaves room between the rows and at the edges. Rows of full width need none. */
  padded?: boolean;
  /** Draws a line between the rows. A function returns the colour of the line under a row. */
  divided?: boolean | ((row: Row) => string);
  /** Reloads what else the page shows. Called by a pull, which reloads the rows by itself. */
  onRefresh?: () => unknown;
  /** For a heading that scrolls to its rows. */
  scroller?: Ref<FlatList>;
  /** Called with the distance that the list is scrolled down. */
  onScroll?: (offset: number) => void;
}

/** Shows the rows of a `usePagedList`. Loads more near the end, and starts again after a pull. */
export function PagedList<Row>(props: Props<Row>) {
  const { list, rowKey, renderRow, empty, header, columns = 1, ended, footer, padded } = props;
  const { scroller, divided } = props;
  const { busy, loaded, failed, loadMore, retry, restart } = list;
  // New rows on the server move the others to later pages, so that a page may repeat a row.
  const rows = [...new Map(list.rows.map((row, at) => [rowKey(row, at), row])).values()];
  const translate = useText();
  const { line } = usePalette();
  const { bottom } = useSafeAreaInsets();
  const [pulled, setPulled] = useState(false);
  const own = useRef<FlatList>(null);
  const count = useRef(0);

  // When the first page has replaced several, the list may be scrolled past its new end.
  useEffect(() => {
    const isCut = !list.ended && rows.length < count.current;
    if (isCut) own.current?.scrollToOffset({ offset: 0, animated: false });
    count.current = rows.length;
  }, [rows.length, list.ended]);
  useImperativeHandle(scroller, () => own.current!);

  // A list reports its end only when it is scrolled. If its rows don't fill the page, it asks for more by itself.
  const measured = useRef({ page: 0, height: 0, rows: 0 });
  const fill = () => {
    const { page, height, rows: drawn } = measured.current;
    // The height of new rows is reported a moment after them.
    const isShort = page > 0 && drawn === rows.length && (!drawn || height <= page);
    if (isShort && loaded && !busy && !failed && !list.ended && !footer) void loadMore();
  };
  const fillOnceLoaded = useEffectEvent(fill);
  // Before the screen is drawn, or an empty list would show for a moment.
  useLayoutEffect(() => fillOnceLoaded(), [busy]);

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

  // The pages so far may have had no row for the list, while the next one is on its way.
  const isRead = loaded && (!busy || list.ended || failed);
  const nothing = failed ? (
    <LoadFailed text={listFailure(list)} onRetry={() => void retry()} />
  ) : (
    empty
  );
  return (
    <View
      // The list itself can't tell the height of the page: an empty one is only as high as its text.
      onLayout={({ nativeEvent }) => {
        measured.current.page = nativeEvent.layout.height;
        fill();
      }}
      style={styles.list}
    >
      <FlatList
        key={columns}
        ref={own}
        tabIndex={0}
        data={rows}
        numColumns={columns}
        inverted={props.inverted}
        keyExtractor={rowKey}
        renderItem={({ item, index }) => (
          <View
            style={[
              columns > 1 && { width: `${100 / columns}%`, padding: space.s / 2 },
              divided &&
                index < rows.length - 1 && [
                  {
                    borderBottomWidth: 1,
                    borderBottomColor: typeof divided === 'function' ? divided(item) : line,
                  },
                  padded && styles.aboveLine,
                ],
            ]}
          >
            <Guarded silent>
              <Cell draw={() => renderRow(item, index, rows)} />
            </Guarded>
          </View>
        )}
        onContentSizeChange={(_, height) => {
          measured.current = { ...measured.current, height, rows: rows.length };
          fill();
        }}
        onEndReached={footer ? undefined : () => void loadMore()}
        onEndReachedThreshold={0.5}
        // Draws few rows at a time, and keeps only those near the screen, so that long lists scroll smoothly to the end.
        maxToRenderPerBatch={5}
        windowSize={11}
        onScroll={({ nativeEvent }) => props.onScroll?.(nativeEvent.contentOffset.y)}
        scrollEventThrottle={100}
        keyboardShouldPersistTaps="handled"
        // In an inverted list, a pull down scrolls to older rows.
        refreshControl={
          props.inverted ? undefined : (
            <PullToRefresh refreshing={pulled} onRefresh={() => void refresh()} />
          )
        }
        ListHeaderComponent={header}
        ListEmptyComponent={
          isRead ? (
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
          column,
          padded && { padding: columns > 1 ? space.m : space.l },
          { paddingBottom: bottom + space.l },
        ]}
      />
    </View>
  );
}

/** Draws a row inside its `Guarded`, which then catches the error of a broken record. Only that row stays empty. */
const Cell = ({ draw }: { draw: () => ReactNode }) => draw();

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  list: { flex: 1 },
  gap: { height: space.m },
  aboveLine: { paddingBottom: space.m },
  waiting: { padding: space.m },
  more: { padding: space.xl, gap: space.m, alignItems: 'center' },
});

import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { column, type tones } from '#/components/theme';
import type { usePagedList } from '#/hooks/usePagedList';
import type { TextKey } from '#/i18n/types';
import { PagedList } from './PagedList';

interface Props<Row> {
  tx?: TextKey;
  list: ReturnType<typeof usePagedList<Row>>;
  rowKey: (row: Row, at: number) => string;
  row: (row: Row, at: number) => ReactNode;
  /** Draws a line between the rows. */
  divided?: boolean;
  empty: ReactNode;
  right?: ReactNode;
  /** Replaces the standard header. */
  header?: ReactNode;
  /** Shown between the header and the rows. */
  children?: ReactNode;
  busy?: boolean;
  /** The rough height of a row, if it has more than two lines. */
  rowHeight?: number;
  /** Shown under the last row, once all pages are loaded. */
  ended?: TextKey;
  tone?: keyof typeof tones;
}

/** A title over a list that comes in pages. */
export const ListScreen = <Row,>(props: Props<Row>) => (
  <Screen
    header={props.header ?? <Header tx={props.tx} right={props.right} />}
    busy={props.busy}
    tone={props.tone}
    scroll={false}
    padded={false}
  >
    {props.children && <View style={column}>{props.children}</View>}
    <PagedList
      padded
      list={props.list}
      rowKey={props.rowKey}
      renderRow={props.row}
      divided={props.divided}
      empty={props.empty}
      rowHeight={props.rowHeight}
      ended={props.ended}
    />
  </Screen>
);

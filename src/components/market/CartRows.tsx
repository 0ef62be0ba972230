import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { CartItem } from '#/api/market';
import { Card, Row } from '#/components/Card';
import { PagedList } from '#/components/lists/PagedList';
import { radius, space, usePalette } from '#/components/theme';
import { keptList } from '#/hooks/keptList';
import { pendingPayments } from '#/hooks/useCheckOut';
import type { Group } from '#/utils/cartView';

interface Props {
  merchants: Group[];
  /** False until the cart is loaded. */
  loaded: boolean;
  onRefresh: () => Promise<void>;
  /** Draws the row above the goods of a merchant. */
  renderMerchant: (group: Group) => ReactNode;
  renderEntry: (entry: CartItem) => ReactNode;
  /** Opens the checkout, when one waits for its payment. */
  onPending?: () => void;
  empty: ReactElement;
}

/**
 * The goods of a cart, with those of one merchant drawn as a card. Each product is a row of the list, so that a long
 * cart draws only what is in view.
 */
export function CartRows(props: Props) {
  const { merchants, loaded, onRefresh, renderMerchant, renderEntry, onPending, empty } = props;
  const { surface, warningSoft } = usePalette();
  const rows = merchants.flatMap((group, at) => [
    { key: group.merchant?._id ?? String(at), group, entry: undefined, isLast: false },
    ...group.itemsJson.map((entry, place) => ({
      key: entry._id,
      group,
      entry,
      isLast: place === group.itemsJson.length - 1,
    })),
  ]);
  return (
    <PagedList
      list={keptList(rows, onRefresh, { loaded })}
      rowKey={({ key }) => key}
      renderRow={({ group, entry, isLast }) => (
        <View
          style={[
            styles.row,
            { backgroundColor: surface },
            !entry && styles.first,
            isLast && styles.last,
          ]}
        >
          {entry ? renderEntry(entry) : renderMerchant(group)}
        </View>
      )}
      header={
        onPending ? (
          <Card style={[styles.pending, { backgroundColor: warningSoft }]}>
            <Row icon="clock" title={pendingPayments} onPress={onPending} />
          </Card>
        ) : null
      }
      empty={empty}
    />
  );
}

const styles = StyleSheet.create({
  pending: { margin: space.l, marginBottom: 0, paddingVertical: 0 },
  row: { marginHorizontal: space.l, paddingHorizontal: space.l },
  first: {
    marginTop: space.l,
    paddingTop: space.l,
    borderTopLeftRadius: radius.l,
    borderTopRightRadius: radius.l,
  },
  last: {
    paddingBottom: space.l,
    borderBottomLeftRadius: radius.l,
    borderBottomRightRadius: radius.l,
  },
});

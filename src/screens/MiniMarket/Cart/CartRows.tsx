/*
 * Flattens the merchants' groups into one list, a head row followed by the rows of its entries,
 * and hands it to a paged list. A row without an entry is a head, and that alone decides which
 * component draws it. Ticks on an entry go to the caller with the entry, those on a head with the
 * merchant's email.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { CheckBox } from '#/components/fields/CheckBox';
import { PagedList } from '#/components/lists/PagedList';
import { Text } from '#/components/Text';
import { radius, space, usePalette } from '#/components/theme';
import { keptList } from '#/hooks/keptList';
import type { Group } from '#/utils/cartView';
import { CartEntry, type EntryActions } from './CartEntry';

interface Props extends EntryActions {
  merchants: Group[];
  /** Ticks mean removal. */
  editing: boolean;
  /** False while nothing is known of the cart. */
  loaded: boolean;
  onRefresh: () => Promise<void>;
  onTickMerchant: (merchantEmail: string, on: boolean) => Promise<void>;
  header: ReactElement | null;
  empty: ReactElement;
}

/** The goods of a cart. Each is a row, so that a long cart draws what is in view; those of a merchant look like a card. */
export function CartRows(props: Props) {
  // What stays in `on` is the handlers of `EntryActions`, which reach the entries by one spread. A
  // new prop of this component must be taken out here, or it is passed on to the entries as well.
  const { merchants, editing, loaded, onRefresh, onTickMerchant, header, empty, ...on } = props;
  const { surface } = usePalette();
  // Merchants with 2 and 1 entries give 5 rows: head, entry, entry, head, entry. The third and the
  // fifth have `isLast` and round off their card. A group whose merchant has no `_id` takes its
  // position as the key.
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
          {entry ? (
            <CartEntry entry={entry} editing={editing} {...on} />
          ) : (
            <MerchantHead group={group} editing={editing} onTick={onTickMerchant} />
          )}
        </View>
      )}
      header={header}
      empty={empty}
    />
  );
}

interface HeadProps {
  group: Group;
  editing: boolean;
  onTick: (merchantEmail: string, on: boolean) => Promise<void>;
}

/** Whose goods follow; its box ticks all of them. */
function MerchantHead({ group: { merchant, itemsJson }, editing, onTick }: HeadProps) {
  // False as soon as one entry is unticked, so a press then ticks the whole group; it unticks only
  // when all were ticked. The new state is `!all`, not the value the check box reports.
  const all = itemsJson.every(({ selected }) => selected);
  const name = merchant?.merchantName ?? '';
  const title = (
    <Text preset="heading" numberOfLines={1}>
      {name}
    </Text>
  );
  // Ticks mean removal while editing, and the head then offers no box for the whole group, just
  // the name.
  return editing ? (
    title
  ) : (
    <CheckBox label={name} checked={all} onChange={() => void onTick(merchant.merchantEmail, !all)}>
      {title}
    </CheckBox>
  );
}

const styles = StyleSheet.create({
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

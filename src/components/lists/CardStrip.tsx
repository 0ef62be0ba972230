import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '#/components/Button';
import { SectionTitle } from '#/components/SectionTitle';
import { radius, space, usePalette } from '#/components/theme';
import type { TextKey } from '#/i18n/types';
import { SideScroll } from './SideScroll';

interface Props<Item> {
  tx?: TextKey;
  title?: string;
  /** Undefined while the items load; grey boxes then keep their place. */
  items: readonly Item[] | null | undefined;
  renderItem: (item: Item) => ReactNode;
  /** Opens the whole list. */
  onAll?: () => void;
  /** Keeps the title when there are no cards. */
  stays?: boolean;
}

/** A title over cards that scroll sideways. Without cards it draws nothing, unless it `stays`. */
export function CardStrip<Item>({ tx, title, items, renderItem, onAll, stays }: Props<Item>) {
  const { line } = usePalette();
  const isEmpty = items === null || items?.length === 0;
  if (isEmpty && !stays) return null;
  return (
    <View style={styles.strip}>
      <View style={styles.head}>
        <SectionTitle tx={tx} style={styles.title}>
          {title}
        </SectionTitle>
        {onAll && <Button tx="ViewAll" preset="plain" small onPress={onAll} style={styles.all} />}
      </View>
      <SideScroll contentContainerStyle={styles.cards}>
        {items === undefined
          ? places.map((at) => (
              <View key={at} style={[styles.waiting, { backgroundColor: line }]} />
            ))
          : items?.map(renderItem)}
      </SideScroll>
    </View>
  );
}

const places = [0, 1, 2];

const styles = StyleSheet.create({
  strip: { gap: space.m },
  head: { flexDirection: 'row', alignItems: 'center', marginHorizontal: space.l },
  title: { flex: 1 },
  // Aligns the caption with the right edge of the cards.
  all: { paddingRight: 0 },
  // As large as the card of a product with one price.
  waiting: { width: 144, height: 197, borderRadius: radius.l },
  cards: { gap: space.m, paddingHorizontal: space.l, paddingBottom: space.m },
});

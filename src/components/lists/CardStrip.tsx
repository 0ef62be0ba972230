import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TextKey } from '#/i18n/types';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { SideScroll } from './SideScroll';

interface Props<Item> {
  tx?: TextKey;
  title?: string;
  items: readonly Item[];
  renderItem: (item: Item) => ReactNode;
}

/** A title over cards that scroll sideways; nothing when there are no cards. */
export function CardStrip<Item>({ tx, title, items, renderItem }: Props<Item>) {
  if (!items.length) return null;
  return (
    <View style={styles.strip}>
      <Text tx={tx} preset="heading" role="heading" style={styles.title}>
        {title}
      </Text>
      <SideScroll contentContainerStyle={styles.cards}>{items.map(renderItem)}</SideScroll>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { gap: space.m },
  title: { marginHorizontal: space.l },
  cards: { gap: space.m, paddingHorizontal: space.l, paddingBottom: space.m },
});

import { StyleSheet } from 'react-native';

import { Touchable } from '#/components/Button';
import { CardStrip } from '#/components/lists/CardStrip';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { radius, space, usePalette } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import type { IconName } from '#/images/icons';

const categories: [name: string, icon: IconName][] = [
  ['Car Accessories', 'car'],
  ['Men Apparels', 'shirt'],
  ['Wallet', 'wallet'],
  ['Laptop', 'laptop'],
  ['Headset', 'headset'],
];

/** The most popular categories. A tap searches the market for the category's name. */
export function TopCategories({ onAll }: { onAll: () => void }) {
  const router = useRouter();
  const { surface, inkSoft } = usePalette();
  return (
    <CardStrip
      title="Top Categories"
      items={categories}
      onAll={onAll}
      renderItem={([name, icon]) => (
        <Touchable
          key={name}
          onPress={() => router.open('BEXASearchResult', { searchPhrase: name })}
          style={[styles.tile, { backgroundColor: surface }]}
        >
          <Text preset="label" center numberOfLines={2}>
            {name}
          </Text>
          <Icon name={icon} size={40} color={inkSoft} />
        </Touchable>
      )}
    />
  );
}

const styles = StyleSheet.create({
  tile: {
    width: 112,
    height: 112,
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: space.m,
    borderRadius: radius.l,
  },
});

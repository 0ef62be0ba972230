import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { SideScroll } from '#/components/lists/SideScroll';
import { IconDisc } from '#/components/pictures/IconDisc';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { space, usePalette } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import type { IconName } from '#/images/icons';

/** The titles are the same in every language. */
const billers: [title: string, icon: IconName, route: RouteName][] = [
  ['Prepaid', 'phone', 'Prepaid'],
  ['Postpaid', 'bill', 'Postpaid'],
  ['Broadband', 'wifi', 'Internet'],
  ['Water', 'water', 'Water'],
  ['Electricity', 'electricity', 'Electricity'],
  ['Local Council', 'bank', 'Council'],
  ['Entertainment', 'tv', 'Astro'],
  ['Data Packages', 'data', 'DataPackage'],
];

/** Shortcuts to household bills and to reloads at other providers. */
export function LifestyleShortcutRow() {
  const router = useRouter();
  const { width } = useWindowDimensions();
  const { line, surface } = usePalette();
  return (
    <View style={styles.row}>
      <SectionTitle style={styles.title}>Lifestyle</SectionTitle>
      <SideScroll style={{ backgroundColor: surface }}>
        {billers.map(([title, icon, route]) => (
          <Touchable
            key={route}
            onPress={() => router.open(route)}
            style={[styles.tile, { minWidth: width * 0.24, borderRightColor: line }]}
          >
            <IconDisc name={icon} />
            <Text preset="tiny" center numberOfLines={2}>
              {title}
            </Text>
          </Touchable>
        ))}
      </SideScroll>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: space.m },
  title: { marginHorizontal: space.l },
  tile: {
    alignItems: 'center',
    gap: space.s,
    paddingVertical: space.m,
    paddingHorizontal: space.xs,
    borderRightWidth: 1,
  },
});

import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Touchable } from '#/components/Button';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { colors, radius, space, touch } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import { Logo } from '#/images/Brand';

/** The dark band at the top of the home. What looks like a field opens the search. */
export function HomeSearchBar() {
  const router = useRouter();
  const translate = useText();
  const { top } = useSafeAreaInsets();

  return (
    <View style={[styles.band, { paddingTop: top + space.m }]}>
      <Logo size={36} />
      <Touchable
        label={translate('Search')}
        onPress={() => router.open('SearchSuperApp')}
        style={styles.field}
      >
        <Icon name="search" size={20} color={colors.inkFaint} />
        <Text tx="Search" preset="strong" color={colors.inkFaint} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingBottom: space.m,
    backgroundColor: colors.navy,
  },
  field: {
    flex: 1,
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.l,
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
});

import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { SearchField } from '#/components/fields/SearchField';
import { DarkGround } from '#/components/frames/DarkGround';
import { headerGradient, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { Logo } from '#/images/Brand';

/** The last colour of the band's gradient. The page continues it behind the first card. */
export const homeGround = '#1B2733';

/** The dark band at the top of the home. What looks like a field opens the search. */
export function HomeSearchBar() {
  const router = useRouter();
  const { top } = useSafeAreaInsets();

  return (
    <View style={[styles.band, { paddingTop: top + space.m }]}>
      <DarkGround colors={[headerGradient[0], homeGround]} />
      {/* Fades out the pattern of the band, because the page below has none. */}
      <LinearGradient colors={['transparent', homeGround]} style={styles.fade} />
      <View>
        <Logo size={36} />
      </View>
      <View style={styles.field}>
        <SearchField onOpen={() => router.open('SearchSuperApp')} />
      </View>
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
  },
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 40 },
  field: { flex: 1 },
});

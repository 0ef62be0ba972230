import { ScrollView, StyleSheet, View } from 'react-native';

import type { ServiceTile } from '#/api/superAppApi';
import { Touchable } from '#/components/Button';
import { Picture } from '#/components/Picture';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { tileTarget } from './tileTarget';
import { useOpenTarget } from './useVisitor';

interface Props {
  /** Undefined while they are on their way. */
  tiles?: ServiceTile[];
}

/** The ways into the app's services, as the operator arranges them. */
export function MicroServiceGrid({ tiles }: Props) {
  const openTarget = useOpenTarget();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.row}
    >
      {!tiles &&
        [0, 1, 2, 3, 4].map((at) => (
          <View key={at} style={styles.tile}>
            <View style={[styles.picture, styles.waiting]} />
          </View>
        ))}
      {tiles?.map((tile) => (
        <Touchable
          key={tile.title}
          label={tile.title}
          onPress={() => openTarget((visitor) => tileTarget(tile.route, visitor))}
          style={styles.tile}
        >
          <Picture source={tile.icon} otherwise="more" style={styles.picture} />
          <Text preset="tiny" center numberOfLines={2}>
            {tile.title}
          </Text>
        </Touchable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 1, justifyContent: 'space-between', paddingHorizontal: space.s },
  tile: { width: 68, alignItems: 'center', gap: 6 },
  waiting: { backgroundColor: colors.line },
  picture: { width: 56, height: 56, borderRadius: 28 },
});

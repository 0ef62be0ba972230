import { StyleSheet, View } from 'react-native';

import type { ServiceTile } from '#/api/superAppApi';
import { Touchable } from '#/components/Button';
import { Picture } from '#/components/pictures/Picture';
import { Text } from '#/components/Text';
import { colors } from '#/components/theme';

interface Props {
  /** Undefined while the tiles are loading. */
  tiles?: ServiceTile[];
  onPress?: (tile: ServiceTile) => void;
}

const places = [0, 1, 2, 3, 4];

/** Round pictures with their names under them. */
export const ServiceTiles = ({ tiles, onPress }: Props) =>
  tiles
    ? tiles.map((tile) => (
        <Touchable key={tile.title} onPress={() => onPress?.(tile)} style={styles.tile}>
          <Picture source={tile.icon} otherwise="phone" style={styles.picture} />
          <Text preset="tiny" center numberOfLines={2} maxFontSizeMultiplier={1.5}>
            {tile.title}
          </Text>
        </Touchable>
      ))
    : places.map((at) => (
        <View key={at} style={styles.tile}>
          <View style={[styles.picture, styles.waiting]} />
          {/* The same height as a name of two lines. */}
          <Text preset="tiny">{' \n '}</Text>
        </View>
      ));

const styles = StyleSheet.create({
  tile: { width: 68, alignItems: 'center', gap: 6 },
  picture: { width: 56, height: 56, borderRadius: 28 },
  waiting: { backgroundColor: colors.line },
});

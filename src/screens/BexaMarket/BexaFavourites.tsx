import { StyleSheet, View } from 'react-native';

import { Button, IconButton } from '#/components/Button';
import { Card } from '#/components/Card';
import { GoBackArrowBEXA } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Picture } from '#/components/pictures/Picture';
import { Text } from '#/components/Text';
import { colors, radius, space, usePalette } from '#/components/theme';

/** The discount on each card, in per cent. */
const samples = [10, 0, 0, 30, 5, 50];

/** A preview of the favourites page. It shows samples, not the dealer's favourites. */
export const BexaFavourites = () => (
  <Screen tone="bexa" header={<GoBackArrowBEXA title="My Favourite" searchBar />}>
    <View style={styles.grid}>
      {samples.map((discount, at) => (
        <Sample key={at} picture={`product-${at + 1}.webp`} discount={discount} />
      ))}
    </View>
  </Screen>
);

function Sample({ picture, discount }: { picture: string; discount: number }) {
  const { accent } = usePalette();
  return (
    <Card style={styles.card}>
      <Picture source={picture} style={styles.picture} />
      {discount > 0 && (
        <View style={[styles.off, { backgroundColor: accent }]}>
          <Text preset="tiny" color={colors.onNavy}>{`${discount}%`}</Text>
        </View>
      )}
      <View style={styles.row}>
        <Button small preset="soft" text="Add To Cart" disabled style={styles.add} />
        <IconButton icon="heart" label="Favourite" disabled />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: space.m,
  },
  card: { width: '48%', padding: 0, gap: 0, overflow: 'hidden' },
  picture: { width: '100%', aspectRatio: 1 },
  off: {
    position: 'absolute',
    top: space.s,
    left: space.s,
    paddingHorizontal: space.s,
    paddingVertical: 3,
    borderRadius: radius.s,
  },
  row: { flexDirection: 'row', alignItems: 'center', padding: space.s },
  add: { flex: 1, paddingHorizontal: space.s },
});

import { StyleSheet, View } from 'react-native';

import { Button, IconButton } from '#/components/Button';
import { Card } from '#/components/Card';
import { GoBackArrowBEXA } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { DiscountBadge } from '#/components/market/DiscountBadge';
import { Picture } from '#/components/pictures/Picture';
import { space } from '#/components/theme';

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

const Sample = ({ picture, discount }: { picture: string; discount: number }) => (
  <Card style={styles.card}>
    <Picture source={picture} style={styles.picture} />
    {discount > 0 && <DiscountBadge text={`${discount}%`} />}
    <View style={styles.row}>
      <Button small preset="soft" text="Add To Cart" disabled style={styles.add} />
      <IconButton icon="heart" label="Favourite" disabled />
    </View>
  </Card>
);

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: space.m,
  },
  card: { width: '48%', padding: 0, gap: 0, overflow: 'hidden' },
  picture: { width: '100%', aspectRatio: 1 },
  row: { flexDirection: 'row', alignItems: 'center', padding: space.s },
  add: { flex: 1, paddingHorizontal: space.s },
});
